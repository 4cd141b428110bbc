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

    private static readonly ConditionalWeakTable<Mesh, Mesh[]> Known = [];

    /// <param name="stage">From 0, unhurt, to <see cref="Stages"/>.</param>
    /// <param name="isManned">Somebody stands on it: his floor stays where it is.</param>
    public static Mesh Of(Mesh building, int stage, bool isManned) => stage == 0 ? building
        : Known.GetValue(building, static _ => new Mesh[Stages])[stage - 1] ??= Make(building, stage, isManned);

    /// <summary>All that <see cref="Of"/> will be asked for.</summary>
    public static void Prepare(Mesh building, bool isManned)
    {
        for (var stage = 1; stage <= Stages; stage++)
            _ = Of(building, stage, isManned);
    }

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
