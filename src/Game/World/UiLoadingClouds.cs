using Engine.Animation;
using Game.Ui;

namespace Game.World;

/// <summary>Clouds that close over one level and open over the next.</summary>
public sealed class UiLoadingClouds : UiView
{
    /// <summary>Runs on while the game is held.</summary>
    public required ClipPlayer CloudAnimator { get; init; }

    public required Clip CloudsOn { get; init; }

    public required Clip CloudsOff { get; init; }

    /// <summary>Seconds until nothing is seen of the level.</summary>
    public float CloseDuration => CloudsOn.Seconds;

    public void Close()
    {
        Object.Active = true;
        CloudAnimator.Play(CloudsOn);
    }

    public void Open() => CloudAnimator.Play(CloudsOff, () => Object.Active = false);
}
