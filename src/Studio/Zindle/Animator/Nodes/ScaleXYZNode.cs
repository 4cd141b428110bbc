/*
 * Writes the animated values as local scale, ignoring the default value; axes without one keep
 * their current scale.
 */
namespace Zindle.Animator.Nodes;

public sealed class ScaleXYZNode : ATransformXYZNode
{
    protected override Vector3 GetDefaultValue(Transform transform) => transform.LocalScale;

    protected override void Set(Vector3 defaultValue, Vector3Map value, Transform transform) =>
        transform.LocalScale = value.Merge(transform.LocalScale);
}
