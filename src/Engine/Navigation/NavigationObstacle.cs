using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Closes the ground below it while it is switched on: a building, a tree, a hole. The ground notices what has come,
/// gone or moved when it is updated the next time.
/// </summary>
public sealed class NavigationObstacle : SceneComponent
{
    /// <summary>Where its middle is, seen from the object.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Width and depth of a box. It turns and grows with the object.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Of a round obstacle, or of the corners of a box.</summary>
    public float Radius { get; set; }

    /// <summary>The areas that it closes: a low fence may stop formations only.</summary>
    public int Areas { get; set; } = WalkableGround.AllAreas;

    /// <summary>What the ground was baked with.</summary>
    internal (Footprint Shape, int Areas)? Laid { get; set; }

    internal (Footprint Shape, int Areas) Measure()
    {
        var center = Transform.TransformPoint(Center);
        var scale = Vector3.Abs(Transform.WorldScale);
        var right = Transform.Right;
        var axis = new Vector2(right.X, right.Z);
        axis = axis.LengthSquared() < 1e-6f ? Vector2.UnitX : Vector2.Normalize(axis);
        var shape = new Footprint(new Vector2(center.X, center.Z), axis, Size * new Vector2(scale.X, scale.Z) / 2,
            Radius * MathF.Max(scale.X, scale.Z));
        return (shape, Areas);
    }

    protected override void OnEnabled() => Loop.Module<WalkableGround>().Add(this);

    protected override void OnDisabled() => Loop.Module<WalkableGround>().Remove(this);
}
