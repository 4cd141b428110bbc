namespace Zindle.Animator.Nodes;

/// <summary>
/// Moves the pivots of rectangles. Values are offsets from the pivot at the start of the clip if
/// <see cref="XYNode.RelativeCoords"/> is set, otherwise from the lower left corner.
/// </summary>
public sealed class RectTransformPivotNode : XYNode
{
    protected override Vector3 GetDefaultValue(Transform transform) =>
        new((transform as RectTransform)?.Pivot ?? default, 0);

    protected override void Set(float time, Vector3 defaultValue, Transform transform)
    {
        if (transform is RectTransform rect)
            rect.Pivot = At(time).Add(new Vector2(defaultValue.X, defaultValue.Y));
    }
}
