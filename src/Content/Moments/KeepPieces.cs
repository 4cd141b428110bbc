using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Drawing;
using Engine.Modelling;

namespace Content.Moments;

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

/// <summary>Takes any keep of the raiders apart by the places of its bodies. Its front is along Z.</summary>
public static class KeepPieces
{
    private static readonly ConditionalWeakTable<Mesh, IReadOnlyDictionary<KeepPart, MeshPiece>> Known = [];

    /// <summary>A part that the keep doesn't have is missing.</summary>
    public static IReadOnlyDictionary<KeepPart, MeshPiece> Of(Mesh keep) => Known.GetValue(keep, static keep =>
        MeshPieces.Split(keep, static body => (int)PartOf(body)).ToDictionary(static piece => (KeepPart)piece.Group));

    /// <returns>The keep with a hole in it, and what has closed it.</returns>
    public static (Mesh Open, MeshPiece? Gate) Unhinge(Mesh keep)
    {
        var pieces = MeshPieces.Split(keep, static body => PartOf(body) == KeepPart.Gate ? 1 : 0);
        return (pieces[0].From(Vector3.Zero).Mesh, pieces.ElementAtOrDefault(1));
    }

    private static KeepPart PartOf(Bounds body)
    {
        var (middle, size) = (body.Center, body.Size);
        // Piles and the boards on them, but no roof that spans the whole keep.
        if (body.Min.Y < -0.9f || (size.Z > 5 && body.Min.Y < 3))
            return KeepPart.Walls;
        var isHouse = body.Min.Y > 1 && size.X > 1.5f * size.Z;
        if (MathF.Abs(middle.X) > 2.6f && (size.X < 4 || isHouse))
            return CornerAt(middle.X < 0, middle.Z > 0);
        // Its jaw hangs low over a low gate.
        if (middle.Z > 3.3f && middle.Y < 4.2f && middle.Y > (MathF.Abs(middle.X) < 0.4f ? 1.6f : 2.1f))
            return KeepPart.Skull;
        // Bars, and the light behind them.
        if (middle.Z > 2 && middle.Y < 2 && MathF.Abs(middle.X) < 1.1f && size.X < 3 && size.Z < 0.15f
            && MathF.Max(size.X, size.Y) > 1)
            return KeepPart.Gate;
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
