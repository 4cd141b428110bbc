namespace Game.Guide;

/// <summary>Leads the hero along a way that he can really walk, from one bend to the next.</summary>
internal sealed class WayOnFoot(WalkableGround ground)
{
    /// <summary>Units from which on a bend lies behind him.</summary>
    private const float Passed = 3;

    /// <summary>By so much longer than the straight line a way still looks straight, and by some units for a tree.</summary>
    private const float Detour = 1.08f, Slack = 0.5f;

    private readonly NavigationPath _path = new();

    /// <returns>The goal itself as soon as nothing lies between.</returns>
    public Vector3 NextStop(Vector3 hero, Vector3 goal)
    {
        ground.FindPath(hero, goal, WalkableGround.AllAreas, _path);
        var (stop, before, length) = (hero, hero, 0f);
        foreach (var corner in _path.Corners)
        {
            length += Vector3.Distance(before, corner);
            if (length > Detour * Vector3.Distance(hero, corner) + Slack && Vector3.Distance(hero, stop) > Passed)
                return stop;
            (stop, before) = (corner, corner);
        }

        return goal;
    }

    /// <returns>Where the way that was asked for last leads from this corner of it.</returns>
    public Vector3 Beyond(Vector3 corner)
    {
        var (next, hasPassed) = (corner, false);
        foreach (var later in _path.Corners)
        {
            hasPassed |= later == corner;
            if (hasPassed && Vector3.Distance(corner, next) < Passed)
                next = later;
        }

        return next;
    }

    /// <returns>Of the way that was asked for last, the corner nearest to its goal of which this is true.</returns>
    public Vector3? LastCorner(Func<Vector3, bool> isFit)
    {
        for (var i = _path.Corners.Count - 2; i > 0; i--)
        {
            if (isFit(_path.Corners[i]))
                return _path.Corners[i];
        }

        return null;
    }
}
