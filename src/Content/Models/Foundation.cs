using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// What is left of a building that makes room for the view: the bare floor within its walls, and its yard, up to the belt.
/// One sees that it still stands there, and where nobody can pass.
/// </summary>
public static class Foundation
{
    /// <summary>Units: what is higher hides somebody.</summary>
    private const float Belt = 0.9f;

    /// <summary>Units: narrower are posts and trunks. What begins above the highest floor would hang in the air.</summary>
    private const float NarrowestRoom = 1.4f, HighestFloor = 0.7f;

    /// <summary>Units by which things stick out that hang on a wall.</summary>
    private const float OnWall = 0.3f;

    private const float Height = 0.24f, Rim = 0.22f, Board = 0.32f;

    public static Mesh Of(Mesh building)
    {
        List<Bounds> rooms = [];
        var yard = MeshPieces.Split(building, bodies =>
        {
            rooms = [.. bodies.Where(IsRoom)];
            return [.. bodies.Select(body => body.Min.Y > HighestFloor || rooms.Exists(room => Holds(room, body)) ? -1 : 0)];
        });
        var floors = new Shape();
        foreach (var room in rooms)
            floors.Add(Floor(room.Size.X, room.Size.Z).At(room.Center with { Y = 0 }));
        return MeshPieces.Join($"{building.Name}, floor", [.. yard.Select(Shorten), floors.ToMesh("Floors")]);
    }

    private static Mesh Shorten(MeshPiece yard)
    {
        var whole = yard.From(default).Mesh;
        return new Mesh(whole.Name, Array.ConvertAll(whole.Vertices, static vertex => vertex with
        {
            Position = vertex.Position with { Y = MathF.Min(vertex.Position.Y, Belt) },
        }), whole.Indices);
    }

    private static bool IsRoom(Bounds body) =>
        body.Max.Y > Belt && body.Min.Y < HighestFloor && MathF.Min(body.Size.X, body.Size.Z) > NarrowestRoom;

    private static bool Holds(Bounds room, Bounds body)
    {
        var aside = Vector3.Abs(body.Center - room.Center) - room.Size / 2;
        return aside.X < OnWall && aside.Z < OnWall;
    }

    /// <summary>Boards within a low rim of stone.</summary>
    private static Shape Floor(float wide, float deep)
    {
        var rows = Math.Max(1, (int)((deep - 2 * Rim) / Board));
        var board = (deep - 2 * Rim) / rows;
        return
        [
            Box(wide, Height, deep, 0.05f).Paint(Palette.Stone.Shade(0.9f)).Mottle(0.05f),
            Box(wide - 2 * Rim, 0.08f, board - 0.03f, 0.02f).At(0, Height - 0.03f, (board - deep) / 2 + Rim)
                .Repeat(rows, 0, 0, board).Paint(Palette.Wood).Mottle(0.08f),
        ];
    }
}
