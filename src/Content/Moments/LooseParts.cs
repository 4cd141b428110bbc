namespace Content.Moments;

/// <summary>
/// Calculates how the parts of a damaged building have moved. They lean, hang down or lie on the ground, but never
/// bend.
/// </summary>
/// <param name="building">The whole building.</param>
/// <param name="stage">Stage of the damage, from 1.</param>
/// <param name="isManned">
/// Whether units stand on the building, so that the floor and its supports have to stay in place.
/// </param>
internal sealed class LooseParts(Bounds building, int stage, bool isManned)
{
    /// <summary>Fraction of the parts that fall off in each stage.</summary>
    private const float FallenFraction = 0.16f;

    /// <summary>Fraction of the parts that hang down in each stage.</summary>
    private const float HangingFraction = 0.3f;

    /// <summary>Angle of the roof for each stage, in degrees.</summary>
    private const float RoofTilt = 4;

    /// <summary>Maximum angle of posts for each stage, in degrees.</summary>
    private const float PostTilt = 6;

    /// <summary>Maximum angle of boards that hang on their last nail for each stage, in degrees.</summary>
    private const float BoardTilt = 9;

    /// <summary>
    /// World units by which the loose end of a board drops in the first stage. In the second one it is four times as
    /// much.
    /// </summary>
    private const float BoardDrop = 0.15f;

    /// <summary>Minimum volume of a wall, as a fraction of the building's volume.</summary>
    private const float MinWallVolume = 0.14f;

    /// <summary>Maximum length of boards that fall off, in world units. Longer ones only hang down.</summary>
    private const float MaxFallenLength = 2.8f;

    /// <summary>Maximum gap between a part and what it is attached to, in world units.</summary>
    private const float MaxGap = 0.1f;

    private readonly Vector3 _foot = building.Center with { Y = building.Min.Y };

    /// <returns>The transformation of each part, by its number.</returns>
    public IReadOnlyDictionary<int, Matrix4x4> GetMoves(IReadOnlyDictionary<int, Bounds> parts)
    {
        var moves = new Dictionary<int, Matrix4x4>();
        var loose = new List<(Bounds Part, Matrix4x4 Move)>();

        // The lowest part of the roof. Null if there is no roof.
        var roof = parts.Values.Where(IsRoof).Cast<Bounds?>().MinBy(static part => part!.Value.Min.Y);
        foreach (var (number, part) in parts.OrderByDescending(static part => part.Value.Size.LengthSquared()))
        {
            if (roof is { } top && part.Center.Y > top.Min.Y)
            {
                moves[number] = Tilt(top);
            }
            else if (IsWall(part) || SpansBuilding(part))
            {
                moves[number] = Matrix4x4.Identity;
            }
            else
            {
                // Attached parts move with their holder, such as the emblem on a banner.
                var holder = loose.FindLastIndex(other => Holds(other.Part, part));
                moves[number] = holder < 0 ? MoveOf(part) : loose[holder].Move;
                loose.Add((part, moves[number]));
            }
        }

        return moves;
    }

    /// <summary>Whether the part stays in place and can have holes.</summary>
    public bool IsWall(Bounds part) => !IsRoof(part) && Volume(part) > MinWallVolume * Volume(building);

    private static float Volume(Bounds part) => part.Size.X * part.Size.Y * part.Size.Z;

    private static float Thickness(Bounds part) => MathF.Min(part.Size.X, MathF.Min(part.Size.Y, part.Size.Z));

    private static bool Holds(Bounds holder, Bounds part) => part.Size.Length() < 0.97f * holder.Size.Length()
        && Vector3.Clamp(part.Center, holder.Min - new Vector3(MaxGap), holder.Max + new Vector3(MaxGap)) == part.Center;

    /// <summary>Whether the part spans the building, such as a roof, a floor or a hoop.</summary>
    private bool SpansBuilding(Bounds part) => part.Size.X > building.Size.X / 2 && part.Size.Z > building.Size.Z / 2;

    private bool IsRoof(Bounds part) => !isManned && SpansBuilding(part) && HeightOf(part.Min) > 0.4f;

    /// <summary>Returns the height above the ground, as a fraction of the building's height.</summary>
    private float HeightOf(Vector3 position) => (position.Y - _foot.Y) / building.Size.Y;

    private Matrix4x4 MoveOf(Bounds part)
    {
        var isPost = HeightOf(part.Min) < 0.15f && part.Size.Y > MathF.Max(part.Size.X, part.Size.Z);
        var isFlag = HeightOf(part.Center) > 0.75f && Thickness(part) < 0.3f * part.Size.Length();
        if (isManned && (isPost || isFlag))
            return Matrix4x4.Identity;

        if (isPost)
        {
            var rotation = Rotations.Euler(SeededRandom.Offset(part.Center, 2) * new Vector3(1, 0, 1) * PostTilt * stage);
            return RotateAbout(FootOf(part), rotation);
        }

        var firmness = SeededRandom.Signed(FootOf(part), 1) / 2 + 0.5f;
        if (firmness < FallenFraction * stage && part.Size.Length() < MaxFallenLength)
            return LayDown(part);

        return firmness < (FallenFraction + HangingFraction) * stage ? HangDown(part) : Matrix4x4.Identity;
    }

    private static Vector3 FootOf(Bounds part) => part.Center with { Y = part.Min.Y };

    private Matrix4x4 Tilt(Bounds roof) => RotateAbout(FootOf(roof), Rotations.Euler(RoofTilt * stage, 0, -RoofTilt * stage),
        new Vector3(0, -0.05f * stage, 0));

    /// <summary>Lays the part flat on the ground in front of the wall.</summary>
    private Matrix4x4 LayDown(Bounds part)
    {
        var thickness = Thickness(part);

        // The small offset is for parts exactly in the middle.
        var direction = Vector3.Normalize((part.Center - _foot) with { Y = 0 } + new Vector3(0, 0, 0.01f));
        var distance = (building.Size / 2 * direction).Length() + 0.3f + 0.2f * SeededRandom.Signed(part.Center, 4);
        var position = _foot + direction * distance;
        return Matrix4x4.CreateTranslation(-part.Center)
            * Matrix4x4.CreateFromQuaternion(Rotations.Euler(FlatRotationOf(part, thickness)))
            * Matrix4x4.CreateFromQuaternion(Rotations.Euler(8, 180 * SeededRandom.Signed(part.Center, 5), 5))
            * Matrix4x4.CreateTranslation(position with { Y = thickness / 2 });
    }

    /// <summary>Returns the rotation in which the thinnest side of the part is vertical, in degrees.</summary>
    private static Vector3 FlatRotationOf(Bounds part, float thickness)
    {
        if (thickness == part.Size.Y)
            return default;

        return thickness == part.Size.Z ? new Vector3(90, 0, 0) : new Vector3(0, 0, 90);
    }

    /// <summary>Lets one end of the part hang down.</summary>
    private Matrix4x4 HangDown(Bounds part)
    {
        var (along, across) = part.Size.X > part.Size.Z ? (Vector3.UnitX, Vector3.UnitZ) : (Vector3.UnitZ, Vector3.UnitX);
        var length = Vector3.Dot(part.Size, along);
        var side = MathF.Sign(Vector3.Dot(part.Center - _foot, across));

        var looseEnd = along * MathF.CopySign(1, SeededRandom.Signed(part.Center, 6));
        var drop = Math.Clamp(part.Min.Y, 0, MathF.Min(length, BoardDrop * stage * stage));
        var angle = MathF.Min(BoardTilt * stage * MathF.PI / 180, MathF.Asin(drop / length));
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(looseEnd, -Vector3.UnitY), angle);
        return RotateAbout(part.Center - looseEnd * length / 2, rotation, across * side * 0.05f * stage);
    }

    private static Matrix4x4 RotateAbout(Vector3 position, Quaternion rotation, Vector3 offset = default) =>
        Matrix4x4.CreateTranslation(-position) * Matrix4x4.CreateFromQuaternion(rotation)
        * Matrix4x4.CreateTranslation(position + offset);
}
