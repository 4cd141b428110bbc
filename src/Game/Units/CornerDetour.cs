namespace Game.Units;

/// <summary>
/// Leads the hero out of corners between obstacles while the player holds the stick. Otherwise he would slide along a fence
/// only as far as the first post, crate or bush that stands out.
/// </summary>
internal sealed class CornerDetour(WalkableGround ground, int areas)
{
    /// <summary>
    /// How much longer the detour may be than the straight line, in world units: around a corner, and around a single
    /// obstacle that the hero has met head-on. Only narrow ones are passed then, such as a lamp.
    /// </summary>
    private const float MaxExtraLength = 2.5f, MaxExtraLengthHeadOn = 1;

    /// <summary>How much farther the hero has to get in the direction of the stick, in world units.</summary>
    private const float MinProgress = 0.3f;

    /// <summary>
    /// How far to each side the hero must be blocked, in world units. Independent of the frame rate, since the border of an
    /// obstacle doesn't block very short lines.
    /// </summary>
    private const float SideDistance = 0.2f;

    /// <summary>Cosine of the angle by which the player has to turn the stick to end the detour.</summary>
    private const float SameDirection = 0.9f;

    /// <summary>Where to look for the end of the detour: distances in world units, and angles to the stick in radians.</summary>
    private static readonly float[] Distances = [1, 2, 3, 4], Angles = [0, 0.5f, -0.5f, 1, -1, 1.4f, -1.4f];

    private readonly NavigationPath _path = new();
    private Vector3 _stick;
    private Vector3 _start;
    private int _corner;

    /// <summary>Returns the direction in which the hero should walk: that of the stick if there is no detour.</summary>
    public Vector3 Follow(Vector3 position, Vector3 stick, float step)
    {
        if (Vector3.Dot(stick, _stick) < SameDirection)
            End();
        for (; _corner < _path.Corners.Count; _corner++)
        {
            var left = (_path.Corners[_corner] - position) with { Y = 0 };
            if (left.Length() > step)
                return Vector3.Normalize(left);
        }

        return stick;
    }

    /// <summary>The next search starts even if the hero hasn't moved, since obstacles may have disappeared.</summary>
    public void End()
    {
        _path.Clear();
        _stick = default;
    }

    /// <summary>Looks for a detour.</summary>
    /// <param name="isAtGoal">Whether the hero wants to stop at an obstacle that he has met head-on.</param>
    public void Find(Vector3 position, Vector3 stick, bool isAtGoal)
    {
        // PERF: searches once for each corner, not in each frame.
        if (position == _start && Vector3.Dot(stick, _stick) >= SameDirection)
            return;

        _start = position;
        _stick = stick;
        _corner = 1;
        var side = new Vector3(-stick.Z, 0, stick.X) * SideDistance;
        var isHeadOn = ground.IsLineWalkable(position, position + side, areas)
            && ground.IsLineWalkable(position, position - side, areas);
        if (!Array.Exists(Distances, distance => isHeadOn
            ? !isAtGoal && TryPath(distance, angle: 0, MaxExtraLengthHeadOn)
            : Array.Exists(Angles, angle => TryPath(distance, angle, MaxExtraLength))))
        {
            _path.Clear();
        }
    }

    private bool TryPath(float distance, float angle, float maxExtraLength)
    {
        var goal = _start + distance * Vector3.Transform(_stick, Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle));
        return ground.TryNearest(goal, MinProgress, areas, out goal) && Vector3.Dot(goal - _start, _stick) > MinProgress
            && ground.FindPath(_start, goal, areas, _path, distance + maxExtraLength) == PathStatus.Complete;
    }
}
