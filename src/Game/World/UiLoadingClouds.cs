using Game.Ui;

namespace Game.World;

/// <summary>Clouds that close over one level and open over the next.</summary>
public sealed class UiLoadingClouds : UiView
{
    /// <summary>Runs on while the game is held.</summary>
    public required ClipPlayer CloudAnimator { get; init; }

    public required Clip CloudsOn { get; init; }

    public required Clip CloudsOff { get; init; }

    /// <summary>Paints what one sees on the way to a level.</summary>
    public Action<Stage, string>? ShowWay { get; init; }

    /// <summary>Seconds until nothing is seen of the level.</summary>
    public float CloseDuration => CloudsOn.Seconds;

    /// <param name="goal">The level that comes next.</param>
    public void Close(string goal)
    {
        ShowWay?.Invoke(Object.Stage, goal);
        Object.Active = true;
        CloudAnimator.Play(CloudsOn);
    }

    public void Open() => CloudAnimator.Play(CloudsOff, () => Object.Active = false);
}
