namespace Game.World;

/// <summary>Finds a walkable path for the hero, and the bends to which an arrow should point.</summary>
internal sealed class HeroPath(WalkableGround ground)
{
    /// <summary>Distance to a bend within which the hero has passed it, in world units.</summary>
    private const float PassedDistance = 3;

    /// <summary>
    /// A path counts as straight up to this multiple of the direct distance, plus <see cref="StraightTolerance"/>.
    /// </summary>
    private const float StraightFactor = 1.08f;

    /// <summary>Additional length of a straight path around a small obstacle such as a tree, in world units.</summary>
    private const float StraightTolerance = 0.5f;

    /// <summary>Distance between two places of the path whose visibility is checked, in world units.</summary>
    private const float CheckDistance = 1;

    private readonly NavigationPath _path = new();

    /// <returns>The next bend, or the goal itself if the path there is straight.</returns>
    public Vector3 FindNextStop(Vector3 heroPosition, Vector3 goal)
    {
        ground.FindPath(heroPosition, goal, WalkableGround.AllAreas, _path);
        var previousCorner = heroPosition;
        var length = 0f;
        foreach (var corner in _path.Corners)
        {
            length += Vector3.Distance(previousCorner, corner);
            if (length > StraightFactor * Vector3.Distance(heroPosition, corner) + StraightTolerance
                && Vector3.Distance(heroPosition, previousCorner) > PassedDistance)
            {
                return previousCorner;
            }

            previousCorner = corner;
        }

        return goal;
    }

    /// <summary>
    /// Returns the next corner after this one on the path that was found last. Corners that are very close to it are skipped.
    /// </summary>
    public Vector3 FindPointAfter(Vector3 corner)
    {
        var nextCorner = corner;
        var hasPassed = false;
        foreach (var laterCorner in _path.Corners)
        {
            hasPassed |= laterCorner == corner;
            if (hasPassed && Vector3.Distance(corner, nextCorner) < PassedDistance)
                nextCorner = laterCorner;
        }

        return nextCorner;
    }

    /// <summary>
    /// Finds the place where the path that was found last disappears from view, and the next corner after it. Null if no corner
    /// is visible.
    /// </summary>
    public (Vector3 Place, Vector3 Next)? FindLastVisible(Func<Vector3, bool> isHidden)
    {
        for (var i = _path.Corners.Count - 2; i > 0; i--)
        {
            var corner = _path.Corners[i];
            var nextCorner = _path.Corners[i + 1];
            if (isHidden(corner))
                continue;

            // Searches from the far end, since poles may hide a part of the path in between. The arrow itself needs a step of
            // space.
            var steps = Vector3.Distance(corner, nextCorner) / CheckDistance;
            for (var step = 1; step < steps; step++)
            {
                if (!isHidden(Vector3.Lerp(nextCorner, corner, step / steps)))
                    return (Vector3.Lerp(nextCorner, corner, MathF.Min(step + 1, steps) / steps), nextCorner);
            }

            return (corner, nextCorner);
        }

        return null;
    }
}
