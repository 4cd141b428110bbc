using System.Runtime.CompilerServices;

namespace Content.Moments;

/// <summary>
/// A building that is being beaten down: its walls have holes, boards hang askew, and what was loose lies before it. All of
/// it stays as stiff as it was.
/// </summary>
public static class Battered
{
    /// <summary>How often it gets worse before it falls.</summary>
    public const int Stages = 2;

    /// <summary>Into so many directions its parts fly when it falls.</summary>
    private const int Directions = 7;

    /// <summary>Units: what is longer sinks with the walls, or spikes would fly about.</summary>
    private const float LongestFlying = 1.3f;

    /// <summary>Many buildings share a mesh, and ask for it at once from several threads: it is worked out only once.</summary>
    private static readonly ConditionalWeakTable<Mesh, Lazy<Mesh>[]> Known = [];

    private static readonly ConditionalWeakTable<Mesh, Lazy<IReadOnlyList<MeshPiece>>> KnownPieces = [];

    /// <param name="stage">From 0, unhurt, to <see cref="Stages"/>.</param>
    /// <param name="isManned">Somebody stands on it: his floor stays where it is.</param>
    public static Mesh Of(Mesh building, int stage, bool isManned) => stage == 0 ? building
        : Known.GetValue(building, _ => [.. Enumerable.Range(1, Stages)
            .Select(number => new Lazy<Mesh>(() => Make(building, number, isManned)))])[stage - 1].Value;

    /// <returns>What it falls into: what sinks, its origin where the building's was, and then what flies off.</returns>
    public static IReadOnlyList<MeshPiece> PiecesOf(Mesh building, bool isManned) =>
        KnownPieces.GetValue(building, _ => new(() => TakeApart(building, isManned))).Value;

    private static IReadOnlyList<MeshPiece> TakeApart(Mesh building, bool isManned)
    {
        var parts = new LooseParts(building.Bounds, Stages, isManned);
        // Holes come before all that was there.
        var old = MeshPieces.FindBodies(building).Distinct().Count();
        var pieces = MeshPieces.Split(Of(building, Stages, isManned), bodies => [.. bodies.Select((body, number) =>
            number < bodies.Count - old || parts.IsWall(body) || body.Size.Length() > LongestFlying
                || Chance.Signed(body.Center, 1) > 0
                ? 0 : 1 + DirectionOf(body.Center - building.Bounds.Center))]);
        return [pieces[0].From(Vector3.Zero), .. pieces.Skip(1)];
    }

    private static int DirectionOf(Vector3 way) =>
        (int)((MathF.Atan2(way.X, way.Z) / MathF.Tau + 0.5f) * Directions) % Directions;

    private static Mesh Make(Mesh building, int stage, bool isManned)
    {
        var body = MeshPieces.FindBodies(building);
        var bounds = MeshPieces.BoundsOf(building, body);
        var parts = new LooseParts(building.Bounds, stage, isManned);
        var moves = parts.Move(bounds);
        var loosened = new Mesh(building.Name, [.. building.Vertices.Select((vertex, number) => vertex with
        {
            Position = Vector3.Transform(vertex.Position, moves[body[number]]),
            Normal = Vector3.TransformNormal(vertex.Normal, moves[body[number]]),
        })], building.Indices)
        {
            SolidIndices = building.SolidIndices,
        };
        var walls = new Mesh("Walls", building.Vertices,
            [.. building.Indices.Where(index => parts.IsWall(bounds[body[index]]))]);
        var holes = new Breaches(loosened, walls).At(stage).ToMesh("Holes", Finish.Bright);
        return MeshPieces.Join($"{building.Name}, battered {stage}", holes, loosened);
    }
}
