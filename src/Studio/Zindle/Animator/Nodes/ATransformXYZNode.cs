namespace Zindle.Animator.Nodes;

/// <summary>Moves, turns or scales.</summary>
public abstract class ATransformXYZNode : XYZNode
{
    protected abstract void Set(Vector3 defaultValue, Vector3Map value, Transform transform);

    protected sealed override void Set(float time, Vector3 defaultValue, Transform transform) =>
        Set(defaultValue, At(time), transform);
}
