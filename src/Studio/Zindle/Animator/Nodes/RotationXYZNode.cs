namespace Zindle.Animator.Nodes;

/// <summary>Turns to local angles in degrees. Without relative coordinates an axis left out turns to 0.</summary>
public sealed class RotationXYZNode : ATransformXYZNode
{
    protected override Vector3 GetDefaultValue(Transform transform) => transform.LocalEulerAngles;

    protected override void Set(Vector3 defaultValue, Vector3Map value, Transform transform) =>
        transform.LocalEulerAngles = value.Add(defaultValue);
}
