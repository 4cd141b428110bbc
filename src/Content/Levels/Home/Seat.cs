namespace Content.Levels;

/// <summary>A free seat on a picnic blanket. People who rest beside it may sit down there.</summary>
public sealed class Seat : SceneComponent
{
    /// <summary>Maximum distance from the blanket, in world units.</summary>
    private const float MaxDistance = 2.3f;

    private static readonly Vector3 SeatOffset = new(-0.5f, 0.05f, -0.5f);

    public Vector3 SeatPosition => Transform.TransformPoint(SeatOffset);

    public bool IsBeside(Vector3 position) => Vector3.DistanceSquared(position, Transform.Position) < MaxDistance * MaxDistance;
}
