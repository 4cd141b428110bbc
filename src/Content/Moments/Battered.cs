using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Modelling;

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

    private static readonly ConditionalWeakTable<Mesh, Mesh[]> Known = [];
    private static readonly ConditionalWeakTable<Mesh, IReadOnlyList<MeshPiece>> KnownPieces = [];

    /// <param name="stage">From 0, unhurt, to <see cref="Stages"/>.</param>
    /// <param name="isManned">Somebody stands on it: his floor stays where it is.</param>
    public static Mesh Of(Mesh building, int stage, bool isManned) => stage == 0 ? building
        : Known.GetValue(building, static _ => new Mesh[Stages])[stage - 1] ??= Make(building, stage, isManned);

    /// <returns>What it falls into: what sinks, its origin where the building's was, and then what flies off.</returns>
    public static IReadOnlyList<MeshPiece> PiecesOf(Mesh building, bool isManned) => KnownPieces.GetValue(building, _ =>
    {
        var parts = new LooseParts(building.Bounds, Stages, isManned);
        // Holes come after all that was there before.
        var old = MeshPieces.FindBodies(building).Distinct().Count();
        var pieces = MeshPieces.Split(Of(building, Stages, isManned), bodies => [.. bodies.Select((body, number) =>
            number >= old || parts.IsWall(body) || Chance.Signed(body.Center, 1) > 0
                ? 0 : 1 + DirectionOf(body.Center - building.Bounds.Center))]);
        return [pieces[0].From(Vector3.Zero), .. pieces.Skip(1)];
    });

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
        })], building.Indices);
        var walls = new Mesh("Walls", building.Vertices,
            [.. building.Indices.Where(index => parts.IsWall(bounds[body[index]]))]);
        var holes = new Breaches(loosened, walls).At(stage).ToMesh("Holes", Finish.Bright);
        var first = loosened.Vertices.Length;
        return new Mesh($"{building.Name}, battered {stage}", [.. loosened.Vertices, .. holes.Vertices],
            [.. holes.Indices.Select(index => (ushort)(first + index)), .. building.Indices])
        {
            SolidIndices = holes.Indices.Length + building.SolidIndices,
        };
    }
}
