namespace Zindle.Animator.Nodes;

/// <summary>
/// Writes a value for each axis to transforms: those at the paths, or the animator's own if there are none. The value comes
/// from a range or a curve. What is set for all axes goes before what is set for one; an axis for which nothing is set stays
/// as it is.
/// </summary>
public abstract class XYNode : Node
{
    public Range? RangeOverall { get; init; }

    public Range? RangeX { get; init; }

    public Range? RangeY { get; init; }

    public Curve? CurveOverall { get; init; }

    public Curve? CurveX { get; init; }

    public Curve? CurveY { get; init; }

    /// <summary>Count from what the transform has when the clip begins, where the kind of node adds its values.</summary>
    public bool RelativeCoords { get; init; }

    public string[] TransformPaths { get; init; } = [];

    public override IZindleAnimation Create() => new TransformAnimation(this);

    protected abstract Vector3 GetDefaultValue(Transform transform);

    protected abstract void Set(float time, Vector3 defaultValue, Transform transform);

    protected Vector2Map At(float time) => new(At(time, RangeX, CurveX), At(time, RangeY, CurveY));

    protected float? At(float time, Range? range, Curve? curve) =>
        RangeOverall?.At(time) ?? CurveOverall?.At(time) ?? range?.At(time) ?? curve?.At(time);

    private sealed class TransformAnimation(XYNode node) : IZindleAnimation
    {
        private Transform?[] _transforms = [];
        private Vector3[] _defaultValues = [];

        public void Initialize(Transform root)
        {
            _transforms = node.TransformPaths.Length == 0
                ? [root]
                : [.. node.TransformPaths.Select(path => ZindleAnimatorUtils.FindTransform(root, path))];
            _defaultValues = new Vector3[_transforms.Length];
        }

        public void OnBegin(Transform root)
        {
            for (var i = 0; i < _transforms.Length && node.RelativeCoords; i++)
            {
                if (_transforms[i].Exists())
                    _defaultValues[i] = node.GetDefaultValue(_transforms[i]!);
            }

            OnUpdate(0, root);
        }

        public void OnUpdate(float time, Transform root)
        {
            for (var i = 0; i < _transforms.Length; i++)
            {
                if (_transforms[i].Exists())
                    node.Set(time, _defaultValues[i], _transforms[i]!);
            }
        }
    }
}
