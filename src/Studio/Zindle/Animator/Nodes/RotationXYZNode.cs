namespace Zindle.Animator.Nodes;

/// <summary>
/// Rotates objects to local angles in degrees. Axes without a value are set to 0, unless
/// <see cref="XYNode.RelativeCoords"/> is set.
/// </summary>
public sealed class RotationXYZNode : ATransformXYZNode
{
    protected override Vector3 GetDefaultValue(Transform transform) => transform.LocalEulerAngles;

    protected override void Set(Vector3 defaultValue, Vector3Map value, Transform transform) =>
        transform.LocalEulerAngles = value.Add(defaultValue);
}
