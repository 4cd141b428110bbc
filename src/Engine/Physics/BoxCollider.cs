using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// A box that turns and grows with its object. As a trigger it tells who comes in and who leaves; otherwise it is solid
/// and stops rays.
/// </summary>
public sealed class BoxCollider : Collider
{
    private List<CapsuleCollider> _inside = [];
    private List<CapsuleCollider> _insideBefore = [];

    /// <summary>Somebody is in the trigger who was not in the frame before, or the trigger appeared around him.</summary>
    public event Action<Collider>? Entered;

    /// <summary>
    /// Somebody has walked out. Bodies that are switched off or destroyed don't leave, and nobody leaves a trigger
    /// that is.
    /// </summary>
    public event Action<Collider>? Left;

    public Vector3 Size { get; set; } = Vector3.One;

    public bool IsTrigger { get; set; }

    /// <summary>Who is in the trigger.</summary>
    public IReadOnlyList<Collider> Inside => _inside;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _inside.Clear();
        _insideBefore.Clear();
    }

    internal void FindInside(List<CapsuleCollider> bodies)
    {
        (_inside, _insideBefore) = (_insideBefore, _inside);
        _inside.Clear();
        var (center, half) = (WorldCenter, HalfSize());
        var reach = half.Length();
        var toLocal = Quaternion.Inverse(Transform.Rotation);
        foreach (var body in bodies)
        {
            var apart = body.WorldCenter - center;
            var height = MathF.Max(0, body.Height / 2 - body.Radius);
            if (apart.LengthSquared() > MathF.Pow(reach + height + body.Radius, 2))
                continue;
            // The point of the body's axis that is level with the box, as far as the axis reaches.
            apart.Y -= Math.Clamp(apart.Y, -height, height);
            var local = Vector3.Transform(apart, toLocal);
            var outside = Vector3.Max(Vector3.Abs(local) - half, Vector3.Zero);
            if (outside.LengthSquared() <= body.Radius * body.Radius)
                _inside.Add(body);
        }
    }

    /// <summary>Listeners may switch off or destroy the trigger and anybody in it: then there is no more to tell.</summary>
    internal void TellChanges()
    {
        for (var i = 0; i < _insideBefore.Count && IsRunning; i++)
        {
            if (IsThere(_insideBefore[i]) && !_inside.Contains(_insideBefore[i]))
                Left?.Invoke(_insideBefore[i]);
        }

        for (var i = 0; i < _inside.Count && IsRunning; i++)
        {
            if (IsThere(_inside[i]) && !_insideBefore.Contains(_inside[i]))
                Entered?.Invoke(_inside[i]);
        }
    }

    /// <summary>The straight way enters the box; one that starts inside only leaves it.</summary>
    internal bool IsBetween(Vector3 from, Vector3 to)
    {
        var toLocal = Quaternion.Inverse(Transform.Rotation);
        var start = Vector3.Transform(from - WorldCenter, toLocal);
        var way = Vector3.Transform(to - from, toLocal);
        var half = HalfSize();
        // As parts of the way: where it comes in and where it leaves.
        var (first, last) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > half[axis])
                    return false;
                continue;
            }

            var near = (-half[axis] - start[axis]) / way[axis];
            var far = (half[axis] - start[axis]) / way[axis];
            first = MathF.Max(first, MathF.Min(near, far));
            last = MathF.Min(last, MathF.Max(near, far));
        }

        return first > 0 && first <= last;
    }

    private static bool IsThere(CapsuleCollider body) => body.IsRunning && body.Exists();

    private Vector3 HalfSize() => Vector3.Abs(Size * Transform.WorldScale) / 2;
}
