namespace Content.Levels;

/// <summary>Rates how well the hero, his opponent and the enemy keep would be visible from any direction.</summary>
/// <param name="Opponent">From the hero to his opponent; zero if he has none.</param>
/// <param name="Roof">From the hero to the top of the enemy keep.</param>
/// <param name="HalfKeepWidth">Half the width of the keep.</param>
/// <param name="Eye">From the hero to the camera for a heading of 0, with the hero in the middle of the screen.</param>
/// <param name="HalfWidthPerDistance">Half the width of the visible area per unit of distance from the camera.</param>
internal readonly record struct FightFraming(Vector3 Hero, Vector3 Opponent, Vector3 Roof, float HalfKeepWidth, Vector3 Eye,
    float HalfWidthPerDistance)
{
    /// <summary>Maximum distance of the hero from the middle of the screen, as a fraction of half its width.</summary>
    private const float MaxHeroOffset = 0.3f;

    /// <summary>
    /// Upper limit for the keep's distance from the middle, in the same unit. A keep that is farther outside wouldn't become
    /// visible by turning a little more, so it isn't worth turning for.
    /// </summary>
    private const float MaxKeepOffset = 2;

    /// <summary>Penalty for a keep at the edge of the screen.</summary>
    private const float KeepOffsetPenalty = 1.7f;

    /// <summary>Penalty for an attacked building between the camera and the hero.</summary>
    private const float BehindTargetPenalty = 2;

    /// <summary>Penalty for a fight that is completely hidden.</summary>
    private const float HiddenPenalty = 1.5f;

    /// <summary>Penalty for a steep view.</summary>
    private const float SteepnessPenalty = 1;

    /// <summary>Penalty for each degree of deviation from north.</summary>
    private const float HeadingPenalty = 0.009f;

    /// <summary>
    /// The camera's height above the hero divided by its horizontal distance. Above this, a view counts as steep.
    /// </summary>
    private const float MaxSlope = 0.45f;

    /// <summary>Height of the line of sight over a slope, in world units above the ground.</summary>
    private const float SightClearance = 0.8f;

    /// <summary>Height of the point of the hero that has to be visible, in world units above the ground.</summary>
    private const float ChestHeight = 1.1f;

    /// <summary>
    /// Minimum height of the camera above the ground, in world units. Lower down, it would be among the flowers.
    /// </summary>
    private const float MinCameraHeight = 1.4f;

    /// <summary>Number of points between the hero and the camera at which the height of the ground is checked.</summary>
    private const int GroundSamples = 5;

    /// <summary>Half the width of the area around the hero that should be visible in a fight, in world units.</summary>
    private const float HalfFightWidth = 4;

    /// <summary>Height of the lower row of points in that area, in world units.</summary>
    private const float LowRowHeight = 1.2f;

    /// <summary>Height of the upper row of points in that area, in world units.</summary>
    private const float HighRowHeight = 3.5f;

    /// <summary>Number of points in each row.</summary>
    private const int Columns = 5;

    public bool IsSiege { get; init; }

    /// <summary>Vector from the hero to the head of a guard on a wall or tower above him, if there is one.</summary>
    public Vector3? Guard { get; init; }

    /// <summary>Horizontal distance of the camera behind the hero.</summary>
    private float Behind => -Eye.Z;

    /// <param name="heading">Degrees from north, as in all methods below.</param>
    /// <returns>
    /// The camera's offset to the right in world units. The fight is in the middle of the screen, or a little beside it if
    /// the keep is visible on the other side.
    /// </returns>
    public float GetSideOffset(float heading)
    {
        var max = MaxHeroOffset * HalfWidthPerDistance * Behind;
        var keepInView = ToCameraSpace(Roof, heading);

        // The middle between the hero and his opponent, moved towards the keep if that is in front of the camera.
        var offset = ToCameraSpace(Opponent, heading).X / 2;
        var distanceToKeep = Behind + keepInView.Z;
        if (distanceToKeep > Behind / 2)
            offset += (keepInView.X - offset) * Behind / (Behind + distanceToKeep);

        return Math.Clamp(offset, -max, max);
    }

    /// <returns>Penalty for everything but objects that hide the fight. 0 is perfect.</returns>
    public float GetFlaws(float heading)
    {
        var towardsCamera = IsSiege ? MathF.Max(0, -ToCameraSpace(Vector3.Normalize(Opponent), heading).Z) : 0;
        return KeepOffsetPenalty * KeepOffset(heading) + HeadingPenalty * MathF.Abs(heading)
            + BehindTargetPenalty * towardsCamera;
    }

    /// <summary>Rates what hides the fight. PERF: this takes a hundred times as long as <see cref="GetFlaws"/>.</summary>
    /// <returns>Penalty for objects that hide the fight, and for a slope that forces the camera to look from above.</returns>
    public float GetCoverPenalty(float heading, GameLoop loop)
    {
        var turn = Rotations.Euler(0, heading, 0);
        var eye = Hero + Vector3.Transform(Eye with { X = GetSideOffset(heading) }, turn);

        // Two rows of points around the hero.
        Span<Vector3> points = stackalloc Vector3[2 * Columns];
        for (var i = 0; i < points.Length; i++)
        {
            var x = (2f * (i % Columns) / (Columns - 1) - 1) * HalfFightWidth;
            points[i] = Hero + Vector3.Transform(new Vector3(x, i < Columns ? LowRowHeight : HighRowHeight, 0), turn);
        }

        Span<bool> isHidden = stackalloc bool[points.Length];
        foreach (var renderer in loop.Module<Occluders>().All)
        {
            if (renderer.Exists())
                renderer.MarkHidden(isHidden, points, new ViewTarget(Hero, HalfFightWidth), eye);
        }

        var toCamera = Eye with { X = GetSideOffset(heading), Y = 0 };
        var slope = GetHeightOverGround(heading, toCamera, loop) / Behind;
        return HiddenPenalty * isHidden.Count(true) / points.Length + SteepnessPenalty * MathF.Max(0, slope - MaxSlope);
    }

    /// <param name="behind">Horizontal vector from the hero to the camera, for a heading of 0.</param>
    /// <returns>The height above the hero from which the camera sees him over the ground between them.</returns>
    public float GetHeightOverGround(float heading, Vector3 behind, GameLoop loop)
    {
        var ground = loop.Module<WalkableGround>();
        var offset = Vector3.Transform(behind, Rotations.Euler(0, heading, 0));
        var height = MathF.Max(0, ground.HeightAt(Hero + offset) + MinCameraHeight - Hero.Y);
        for (var step = 1; step <= GroundSamples; step++)
        {
            var fraction = (float)step / GroundSamples;
            var rise = ground.HeightAt(Hero + offset * fraction) + SightClearance - Hero.Y;

            // The line from the hero's chest over this point, extended to the camera.
            height = MathF.Max(height, ChestHeight + (rise - ChestHeight) / fraction);
        }

        return height;
    }

    /// <returns>
    /// The angle from the horizon up to the top of the keep or to a guard, in degrees. 0 if neither is visible.
    /// </returns>
    public float GetAngleToRoof(float heading)
    {
        var eye = Eye;
        var toKeep = KeepOffset(heading) < 1 ? GetAngle(Roof) : 0;
        var toGuard = HasGuard(heading) ? GetAngle(Guard!.Value) : 0;
        return MathF.Max(toKeep, toGuard);

        float GetAngle(Vector3 top)
        {
            var slope = (top.Y - eye.Y) / (ToCameraSpace(top, heading).Z - eye.Z);
            return float.RadiansToDegrees(MathF.Atan(slope));
        }
    }

    /// <returns>
    /// The factor for the camera's distance at which the keep and the guard are at most at this angle above the horizon.
    /// </returns>
    public float GetDistanceFactor(float heading, float degrees)
    {
        var slope = MathF.Tan(float.DegreesToRadians(degrees));
        var eye = Eye;

        // The front edge of the roof is closer to the camera than its centre.
        var forKeep = KeepOffset(heading) < 1 ? GetFactor(Roof, HalfKeepWidth / 3) : 0;
        var forGuard = HasGuard(heading) ? GetFactor(Guard!.Value, 0) : 0;
        return MathF.Max(forKeep, forGuard);

        float GetFactor(Vector3 top, float inFront) =>
            (top.Y - slope * (ToCameraSpace(top, heading).Z - inFront)) / (eye.Y - slope * eye.Z);
    }

    private float KeepOffset(float heading) => ScreenOffset(Roof, heading);

    private bool HasGuard(float heading) => Guard is { } guard && ScreenOffset(guard, heading) < 1;

    /// <returns>
    /// Distance from the middle of the screen, as a fraction of half its width. More than 1 for objects off-screen.
    /// </returns>
    private float ScreenOffset(Vector3 point, float heading)
    {
        var pointInView = ToCameraSpace(point, heading);
        var halfWidth = HalfWidthPerDistance * (Behind + pointInView.Z);
        return halfWidth > 0
            ? MathF.Min(MathF.Abs(pointInView.X - GetSideOffset(heading)) / halfWidth, MaxKeepOffset)
            : MaxKeepOffset;
    }

    private static Vector3 ToCameraSpace(Vector3 offset, float heading) =>
        Vector3.Transform(offset, Rotations.Euler(0, -heading, 0));
}
