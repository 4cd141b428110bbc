namespace Game.Units;

/// <summary>
/// Leads the hero out of corners between obstacles while the player holds the stick. Otherwise he would slide along a fence
/// only as far as the first post, crate or bush that stands out.
/// </summary>
internal sealed class CornerDetour(WalkableGround ground, int areas)
{
    /// <summary>How much longer a detour around a corner may be than the straight line, in world units.</summary>
    private const float MaxExtraLength = 2.5f;

    /// <summary>
    /// How much longer a detour around an obstacle may be that the hero has met head-on, in world units. This is only
    /// enough for narrow obstacles, such as a lamp.
    /// </summary>
    private const float MaxExtraLengthHeadOn = 1;

    /// <summary>How much farther the hero has to get in the direction of the stick, in world units.</summary>
    private const float MinProgress = 0.3f;

    /// <summary>
    /// How far to each side it is checked whether the hero is blocked there as well, in world units. Independent of the frame
    /// rate, since the border of an obstacle doesn't block very short lines.
    /// </summary>
    private const float SideDistance = 0.2f;

    /// <summary>Cosine of the angle by which the player has to turn the stick to end the detour.</summary>
    private const float SameDirection = 0.9f;

    /// <summary>Distances at which the end of the detour is searched, in world units.</summary>
    private static readonly float[] Distances = [1, 2, 3, 4];

    /// <summary>Angles to the stick at which the end of the detour is searched, in radians.</summary>
    private static readonly float[] Angles = [0, 0.5f, -0.5f, 1, -1, 1.4f, -1.4f];

    private static readonly float[] StraightAhead = [0];

    private readonly NavigationPath _path = new();

    /// <summary>Direction of the stick when the hero began the detour.</summary>
    private Vector3 _detourStick;

    private Vector3 _startPosition;
    private int _cornerIndex;

    /// <summary>Returns the direction in which the hero should walk: that of the stick if there is no detour.</summary>
    public Vector3 Follow(Vector3 position, Vector3 stick, float step)
    {
        if (Vector3.Dot(stick, _detourStick) < SameDirection)
            End();

        for (; _cornerIndex < _path.Corners.Count; _cornerIndex++)
        {
            var toCorner = (_path.Corners[_cornerIndex] - position) with { Y = 0 };
            if (toCorner.Length() > step)
                return Vector3.Normalize(toCorner);
        }

        return stick;
    }

    /// <summary>
    /// Ends the detour. The next search starts even if the hero hasn't moved, since obstacles may have disappeared.
    /// </summary>
    public void End()
    {
        _path.Clear();
        _detourStick = default;
    }

    /// <summary>Looks for a detour.</summary>
    /// <param name="isAtGoal">Whether the hero wants to stop at an obstacle that he has met head-on.</param>
    public void Find(Vector3 position, Vector3 stick, bool isAtGoal)
    {
        // PERF: searches once for each corner, not in each frame.
        if (position == _startPosition && Vector3.Dot(stick, _detourStick) >= SameDirection)
            return;

        _startPosition = position;
        _detourStick = stick;
        _cornerIndex = 1;

        var side = new Vector3(-stick.Z, 0, stick.X) * SideDistance;
        var isHeadOn = ground.IsLineWalkable(position, position + side, areas)
            && ground.IsLineWalkable(position, position - side, areas);
        var hasDetour = isHeadOn
            ? !isAtGoal && TryPaths(StraightAhead, MaxExtraLengthHeadOn)
            : TryPaths(Angles, MaxExtraLength);
        if (!hasDetour)
            _path.Clear();
    }

    /// <summary>Searches for the nearest end of a detour at one of these angles to the stick.</summary>
    private bool TryPaths(float[] angles, float maxExtraLength)
    {
        foreach (var distance in Distances)
        {
            foreach (var angle in angles)
            {
                if (TryPath(distance, angle, maxExtraLength))
                    return true;
            }
        }

        return false;
    }

    private bool TryPath(float distance, float angle, float maxExtraLength)
    {
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
        var goal = _startPosition + distance * Vector3.Transform(_detourStick, rotation);
        return ground.TryFindNearest(goal, MinProgress, areas, out goal)
            && Vector3.Dot(goal - _startPosition, _detourStick) > MinProgress
            && ground.FindPath(_startPosition, goal, areas, _path, distance + maxExtraLength) == PathStatus.Complete;
    }
}
