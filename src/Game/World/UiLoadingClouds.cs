using Game.Ui;
using Zindle.Animator;

namespace Game.World;

/// <summary>Clouds that close over one level and open over the next.</summary>
public sealed class UiLoadingClouds : UiView
{
    /// <summary>Has the clips "cloudsOn" and "cloudsOff", also for while the game is held.</summary>
    public required ZindleAnimator CloudAnimator { get; init; }

    /// <summary>Paints what one sees on the way to a level.</summary>
    public Action<Stage, string>? ShowWay { get; init; }

    /// <summary>Seconds until nothing is seen of the level.</summary>
    public float CloseDuration => CloudAnimator.GetClipDuration("cloudsOn");

    /// <param name="goal">The level that comes next.</param>
    public void Close(string goal)
    {
        ShowWay?.Invoke(Object.Stage, goal);
        Object.Active = true;
        CloudAnimator.Play("cloudsOn");
    }

    public void Open() => CloudAnimator.Play("cloudsOff", () => Object.Active = false);
}
