using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>
/// Blocks the ground below it while it is enabled: a building, a tree, a hole. Changes
/// take effect when the ground is updated the next time.
/// </summary>
public sealed class NavigationObstacle : SceneComponent
{
    /// <summary>Centre of the obstacle, relative to the object.</summary>
    public Vector3 Center { get; set; }

    /// <summary>Width and depth of a box. It rotates and scales with the object.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Radius of a round obstacle. A box grows by it on all sides, and gets round corners.</summary>
    public float Radius { get; set; }

    /// <summary>The areas that it blocks, with one bit for each. A low fence may stop only formations.</summary>
    public int Areas { get; set; } = WalkableGround.AllAreas;

    /// <summary>What the ground was last baked with.</summary>
    internal (Footprint Shape, int Areas)? BakedShape { get; set; }

    /// <summary>Horizontal distance from a point to the edge. Negative inside.</summary>
    public float DistanceTo(Vector3 point) => Measure().Shape.DistanceTo(new Vector2(point.X, point.Z));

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
