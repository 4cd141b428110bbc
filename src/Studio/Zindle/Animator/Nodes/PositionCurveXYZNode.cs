namespace Zindle.Animator.Nodes;

/// <summary>
/// Moves objects. Values are local positions or, without <see cref="LocalCoords"/>, offsets in world space: from the
/// position at the start of the clip if <see cref="XYNode.RelativeCoords"/> is set, otherwise from the parent.
/// </summary>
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
