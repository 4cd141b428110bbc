namespace Game.World;

/// <summary>The point that the camera looks at.</summary>
public sealed class TargetCameraView : SceneComponent
{
    /// <summary>Units: over a longer way it is still with the hero, or with him again.</summary>
    private const float Near = 7;

    /// <summary>Where the camera is sent, if that isn't the hero.</summary>
    internal Vector3? Goal
    {
        get;
        set => (field, AskedAt) = (value, null);
    }

    /// <summary>Unscaled time at which the player has asked to see it; null if he hasn't, and on the way back.</summary>
    internal double? AskedAt { get; set; }

    /// <summary>What the player is to see there; null while that is the hero.</summary>
    public Vector3? Shown => Goal is { } goal && Vector3.Distance(goal, Transform.Position) < Near ? goal : null;

    /// <summary>Nobody can aim at anything.</summary>
    public bool IsFlying => Goal is not null && Shown is null;
}
