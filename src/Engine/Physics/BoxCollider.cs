using Engine.Scenes;

namespace Engine.Physics;

/// <summary>
/// A box that is rotated and scaled with its object. As a trigger it reports units that enter and leave it. Otherwise
/// it is solid and blocks rays.
/// </summary>
public sealed class BoxCollider : Collider
{
    private List<CapsuleCollider> _inside = [];
    private List<CapsuleCollider> _previouslyInside = [];

    /// <summary>Raised when a unit enters the trigger, or when the trigger is enabled around it.</summary>
    public event Action<Collider>? Entered;

    /// <summary>
    /// Raised when a unit walks out of the trigger. Not raised if the unit or the trigger is disabled or destroyed.
    /// </summary>
    public event Action<Collider>? Left;

    public Vector3 Size { get; set; } = Vector3.One;

    public bool IsTrigger { get; set; }

    /// <summary>The units in the trigger.</summary>
    public IReadOnlyList<Collider> Inside => _inside;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _inside.Clear();
        _previouslyInside.Clear();
    }

    /// <summary>Finds the units in the trigger. Those found before stay in <see cref="_previouslyInside"/>.</summary>
    internal void FindInside(List<CapsuleCollider> bodies)
    {
        (_inside, _previouslyInside) = (_previouslyInside, _inside);
        _inside.Clear();

        var center = WorldCenter;
        var halfSize = GetHalfSize();
        var boxRadius = halfSize.Length();
        var toLocal = Quaternion.Inverse(Transform.Rotation);
        foreach (var body in bodies)
        {
            var offset = body.WorldCenter - center;
            var halfAxis = MathF.Max(0, body.Height / 2 - body.Radius);
            var maxDistance = boxRadius + halfAxis + body.Radius;
            if (offset.LengthSquared() > maxDistance * maxDistance)
                continue;

            // Measured from the point on the capsule's axis that is closest in height to the centre of the box.
            offset.Y -= Math.Clamp(offset.Y, -halfAxis, halfAxis);
            var localOffset = Vector3.Transform(offset, toLocal);
            var gap = Vector3.Max(Vector3.Abs(localOffset) - halfSize, Vector3.Zero);
            if (gap.LengthSquared() <= body.Radius * body.Radius)
                _inside.Add(body);
        }
    }

    /// <summary>
    /// Raises the events. Their handlers may disable or destroy the trigger or units in it, which then get no more
    /// events.
    /// </summary>
    internal void RaiseEvents()
    {
        for (var i = 0; i < _previouslyInside.Count && IsRunning; i++)
        {
            if (IsInWorld(_previouslyInside[i]) && !_inside.Contains(_previouslyInside[i]))
                Left?.Invoke(_previouslyInside[i]);
        }

        for (var i = 0; i < _inside.Count && IsRunning; i++)
        {
            if (IsInWorld(_inside[i]) && !_previouslyInside.Contains(_inside[i]))
                Entered?.Invoke(_inside[i]);
        }
    }

    /// <summary>Whether a line enters the box. A line that starts inside doesn't.</summary>
    internal bool IsEnteredBy(Vector3 from, Vector3 to)
    {
        var toLocal = Quaternion.Inverse(Transform.Rotation);
        var start = Vector3.Transform(from - WorldCenter, toLocal);
        var line = Vector3.Transform(to - from, toLocal);
        var halfSize = GetHalfSize();

        // Where the line enters and leaves the box, as fractions of its length.
        var entry = 0f;
        var exit = 1f;
        for (var axis = 0; axis < 3; axis++)
        {
            // A line that is parallel to these two sides either runs between them or never enters the box.
            if (MathF.Abs(line[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > halfSize[axis])
                    return false;

                continue;
            }

            var near = (-halfSize[axis] - start[axis]) / line[axis];
            var far = (halfSize[axis] - start[axis]) / line[axis];
            entry = MathF.Max(entry, MathF.Min(near, far));
            exit = MathF.Min(exit, MathF.Max(near, far));
        }

        return entry > 0 && entry <= exit;
    }

    private static bool IsInWorld(CapsuleCollider body) => body.IsRunning && body.Exists();

    private Vector3 GetHalfSize() => Vector3.Abs(Size * Transform.WorldScale) / 2;
}
