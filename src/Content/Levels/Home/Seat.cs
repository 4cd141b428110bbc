namespace Content.Levels;

/// <summary>A free place on a cloth: whoever rests beside it may sit down there.</summary>
public sealed class Seat : SceneComponent
{
    /// <summary>Units: two steps.</summary>
    private const float Reach = 2.3f;

    private static readonly Vector3 Free = new(-0.5f, 0.05f, -0.5f);

    public Vector3 Place => Transform.TransformPoint(Free);

    public bool IsBeside(Vector3 place) => Vector3.DistanceSquared(place, Transform.Position) < Reach * Reach;
}
