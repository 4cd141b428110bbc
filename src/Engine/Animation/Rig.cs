using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>The parts of an object that its clips move, with their original transforms and colours.</summary>
internal sealed class Rig(SceneObject root)
{
    private readonly List<Part> _parts = [];
    private readonly Dictionary<Clip, int[]> _bindings = [];

    public int PartCount => _parts.Count;

    /// <summary>
    /// Returns the index in this rig for each part of the clip. Parts that the object doesn't have are included, since
    /// they may be added later.
    /// </summary>
    public int[] Bind(Clip clip)
    {
        if (_bindings.TryGetValue(clip, out var binding))
            return binding;

        binding = new int[clip.Parts.Count];
        for (var i = 0; i < binding.Length; i++)
        {
            var (name, clipPart) = clip.Parts[i];
            var index = _parts.FindIndex(part => part.Name == name);
            if (index < 0)
            {
                index = _parts.Count;
                _parts.Add(new Part(name));
            }

            _parts[index].Channels |= clipPart.Channels;
            binding[i] = index;
        }

        _bindings.Add(clip, binding);
        return binding;
    }

    /// <summary>Fills in the poses of all parts at a moment of a clip, from 0 to 1.</summary>
    public void Sample(Clip clip, float time, Pose[] poses)
    {
        Array.Fill(poses, Pose.Rest);
        var binding = Bind(clip);
        for (var i = 0; i < binding.Length; i++)
        {
            var clipPart = clip.Parts[i].Value;
            ref var pose = ref poses[binding[i]];
            pose.Weight = 1;
            if (!clipPart.Move.IsEmpty)
                pose.Move = clipPart.Move.At(time);
            if (!clipPart.Turn.IsEmpty)
                pose.Turn = Rotations.Euler(clipPart.Turn.At(time));
            if (!clipPart.Size.IsEmpty)
                pose.Size = clipPart.Size.At(time);
            if (!clipPart.Tint.IsEmpty)
                pose.Tint = clipPart.Tint.At(time);
        }
    }

    /// <summary>
    /// Blends towards the mirrored pose, in which parts whose names end with Left and Right are swapped.
    /// </summary>
    public void Mirror(Pose[] poses, float fraction)
    {
        for (var i = 0; i < _parts.Count; i++)
        {
            var twinIndex = _parts[i].TwinIndex ??= FindTwin(i);

            // The first part of each pair sets both poses.
            if (twinIndex < i)
                continue;

            var pose = poses[i];
            var twinPose = poses[twinIndex];
            poses[i] = Pose.Lerp(pose, twinPose.Mirrored(), fraction);
            poses[twinIndex] = Pose.Lerp(twinPose, pose.Mirrored(), fraction);
        }
    }

    public void Show(Pose[] poses)
    {
        for (var i = 0; i < _parts.Count; i++)
            _parts[i].Show(root, poses[i]);
    }

    private int FindTwin(int index)
    {
        const string left = "Left";
        const string right = "Right";
        var name = _parts[index].Name;
        var twinName = name;
        if (name.EndsWith(left, StringComparison.Ordinal))
            twinName = name[..^left.Length] + right;
        else if (name.EndsWith(right, StringComparison.Ordinal))
            twinName = name[..^right.Length] + left;

        var twinIndex = _parts.FindIndex(part => part.Name == twinName);
        return twinIndex >= 0 ? twinIndex : index;
    }

    private sealed class Part(string name)
    {
        private readonly string[] _path = name.Split('/', 2);
        private List<(IHasColor Target, Color Color)>? _originalColors;
        private SceneObject? _object;
        private Vector3 _originalPosition;
        private Vector3 _shownPosition;
        private Quaternion _originalRotation;
        private Quaternion _shownRotation;
        private Vector3 _originalScale;

        public string Name { get; } = name;

        /// <summary>
        /// What the clips of this rig animate. Everything else is never written, so other code can control it.
        /// </summary>
        public Channels Channels { get; set; }

        /// <summary>Index of the same part on the other side, or its own index if there is none.</summary>
        public int? TwinIndex { get; set; }

        public void Show(SceneObject root, in Pose pose)
        {
            // Parts such as tools can be replaced at any time, so a missing one is searched for again.
            if (!_object.Exists())
                FindObject(root);
            if (_object is null)
                return;

            var transform = _object.Transform;
            if ((Channels & Channels.Move) != 0)
            {
                // If other code moves the part, such as a layout, its original position moves along.
                _originalPosition += transform.LocalPosition - _shownPosition;
                _shownPosition = _originalPosition + pose.Move;
                transform.LocalPosition = _shownPosition;
            }

            if ((Channels & Channels.Turn) != 0)
            {
                // The same for rotations.
                if (transform.LocalRotation != _shownRotation)
                {
                    _originalRotation = Quaternion.Normalize(
                        transform.LocalRotation * Quaternion.Inverse(_shownRotation) * _originalRotation);
                }

                _shownRotation = _originalRotation * pose.Turn;
                transform.LocalRotation = _shownRotation;
            }

            if ((Channels & Channels.Size) != 0)
                transform.LocalScale = _originalScale * pose.Size;

            if ((Channels & Channels.Tint) == 0)
                return;

            _originalColors ??= ReadColors(_object);
            var tint = new Color(pose.Tint.X, pose.Tint.Y, pose.Tint.Z, pose.Tint.W);
            foreach (var (target, color) in _originalColors)
                target.Color = color * tint;
        }

        private void FindObject(SceneObject root)
        {
            _object = Name.Length == 0 ? root : Search(root, _path);
            if (_object is null)
                return;

            var transform = _object.Transform;
            _originalPosition = transform.LocalPosition;
            _shownPosition = _originalPosition;
            _originalRotation = transform.LocalRotation;
            _shownRotation = _originalRotation;
            _originalScale = transform.LocalScale;
            _originalColors = null;
        }

        private static List<(IHasColor Target, Color Color)> ReadColors(SceneObject part) =>
            part.GetAllInChildren<IHasColor>(withInactive: true).ConvertAll(target => (target, target.Color));

        /// <summary>Finds a descendant by the first name of the path, and from there the rest of it.</summary>
        private static SceneObject? Search(SceneObject parent, string[] path)
        {
            foreach (var child in parent.Children)
            {
                if (child.Name == path[0])
                {
                    var target = path.Length == 1 ? child : child.Find(path[1]);
                    if (target is not null)
                        return target;
                }

                if (Search(child, path) is { } descendant)
                    return descendant;
            }

            return null;
        }
    }
}
