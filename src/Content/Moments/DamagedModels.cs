using System.Runtime.CompilerServices;

namespace Content.Moments;

/// <summary>
/// Damaged versions of a building. The walls have holes, boards hang loose, and debris lies in front of it. Its parts
/// are only moved, never bent.
/// </summary>
public static class DamagedModels
{
    /// <summary>Number of damaged versions before the building collapses.</summary>
    public const int Stages = 2;

    /// <summary>Number of directions in which parts fly off when a building collapses.</summary>
    private const int Directions = 7;

    /// <summary>
    /// Maximum length of parts that fly off, in world units. Longer ones sink with the walls, or large spikes would fly
    /// around.
    /// </summary>
    private const float MaxFlyingLength = 1.3f;

    /// <summary>
    /// The damaged versions of each mesh. They are shared by all buildings with the same mesh. Several threads may ask for
    /// them at the same time, but they are computed once.
    /// </summary>
    private static readonly ConditionalWeakTable<Mesh, Lazy<Mesh>[]> DamagedMeshes = [];

    private static readonly ConditionalWeakTable<Mesh, Lazy<IReadOnlyList<MeshPiece>>> CollapsePieces = [];

    /// <param name="stage">From 0 (undamaged) to <see cref="Stages"/>.</param>
    /// <param name="isManned">Whether units stand on the building, so that their floor has to stay in place.</param>
    public static Mesh Of(Mesh building, int stage, bool isManned)
    {
        if (stage == 0)
            return building;

        var damagedMeshes = DamagedMeshes.GetValue(building, _ => [.. Enumerable.Range(1, Stages).Select(CreateLazily)]);
        return damagedMeshes[stage - 1].Value;

        Lazy<Mesh> CreateLazily(int number) => new(() => CreateDamagedModel(building, number, isManned));
    }

    /// <returns>
    /// The pieces into which a building collapses: first the part that sinks, with the origin of the building, then those that
    /// fly off.
    /// </returns>
    public static IReadOnlyList<MeshPiece> PiecesOf(Mesh building, bool isManned) =>
        CollapsePieces.GetValue(building, _ => new(() => TakeApart(building, isManned))).Value;

    private static IReadOnlyList<MeshPiece> TakeApart(Mesh building, bool isManned)
    {
        var parts = new LooseParts(building.Bounds, Stages, isManned);

        // The holes come before the bodies of the original building.
        var originalCount = MeshPieces.FindBodies(building).Distinct().Count();
        var pieces = MeshPieces.Split(Of(building, Stages, isManned), bodies =>
            [.. bodies.Select((body, number) => GroupOf(body, isHole: number < bodies.Count - originalCount))]);
        return [pieces[0].From(Vector3.Zero), .. pieces.Skip(1)];

        // Group 0 sinks, and the others fly off.
        int GroupOf(Bounds body, bool isHole)
        {
            var sinks = isHole || parts.IsWall(body) || body.Size.Length() > MaxFlyingLength
                || SeededRandom.Signed(body.Center, 1) > 0;
            return sinks ? 0 : 1 + DirectionOf(body.Center - building.Bounds.Center);
        }
    }

    private static int DirectionOf(Vector3 offset) =>
        (int)((MathF.Atan2(offset.X, offset.Z) / MathF.Tau + 0.5f) * Directions) % Directions;

    private static Mesh CreateDamagedModel(Mesh building, int stage, bool isManned)
    {
        var bodyNumbers = MeshPieces.FindBodies(building);
        var bounds = MeshPieces.BoundsOf(building, bodyNumbers);
        var parts = new LooseParts(building.Bounds, stage, isManned);
        var moves = parts.GetMoves(bounds);
        var movedVertices = building.Vertices.Select((vertex, number) => vertex with
        {
            Position = Vector3.Transform(vertex.Position, moves[bodyNumbers[number]]),
            Normal = Vector3.TransformNormal(vertex.Normal, moves[bodyNumbers[number]]),
        });
        var loosened = new Mesh(building.Name, [.. movedVertices], building.Indices)
        {
            SolidIndices = building.SolidIndices,
        };

        var walls = new Mesh("Walls", building.Vertices,
            [.. building.Indices.Where(index => parts.IsWall(bounds[bodyNumbers[index]]))]);
        var holes = new Breaches(loosened, walls).CreateHoles(stage).ToMesh("Holes", Finish.Bright);
        return MeshPieces.Join($"{building.Name}, battered {stage}", holes, loosened);
    }
}
