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
            var (name, moves) = clip.Parts[i];
            var index = _parts.FindIndex(part => part.Name == name);
            if (index < 0)
            {
                index = _parts.Count;
                _parts.Add(new Part(name));
            }

            _parts[index].Channels |= moves.Channels;
            binding[i] = index;
        }

        _bindings.Add(clip, binding);
        return binding;
    }

    public void Sample(Clip clip, float time, Pose[] into)
    {
        Array.Fill(into, Pose.Rest);
        var binding = Bind(clip);
        for (var i = 0; i < binding.Length; i++)
        {
            var moves = clip.Parts[i].Value;
            ref var pose = ref into[binding[i]];
            pose.Weight = 1;
            if (!moves.Move.IsEmpty)
                pose.Move = moves.Move.At(time);
            if (!moves.Turn.IsEmpty)
                pose.Turn = Rotations.Euler(moves.Turn.At(time));
            if (!moves.Size.IsEmpty)
                pose.Size = moves.Size.At(time);
            if (!moves.Tint.IsEmpty)
                pose.Tint = moves.Tint.At(time);
        }
    }

    /// <summary>
    /// Blends towards the mirrored pose, in which parts whose names end with Left and Right are swapped.
    /// </summary>
    public void Mirror(Pose[] poses, float fraction)
    {
        for (var i = 0; i < _parts.Count; i++)
        {
            var other = _parts[i].Twin ??= FindTwin(i);
            if (other < i)
                continue;

            var one = poses[i];
            var twin = poses[other];
            poses[i] = Pose.Lerp(one, twin.Mirrored(), fraction);
            poses[other] = Pose.Lerp(twin, one.Mirrored(), fraction);
        }
    }

    public void Show(Pose[] poses)
    {
        for (var i = 0; i < _parts.Count; i++)
            _parts[i].Show(root, poses[i]);
    }

    private int FindTwin(int index)
    {
        const string left = "Left", right = "Right";
        var name = _parts[index].Name;
        var twin = name.EndsWith(left, StringComparison.Ordinal) ? name[..^left.Length] + right
            : name.EndsWith(right, StringComparison.Ordinal) ? name[..^right.Length] + left : name;
        return _parts.FindIndex(part => part.Name == twin) is var found and >= 0 ? found : index;
    }

    private sealed class Part(string name)
    {
        private readonly string[] _path = name.Split('/', 2);
        private List<(IHasColor Target, Color Color)>? _colored;
        private SceneObject? _object;
        private Vector3 _position;
        private Vector3 _shownPosition;
        private Quaternion _rotation;
        private Quaternion _shownRotation;
        private Vector3 _scale;

        public string Name { get; } = name;

        /// <summary>
        /// What the clips of this rig animate. Everything else is never written, so other code can control it.
        /// </summary>
        public Channels Channels { get; set; }

        /// <summary>Index of the same part on the other side, or its own index if there is none.</summary>
        public int? Twin { get; set; }

        public void Show(SceneObject root, in Pose pose)
        {
            // Parts such as tools can be replaced at any time, so a missing one is searched for again.
            if (!_object.Exists() && !Find(root))
                return;

            var transform = _object!.Transform;
            if ((Channels & Channels.Move) != 0)
            {
                // If other code moves the part, such as a layout, its original position moves along.
                _position += transform.LocalPosition - _shownPosition;
                transform.LocalPosition = _shownPosition = _position + pose.Move;
            }

            if ((Channels & Channels.Turn) != 0)
            {
                if (transform.LocalRotation != _shownRotation)
                {
                    _rotation = Quaternion.Normalize(
                        transform.LocalRotation * Quaternion.Inverse(_shownRotation) * _rotation);
                }

                transform.LocalRotation = _shownRotation = _rotation * pose.Turn;
            }

            if ((Channels & Channels.Size) != 0)
                transform.LocalScale = _scale * pose.Size;
            if ((Channels & Channels.Tint) == 0)
                return;

            var tint = new Color(pose.Tint.X, pose.Tint.Y, pose.Tint.Z, pose.Tint.W);
            foreach (var (target, color) in _colored ??= Colors(_object))
                target.Color = color * tint;
        }

        private bool Find(SceneObject root)
        {
            _object = Name.Length == 0 ? root : Search(root, _path);
            if (_object is null)
                return false;

            var transform = _object.Transform;
            _position = _shownPosition = transform.LocalPosition;
            _rotation = _shownRotation = transform.LocalRotation;
            _scale = transform.LocalScale;
            _colored = null;
            return true;
        }

        private static List<(IHasColor Target, Color Color)> Colors(SceneObject part) =>
            part.GetAllInChildren<IHasColor>(withInactive: true).ConvertAll(target => (target, target.Color));

        private static SceneObject? Search(SceneObject at, string[] path)
        {
            foreach (var child in at.Children)
            {
                if (child.Name == path[0] && (path.Length == 1 ? child : child.Find(path[1])) is { } hit)
                    return hit;
                if (Search(child, path) is { } found)
                    return found;
            }

            return null;
        }
    }
}
