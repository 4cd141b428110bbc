namespace Content.Moments;

/// <summary>
/// Where the parts of a building get to while it is beaten down: they lean, hang and fall, but none of them bends.
/// </summary>
/// <param name="building">All of it.</param>
/// <param name="stage">How badly it is hurt.</param>
/// <param name="isManned">Somebody stands on it: his floor and what bears it stay where they are.</param>
internal sealed class LooseParts(Bounds building, int stage, bool isManned)
{
    /// <summary>Of the parts, with each stage more.</summary>
    private const float Fallen = 0.16f, Hanging = 0.3f;

    /// <summary>Degrees for each stage: of a roof, of what stands on the ground, and of a board on its last nail.</summary>
    private const float RoofTilt = 4, Lean = 6, Sag = 9;

    /// <summary>Units by which the loose end of a board comes down at first; later it is four times as much.</summary>
    private const float Drop = 0.15f;

    /// <summary>Of the room that the building takes: whatever takes as much is a wall.</summary>
    private const float Wall = 0.14f;

    /// <summary>Units: longer boards only hang.</summary>
    private const float LongestFallen = 2.8f;

    /// <summary>Units between things that touch.</summary>
    private const float Slack = 0.1f;

    private readonly Vector3 _foot = building.Center with { Y = building.Min.Y };

    /// <returns>By the number of the part.</returns>
    public IReadOnlyDictionary<int, Matrix4x4> Move(IReadOnlyDictionary<int, Bounds> parts)
    {
        var moves = new Dictionary<int, Matrix4x4>();
        var loose = new List<(Bounds Part, Matrix4x4 Move)>();
        var roof = parts.Values.Where(IsRoof).Cast<Bounds?>().MinBy(static part => part!.Value.Min.Y);
        foreach (var (number, part) in parts.OrderByDescending(static part => part.Value.Size.LengthSquared()))
        {
            if (roof is { } top && part.Center.Y > top.Min.Y)
            {
                moves[number] = Tilt(top);
            }
            else if (IsWall(part) || IsBroad(part))
            {
                moves[number] = Matrix4x4.Identity;
            }
            else
            {
                // The emblem of a banner goes with it.
                var holder = loose.FindLastIndex(other => Holds(other.Part, part));
                moves[number] = holder < 0 ? MoveOf(part) : loose[holder].Move;
                loose.Add((part, moves[number]));
            }
        }

        return moves;
    }

    /// <summary>It stands firm, and may have holes.</summary>
    public bool IsWall(Bounds part) => !IsRoof(part) && Room(part) > Wall * Room(building);

    private static float Room(Bounds part) => part.Size.X * part.Size.Y * part.Size.Z;

    private static float Thickness(Bounds part) => MathF.Min(part.Size.X, MathF.Min(part.Size.Y, part.Size.Z));

    private static bool Holds(Bounds holder, Bounds part) => part.Size.Length() < 0.97f * holder.Size.Length()
        && Vector3.Clamp(part.Center, holder.Min - new Vector3(Slack), holder.Max + new Vector3(Slack)) == part.Center;

    /// <summary>Also a floor, or a hoop.</summary>
    private bool IsBroad(Bounds part) => part.Size.X > building.Size.X / 2 && part.Size.Z > building.Size.Z / 2;

    private bool IsRoof(Bounds part) => !isManned && IsBroad(part) && HeightOf(part.Min) > 0.4f;

    /// <summary>As a part of the whole.</summary>
    private float HeightOf(Vector3 place) => (place.Y - _foot.Y) / building.Size.Y;

    private Matrix4x4 MoveOf(Bounds part)
    {
        var isPost = HeightOf(part.Min) < 0.15f && part.Size.Y > MathF.Max(part.Size.X, part.Size.Z);
        var isFlag = HeightOf(part.Center) > 0.75f && Thickness(part) < 0.3f * part.Size.Length();
        if (isManned && (isPost || isFlag))
            return Matrix4x4.Identity;
        if (isPost)
            return About(FootOf(part), Rotations.Euler(Chance.Offset(part.Center, 2) * new Vector3(1, 0, 1) * Lean * stage));
        var firmness = Chance.Signed(FootOf(part), 1) / 2 + 0.5f;
        return firmness < Fallen * stage && part.Size.Length() < LongestFallen ? Fall(part)
            : firmness < (Fallen + Hanging) * stage ? Hang(part)
            : Matrix4x4.Identity;
    }

    private static Vector3 FootOf(Bounds part) => part.Center with { Y = part.Min.Y };

    private Matrix4x4 Tilt(Bounds roof) => About(FootOf(roof), Rotations.Euler(RoofTilt * stage, 0, -RoofTilt * stage),
        new Vector3(0, -0.05f * stage, 0));

    /// <summary>It lies flat before the wall.</summary>
    private Matrix4x4 Fall(Bounds part)
    {
        var thickness = Thickness(part);
        var flat = thickness == part.Size.Y ? default
            : thickness == part.Size.Z ? new Vector3(90, 0, 0) : new Vector3(0, 0, 90);
        var way = Vector3.Normalize((part.Center - _foot) with { Y = 0 } + new Vector3(0, 0, 0.01f));
        var place = _foot + way * ((building.Size / 2 * way).Length() + 0.3f + 0.2f * Chance.Signed(part.Center, 4));
        return Matrix4x4.CreateTranslation(-part.Center) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(flat))
            * Matrix4x4.CreateFromQuaternion(Rotations.Euler(8, 180 * Chance.Signed(part.Center, 5), 5))
            * Matrix4x4.CreateTranslation(place with { Y = thickness / 2 });
    }

    /// <summary>One end has come loose.</summary>
    private Matrix4x4 Hang(Bounds part)
    {
        var (along, across) = part.Size.X > part.Size.Z ? (Vector3.UnitX, Vector3.UnitZ) : (Vector3.UnitZ, Vector3.UnitX);
        var (length, side) = (Vector3.Dot(part.Size, along), MathF.Sign(Vector3.Dot(part.Center - _foot, across)));
        var free = along * MathF.CopySign(1, Chance.Signed(part.Center, 6));
        var drop = Math.Clamp(part.Min.Y, 0, MathF.Min(length, Drop * stage * stage));
        return About(part.Center - free * length / 2, Quaternion.CreateFromAxisAngle(Vector3.Cross(free, -Vector3.UnitY),
            MathF.Min(Sag * stage * MathF.PI / 180, MathF.Asin(drop / length))), across * side * 0.05f * stage);
    }

    private static Matrix4x4 About(Vector3 place, Quaternion turn, Vector3 push = default) => Matrix4x4.CreateTranslation(-place)
        * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place + push);
}
