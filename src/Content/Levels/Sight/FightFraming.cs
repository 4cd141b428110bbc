namespace Content.Levels;

/// <summary>Rates how well the hero, his opponent and the enemy keep would be visible from any direction.</summary>
/// <param name="Opponent">From the hero to his opponent; zero if he has none.</param>
/// <param name="Roof">From the hero to the top of the enemy keep.</param>
/// <param name="Wall">Half the width of the keep.</param>
/// <param name="Eye">From the hero to the camera for a heading of 0, with the hero in the middle of the screen.</param>
/// <param name="ToSide">Half the width of the visible area per unit of distance from the camera.</param>
internal readonly record struct FightFraming(Vector3 Hero, Vector3 Opponent, Vector3 Roof, float Wall, Vector3 Eye, float ToSide)
{
    /// <summary>Maximum distance of the hero from the middle of the screen, as a fraction of half its width.</summary>
    private const float MaxHeroOffset = 0.3f;

    /// <summary>
    /// Upper limit for the keep's distance from the middle, in the same unit. A keep that is farther outside wouldn't become
    /// visible by turning a little more, so it isn't worth turning for.
    /// </summary>
    private const float MaxKeepOffset = 2;

    /// <summary>
    /// Penalties: for a keep at the edge of the screen, for an attacked building between the camera and the hero, for a
    /// fight that is completely hidden, for a steep view, and for each degree of deviation from north.
    /// </summary>
    private const float KeepOffsetPenalty = 1.7f, BehindTargetPenalty = 2, HiddenPenalty = 1.5f,
        SteepnessPenalty = 1, HeadingPenalty = 0.009f;

    /// <summary>
    /// The camera's height above the hero divided by its horizontal distance. Above this, a view counts as steep.
    /// </summary>
    private const float MaxSlope = 0.45f;

    /// <summary>
    /// Heights above the ground in world units: of the line of sight over a slope, of the point of the hero that has to be
    /// visible, and of the camera, which would otherwise be among the flowers.
    /// </summary>
    private const float SightClearance = 0.8f, ChestHeight = 1.1f, MinCameraHeight = 1.4f;

    /// <summary>Number of points between the hero and the camera at which the height of the ground is checked.</summary>
    private const int GroundSamples = 5;

    /// <summary>
    /// The area around the hero that should be visible in a fight, in world units: half its width, and the heights of a
    /// lower and an upper row of points.
    /// </summary>
    private const float HalfFightWidth = 4, LowRowHeight = 1.2f, HighRowHeight = 3.5f;

    private const int Columns = 5;

    public bool IsSiege { get; init; }

    /// <summary>From the hero to the head of a guard on a wall or tower above him, if there is one.</summary>
    public Vector3? Guard { get; init; }

    private float Behind => -Eye.Z;

    /// <param name="heading">Degrees from north, as in all methods below.</param>
    /// <returns>
    /// The camera's offset to the right in world units. The fight is in the middle of the screen, or a little beside it if
    /// the keep is visible on the other side.
    /// </returns>
    public float Aside(float heading)
    {
        var max = MaxHeroOffset * ToSide * Behind;
        var keep = ToCameraSpace(Roof, heading);
        var fight = ToCameraSpace(Opponent, heading).X / 2;
        var toKeep = Behind + keep.Z;
        if (toKeep > Behind / 2)
            fight += (keep.X - fight) * Behind / (Behind + toKeep);
        return Math.Clamp(fight, -max, max);
    }

    /// <returns>Penalty for everything but objects that hide the fight. 0 is perfect.</returns>
    public float Flaws(float heading) => KeepOffsetPenalty * KeepOffset(heading) + HeadingPenalty * MathF.Abs(heading)
        + (IsSiege ? BehindTargetPenalty * MathF.Max(0, -ToCameraSpace(Vector3.Normalize(Opponent), heading).Z) : 0);

    /// <summary>PERF: takes a hundred times as long as <see cref="Flaws"/>.</summary>
    /// <returns>Penalty for objects that hide the fight, and for a slope that forces the camera to look from above.</returns>
    public float Cover(float heading, GameLoop loop)
    {
        var turn = Rotations.Euler(0, heading, 0);
        var eye = Hero + Vector3.Transform(Eye with { X = Aside(heading) }, turn);
        Span<Vector3> points = stackalloc Vector3[2 * Columns];
        for (var i = 0; i < points.Length; i++)
        {
            var aside = (2f * (i % Columns) / (Columns - 1) - 1) * HalfFightWidth;
            points[i] = Hero + Vector3.Transform(new Vector3(aside, i < Columns ? LowRowHeight : HighRowHeight, 0), turn);
        }

        Span<bool> isHidden = stackalloc bool[points.Length];
        foreach (var renderer in loop.Module<Occluders>().All)
        {
            if (renderer.Exists())
                renderer.MarkHidden(isHidden, points, new SeenPlace(Hero, HalfFightWidth), eye);
        }

        var slope = OverGround(heading, Eye with { X = Aside(heading), Y = 0 }, loop) / Behind;
        return HiddenPenalty * isHidden.Count(true) / points.Length + SteepnessPenalty * MathF.Max(0, slope - MaxSlope);
    }

    /// <param name="behind">Horizontal vector from the hero to the camera, for a heading of 0.</param>
    /// <returns>The height above the hero from which the camera sees him over the ground between them.</returns>
    public float OverGround(float heading, Vector3 behind, GameLoop loop)
    {
        var ground = loop.Module<WalkableGround>();
        var offset = Vector3.Transform(behind, Rotations.Euler(0, heading, 0));
        var above = MathF.Max(0, ground.HeightAt(Hero + offset) + MinCameraHeight - Hero.Y);
        for (var step = 1; step <= GroundSamples; step++)
        {
            var fraction = (float)step / GroundSamples;
            var rise = ground.HeightAt(Hero + offset * fraction) + SightClearance - Hero.Y;
            above = MathF.Max(above, ChestHeight + (rise - ChestHeight) / fraction);
        }

        return above;
    }

    /// <returns>
    /// The angle from the horizon up to the top of the keep or to a guard, in degrees. 0 if neither is visible.
    /// </returns>
    public float ToRoof(float heading)
    {
        var eye = Eye;
        return MathF.Max(KeepOffset(heading) < 1 ? Up(Roof) : 0, HasGuard(heading) ? Up(Guard!.Value) : 0);

        float Up(Vector3 top) => float.RadiansToDegrees(MathF.Atan((top.Y - eye.Y) / (ToCameraSpace(top, heading).Z - eye.Z)));
    }

    /// <returns>
    /// The factor for the camera's distance at which the keep and the guard are at most at this angle above the horizon.
    /// </returns>
    public float ForRoof(float heading, float degrees)
    {
        var slope = MathF.Tan(float.DegreesToRadians(degrees));
        var eye = Eye;
        return MathF.Max(KeepOffset(heading) < 1 ? For(Roof, Wall / 3) : 0, HasGuard(heading) ? For(Guard!.Value, 0) : 0);

        float For(Vector3 top, float before) =>
            (top.Y - slope * (ToCameraSpace(top, heading).Z - before)) / (eye.Y - slope * eye.Z);
    }

    private float KeepOffset(float heading) => ScreenOffset(Roof, heading);

    private bool HasGuard(float heading) => Guard is { } guard && ScreenOffset(guard, heading) < 1;

    /// <returns>
    /// Distance from the middle of the screen, as a fraction of half its width. More than 1 for objects off-screen.
    /// </returns>
    private float ScreenOffset(Vector3 point, float heading)
    {
        var seen = ToCameraSpace(point, heading);
        var toSide = ToSide * (Behind + seen.Z);
        return toSide > 0 ? MathF.Min(MathF.Abs(seen.X - Aside(heading)) / toSide, MaxKeepOffset) : MaxKeepOffset;
    }

    private static Vector3 ToCameraSpace(Vector3 offset, float heading) =>
        Vector3.Transform(offset, Rotations.Euler(0, -heading, 0));
}
