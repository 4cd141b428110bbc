namespace Zindle.Animator.Nodes;

/// <summary>Writes its values to transforms: those at the paths, or the animator's own if there are none.</summary>
public abstract class ATransformXYZNode : XYZNode
{
    /// <summary>Count from what the transform has when the clip begins, where the kind of node adds its values.</summary>
    public bool RelativeCoords { get; init; }

    public string[] TransformPaths { get; init; } = [];

    public override IZindleAnimation Create() => new TransformAnimation(this);

    protected abstract Vector3 GetDefaultValue(Transform transform);

    protected abstract void Set(Vector3 defaultValue, Vector3Map value, Transform transform);

    private sealed class TransformAnimation(ATransformXYZNode node) : IZindleAnimation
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
            var value = node.At(time);
            for (var i = 0; i < _transforms.Length; i++)
            {
                if (_transforms[i].Exists())
                    node.Set(_defaultValues[i], value, _transforms[i]!);
            }
        }
    }
}
