namespace Game.World;

/// <summary>Finds a walkable path for the hero, and the bends to which an arrow should point.</summary>
internal sealed class WayOnFoot(WalkableGround ground)
{
    /// <summary>Distance to a bend within which the hero has passed it, in world units.</summary>
    private const float PassedDistance = 3;

    /// <summary>
    /// A path counts as straight up to this multiple of the direct distance, plus some world units for a small obstacle such
    /// as a tree.
    /// </summary>
    private const float StraightFactor = 1.08f, StraightTolerance = 0.5f;

    private readonly NavigationPath _path = new();

    /// <returns>The next bend, or the goal itself if the path there is straight.</returns>
    public Vector3 NextStop(Vector3 hero, Vector3 goal)
    {
        ground.FindPath(hero, goal, WalkableGround.AllAreas, _path);
        var (stop, before, length) = (hero, hero, 0f);
        foreach (var corner in _path.Corners)
        {
            length += Vector3.Distance(before, corner);
            if (length > StraightFactor * Vector3.Distance(hero, corner) + StraightTolerance
                && Vector3.Distance(hero, stop) > PassedDistance)
                return stop;
            (stop, before) = (corner, corner);
        }

        return goal;
    }

    /// <returns>The next point after this corner on the path that was found last.</returns>
    public Vector3 Beyond(Vector3 corner)
    {
        var (next, hasPassed) = (corner, false);
        foreach (var later in _path.Corners)
        {
            hasPassed |= later == corner;
            if (hasPassed && Vector3.Distance(corner, next) < PassedDistance)
                next = later;
        }

        return next;
    }

    /// <returns>Of the path that was found last, the corner closest to the goal that meets the condition.</returns>
    public Vector3? LastCorner(Func<Vector3, bool> condition)
    {
        for (var i = _path.Corners.Count - 2; i > 0; i--)
        {
            if (condition(_path.Corners[i]))
                return _path.Corners[i];
        }

        return null;
    }
}
