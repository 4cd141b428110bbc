using Game.Ui;
using Zindle.Animator;

namespace Game.World;

/// <summary>The transition between levels: clouds close over one and open over the next.</summary>
public sealed class UiLoadingClouds : UiView
{
    /// <summary>Needs the clips "cloudsOn" and "cloudsOff", and has to play them while the game is paused as well.</summary>
    public required ZindleAnimator CloudAnimator { get; init; }

    /// <summary>Draws what is seen on the way to a level.</summary>
    public Action<Stage, string>? DrawJourney { get; init; }

    /// <summary>Time until the level is completely hidden, in seconds.</summary>
    public float CloseDuration => CloudAnimator.GetClipDuration("cloudsOn");

    /// <param name="goal">Name of the next level.</param>
    public void Close(string goal)
    {
        DrawJourney?.Invoke(Object.Stage, goal);
        Object.Active = true;
        CloudAnimator.Play("cloudsOn");
    }

    public void Open() => CloudAnimator.Play("cloudsOff", () => Object.Active = false);
}
