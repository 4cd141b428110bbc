namespace Zindle.Animator.Nodes;

/// <summary>Shifts the pivots of rectangles: those at the paths, or the animator's own if there are none.</summary>
public sealed class RectTransformPivotNode : XYNode
{
    /// <summary>Count from the pivot that is there when the clip begins; otherwise from the lower left corner.</summary>
    public bool RelativeCoords { get; init; }

    public string[] TransformPaths { get; init; } = [];

    public override IZindleAnimation Create() => new PivotAnimation(this);

    private sealed class PivotAnimation(RectTransformPivotNode node) : IZindleAnimation
    {
        private RectTransform?[] _rectTransforms = [];
        private Vector2[] _defaultValues = [];

        public void Initialize(Transform root)
        {
            _rectTransforms = node.TransformPaths.Length == 0
                ? [root as RectTransform]
                : [.. node.TransformPaths.Select(path => ZindleAnimatorUtils.FindTransform(root, path) as RectTransform)];
            _defaultValues = new Vector2[_rectTransforms.Length];
        }

        public void OnBegin(Transform root)
        {
            for (var i = 0; i < _rectTransforms.Length && node.RelativeCoords; i++)
                _defaultValues[i] = _rectTransforms[i]?.Pivot ?? default;
            OnUpdate(0, root);
        }

        public void OnUpdate(float time, Transform root)
        {
            var value = node.At(time);
            for (var i = 0; i < _rectTransforms.Length; i++)
            {
                if (_rectTransforms[i].Exists())
                    _rectTransforms[i]!.Pivot = value.Add(_defaultValues[i]);
            }
        }
    }
}
