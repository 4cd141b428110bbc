namespace Zindle.Animator.Nodes;

/// <summary>Moves. Local positions are absolute; in the world the values count from the place at the begin.</summary>
public sealed class PositionCurveXYZNode : ATransformXYZNode
{
    public bool LocalCoords { get; init; } = true;

    protected override Vector3 GetDefaultValue(Transform transform) => transform.LocalPosition;

    protected override void Set(Vector3 defaultValue, Vector3Map value, Transform transform)
    {
        if (LocalCoords)
            transform.LocalPosition = value.Merge(transform.LocalPosition);
        else
            transform.Position = value.Add(transform.Parent?.TransformPoint(defaultValue) ?? defaultValue);
    }
}
