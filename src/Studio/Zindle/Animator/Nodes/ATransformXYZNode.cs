namespace Zindle.Animator.Nodes;

/// <summary>Base class for nodes that move, rotate or scale objects.</summary>
public abstract class ATransformXYZNode : XYZNode
{
    /// <param name="defaultValue">
    /// The value at the start of the clip if <see cref="XYNode.RelativeCoords"/> is set, otherwise zero.
    /// </param>
    /// <param name="value">The animated value at the current time.</param>
    protected abstract void Set(Vector3 defaultValue, Vector3Map value, Transform transform);

    protected sealed override void Set(float time, Vector3 defaultValue, Transform transform) =>
        Set(defaultValue, At(time), transform);
}
