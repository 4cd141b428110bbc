namespace Game.World;

/// <summary>The point that the camera follows.</summary>
public sealed class TargetCameraView : SceneComponent
{
    /// <summary>Maximum distance to the goal at which it counts as shown, in world units.</summary>
    private const float ArrivalDistance = 7;

    /// <summary>Where the camera has been sent. Null if it follows the hero.</summary>
    internal Vector3? Goal
    {
        get;
        set
        {
            field = value;
            RequestedAt = null;
        }
    }

    /// <summary>Unscaled time at which the player asked to see the goal. Null if he didn't, and on the way back.</summary>
    internal double? RequestedAt { get; set; }

    /// <summary>The place that the camera shows. Null while it shows the hero or is on its way.</summary>
    public Vector3? VisibleGoal => Goal is { } goal && Vector3.Distance(goal, Transform.Position) < ArrivalDistance ? goal : null;

    /// <summary>Whether the camera is on its way to a place, so that the player can't aim at anything.</summary>
    public bool IsFlying => Goal is not null && VisibleGoal is null;
}
