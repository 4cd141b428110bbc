namespace Zindle.Animator.Nodes;

/// <summary>
/// Base class for nodes that animate a vector of objects: those at the paths or, without paths, the animator's own. Each
/// axis has a range or a curve. Those for all axes take precedence, and axes without either stay unchanged.
/// </summary>
public abstract class XYNode : Node
{
    public Range? RangeOverall { get; init; }

    public Range? RangeX { get; init; }

    public Range? RangeY { get; init; }

    public Curve? CurveOverall { get; init; }

    public Curve? CurveX { get; init; }

    public Curve? CurveY { get; init; }

    /// <summary>
    /// Whether values are relative to those at the start of the clip. Nodes that set absolute values ignore this.
    /// </summary>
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
            if (node.RelativeCoords)
                StoreDefaultValues();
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

        private void StoreDefaultValues()
        {
            for (var i = 0; i < _transforms.Length; i++)
            {
                if (_transforms[i].Exists())
                    _defaultValues[i] = node.GetDefaultValue(_transforms[i]!);
            }
        }
    }
}
