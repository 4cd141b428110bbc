using System.Runtime.CompilerServices;
using Content.Models;

namespace Content.Moments;

/// <summary>The parts of a castle. Left and right are as seen from inside, facing the gate.</summary>
public enum KeepPart
{
    Walls,
    Gate,
    Skull,
    Roof,
    FrontLeft,
    FrontRight,
    BackLeft,
    BackRight,
}

/// <summary>
/// Takes any castle of the raiders apart, and finds its towers by their position. Its front faces Z.
/// </summary>
public static class KeepPieces
{
    private static readonly ConditionalWeakTable<Mesh, IReadOnlyDictionary<KeepPart, MeshPiece>> Cache = [];

    /// <summary>Returns the pieces of a castle. Parts that it doesn't have are missing from the result.</summary>
    public static IReadOnlyDictionary<KeepPart, MeshPiece> Of(Mesh keep) => Cache.GetValue(keep, static keep =>
    {
        var (open, gate) = SeparateGate(keep);
        var (walls, skull) = MeshPieces.Take(open, ModelPieces.Skull);
        var parts = MeshPieces.Split(walls, static body => (int)PartOf(body))
            .ToDictionary(static piece => (KeepPart)piece.Group);
        if (gate is not null)
            parts[KeepPart.Gate] = gate;
        if (skull is not null)
            parts[KeepPart.Skull] = skull;
        return parts;
    });

    /// <returns>The castle without its gate, and the gate.</returns>
    public static (Mesh Open, MeshPiece? Gate) SeparateGate(Mesh keep) => MeshPieces.Take(keep, ModelPieces.Gate);

    private static KeepPart PartOf(Bounds body)
    {
        var middle = body.Center;
        var size = body.Size;

        // These are posts in the ground and the boards on them, but not a roof that spans the whole castle.
        if (body.Min.Y < -0.9f || (size.Z > 5 && body.Min.Y < 3))
            return KeepPart.Walls;

        var isHouse = body.Min.Y > 1 && size.X > 1.5f * size.Z;
        if (MathF.Abs(middle.X) > 2.6f && (size.X < 4 || isHouse))
            return CornerAt(middle.X < 0, middle.Z > 0);

        return middle.Y > 3.55f ? KeepPart.Roof : KeepPart.Walls;
    }

    private static KeepPart CornerAt(bool isLeft, bool isFront) => (isLeft, isFront) switch
    {
        (true, true) => KeepPart.FrontLeft,
        (false, true) => KeepPart.FrontRight,
        (true, false) => KeepPart.BackLeft,
        _ => KeepPart.BackRight,
    };
}
