namespace Content.Levels;

/// <summary>How the hero, whom he strikes and the keep behind them would stand in the picture, seen from any side.</summary>
/// <param name="Hero">Where he is.</param>
/// <param name="Rival">From him to whom he strikes; zero if there is nobody.</param>
/// <param name="Roof">From him to the top of their keep.</param>
/// <param name="Wall">From the middle of the keep to its side.</param>
/// <param name="Eye">From him to a camera that heads north and has him in the middle of its picture.</param>
/// <param name="ToSide">From the middle of the picture to its side, for each unit before the camera.</param>
internal readonly record struct FightFrame(Vector3 Hero, Vector3 Rival, Vector3 Roof, float Wall, Vector3 Eye, float ToSide)
{
    /// <summary>Of the way to the picture's side: farther from the middle the hero never stands.</summary>
    private const float MostAside = 0.3f;

    /// <summary>The same for a keep of which nothing is seen: there is no use in a turn that shows as little.</summary>
    private const float Lost = 2;

    /// <summary>
    /// What it costs a picture to have the keep at its side, what he beats down right before him, nothing but other things
    /// before the fight, to be taken from above, and a degree farther from the south.
    /// </summary>
    private const float Apart = 1.7f, BehindHut = 2, Covered = 1.5f, Steep = 1, Turned = 0.009f;

    /// <summary>Units that the eye may be higher than the hero, for each unit between them.</summary>
    private const float Flat = 0.45f;

    /// <summary>Units above the ground: all that is seen of him, and the eye, to which flowers would be trees.</summary>
    private const float Knees = 0.8f, Chest = 1.1f, OverFlowers = 1.4f;

    /// <summary>Between him and the eye the ground is looked at so often.</summary>
    private const int StepsBehind = 5;

    /// <summary>Units from the hero, to the side and above the ground, between which a fight is to be seen.</summary>
    private const float Width = 4, Low = 1.2f, High = 3.5f;

    /// <summary>Points in each of two rows.</summary>
    private const int Columns = 5;

    /// <summary>He strikes a building.</summary>
    public bool IsSiege { get; init; }

    /// <summary>From him to the head of who guards a wall or a tower over him, if anybody does.</summary>
    public Vector3? Guard { get; init; }

    private float Behind => -Eye.Z;

    /// <param name="heading">Degrees from the north, as in all that follows.</param>
    /// <returns>
    /// Units to the camera's right, from where the fight is in the middle of the picture, or a little beside it to show the
    /// keep on its other side.
    /// </returns>
    public float Aside(float heading)
    {
        var (most, keep, fight) = (MostAside * ToSide * Behind, Ahead(Roof, heading), Ahead(Rival, heading).X / 2);
        var toKeep = Behind + keep.Z;
        if (toKeep > Behind / 2)
            fight += (keep.X - fight) * Behind / (Behind + toKeep);
        return Math.Clamp(fight, -most, most);
    }

    /// <returns>What spoils the picture, whatever may stand before him; 0 if nothing does.</returns>
    public float Flaws(float heading) => Apart * KeepAside(heading) + Turned * MathF.Abs(heading)
        + (IsSiege ? BehindHut * MathF.Max(0, -Ahead(Vector3.Normalize(Rival), heading).Z) : 0);

    /// <summary>PERF: a hundred times as dear as the other flaws.</summary>
    /// <returns>How much the picture is spoilt by what stands before him, or by a slope that one has to look over.</returns>
    public float Cover(float heading, GameLoop loop)
    {
        var turn = Rotations.Euler(0, heading, 0);
        var eye = Hero + Vector3.Transform(Eye with { X = Aside(heading) }, turn);
        Span<Vector3> points = stackalloc Vector3[2 * Columns];
        for (var i = 0; i < points.Length; i++)
        {
            var aside = (2f * (i % Columns) / (Columns - 1) - 1) * Width;
            points[i] = Hero + Vector3.Transform(new Vector3(aside, i < Columns ? Low : High, 0), turn);
        }

        Span<bool> isHidden = stackalloc bool[points.Length];
        foreach (var thing in loop.Module<ThingsInTheWay>().All)
        {
            if (thing.Exists())
                thing.MarkHidden(isHidden, points, new SeenPlace(Hero, Width), eye);
        }

        var slope = OverGround(heading, Eye with { X = Aside(heading), Y = 0 }, loop) / Behind;
        return Covered * isHidden.Count(true) / points.Length + Steep * MathF.Max(0, slope - Flat);
    }

    /// <param name="behind">From him to below the eye, while that heads north.</param>
    /// <returns>Units above him from where the eye sees him past the ground.</returns>
    public float OverGround(float heading, Vector3 behind, GameLoop loop)
    {
        var (ground, way) = (loop.Module<WalkableGround>(), Vector3.Transform(behind, Rotations.Euler(0, heading, 0)));
        var above = MathF.Max(0, ground.HeightAt(Hero + way) + OverFlowers - Hero.Y);
        for (var step = 1; step <= StepsBehind; step++)
        {
            var share = (float)step / StepsBehind;
            var rise = ground.HeightAt(Hero + way * share) + Knees - Hero.Y;
            above = MathF.Max(above, Chest + (rise - Chest) / share);
        }

        return above;
    }

    /// <returns>Degrees from the horizon up to the roof of the keep, or to a guard; none if neither is in the picture.</returns>
    public float ToRoof(float heading)
    {
        var eye = Eye;
        return MathF.Max(KeepAside(heading) < 1 ? Up(Roof) : 0, HasGuard(heading) ? Up(Guard!.Value) : 0);

        float Up(Vector3 top) => float.RadiansToDegrees(MathF.Atan((top.Y - eye.Y) / (Ahead(top, heading).Z - eye.Z)));
    }

    /// <returns>Times the way to the camera, from where both would be at most so many degrees above the horizon.</returns>
    public float ForRoof(float heading, float degrees)
    {
        var (slope, eye) = (MathF.Tan(float.DegreesToRadians(degrees)), Eye);
        return MathF.Max(KeepAside(heading) < 1 ? For(Roof, Wall / 3) : 0, HasGuard(heading) ? For(Guard!.Value, 0) : 0);

        float For(Vector3 top, float before) => (top.Y - slope * (Ahead(top, heading).Z - before)) / (eye.Y - slope * eye.Z);
    }

    private float KeepAside(float heading) => FromMiddle(Roof, heading);

    private bool HasGuard(float heading) => Guard is { } guard && FromMiddle(guard, heading) < 1;

    /// <returns>Of the way from the middle of the picture to its side; more than 1 for what isn't in it.</returns>
    private float FromMiddle(Vector3 thing, float heading)
    {
        var seen = Ahead(thing, heading);
        var toSide = ToSide * (Behind + seen.Z);
        return toSide > 0 ? MathF.Min(MathF.Abs(seen.X - Aside(heading)) / toSide, Lost) : Lost;
    }

    private static Vector3 Ahead(Vector3 way, float heading) => Vector3.Transform(way, Rotations.Euler(0, -heading, 0));
}
