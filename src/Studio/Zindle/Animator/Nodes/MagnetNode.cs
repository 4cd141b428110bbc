namespace Zindle.Animator.Nodes;

/// <summary>Marks an object that a <see cref="MagnetNode"/> attracts.</summary>
public sealed class ZindleMagnetizedItem : SceneComponent;

/// <summary>Pulls all marked objects to a point, which may move.</summary>
public sealed class MagnetNode : AChildComponentNode<ZindleMagnetizedItem>
{
    /// <summary>Path of the object at the point. Empty for the animator's own object.</summary>
    public string PointPath { get; init; } = "";

    public override IZindleAnimation Create() => new MagnetAnimation(this);

    private sealed class MagnetAnimation(MagnetNode node) : AChildComponentAnimation(node)
    {
        private readonly List<Vector3> _beginPositions = [];
        private Transform? _magnet;

        protected override void OnBegin(Transform root, ReadOnlySpan<ZindleMagnetizedItem> items)
        {
            _magnet = ZindleAnimatorUtils.FindTransform(root, node.PointPath);
            if (_magnet is null)
            {
                Log.Error($"No magnet transform in path '{node.PointPath}'", root);
                return;
            }

            _beginPositions.Clear();
            foreach (var item in items)
                _beginPositions.Add(item.Transform.Position);
        }

        protected override void OnUpdate(float time, Transform root, ReadOnlySpan<ZindleMagnetizedItem> items)
        {
            if (!_magnet.Exists())
                return;

            for (var i = 0; i < items.Length; i++)
            {
                if (items[i].Exists())
                    items[i].Transform.Position = Vector3.Lerp(_beginPositions[i], _magnet.Position, time);
            }
        }
    }
}
