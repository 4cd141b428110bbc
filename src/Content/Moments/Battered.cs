using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Scenes;

namespace Content.Moments;

/// <summary>A building that is being beaten down: it caves in where it is struck, and its parts hang askew.</summary>
public static class Battered
{
    /// <summary>How often it gets worse before it falls.</summary>
    public const int Stages = 2;

    /// <summary>Of its parts, with each stage more.</summary>
    private const float Askew = 0.45f;

    /// <summary>Degrees.</summary>
    private const float Tilt = 7;

    /// <summary>How deep the breach is in its middle, and how wide: of its height, and of half its breadth.</summary>
    private const float Depth = 0.17f, Width = 0.75f;

    private static readonly ConditionalWeakTable<Mesh, Mesh[]> Known = [];

    /// <param name="stage">From 0, unhurt, to <see cref="Stages"/>.</param>
    /// <param name="isManned">Somebody stands on it: his floor stays where it is.</param>
    public static Mesh Of(Mesh building, int stage, bool isManned) => stage == 0 ? building
        : Known.GetValue(building, static _ => new Mesh[Stages])[stage - 1] ??= Make(building, stage, isManned);

    private static Mesh Make(Mesh building, int stage, bool isManned)
    {
        var body = MeshPieces.FindBodies(building);
        var moves = MeshPieces.BoundsOf(building, body)
            .ToDictionary(static part => part.Key, part => Lean(part.Value, stage));
        var (middle, half) = (building.Bounds.Center.X, building.Bounds.Size.X / 2 * Width);
        var vertices = new Vertex[building.Vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            var (vertex, move) = (building.Vertices[i], moves[body[i]]);
            var place = Vector3.Transform(vertex.Position, move);
            var breach = isManned ? 0 : Depth * stage * MathF.Max(0, 1 - MathF.Abs(place.X - middle) / half);
            vertices[i] = vertex with
            {
                Position = place with { Y = place.Y * (1 - breach) },
                Normal = Vector3.TransformNormal(vertex.Normal, move),
            };
        }

        return new Mesh($"{building.Name}, battered {stage}", vertices, building.Indices)
        {
            SolidIndices = building.SolidIndices,
        };
    }

    private static Matrix4x4 Lean(Bounds part, int stage)
    {
        var foot = part.Center with { Y = part.Min.Y };
        if (Chance.Signed(foot, 1) > 2 * Askew * stage - 1)
            return Matrix4x4.Identity;
        var turn = Chance.Offset(foot, 2) * Tilt * stage;
        return Matrix4x4.CreateTranslation(-foot)
            * Matrix4x4.CreateFromQuaternion(Rotations.Euler(turn.X, turn.Y, turn.Z)) * Matrix4x4.CreateTranslation(foot);
    }
}
