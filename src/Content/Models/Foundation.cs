using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Content.Models.Raiders.Tints;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// What is left of a building that makes room for the view: a terrace in place of its rooms, and what is low in its yard. One
/// sees where nobody can pass.
/// </summary>
public static class Foundation
{
    /// <summary>Units: what is higher hides somebody.</summary>
    private const float Belt = 1;

    /// <summary>Units: what begins higher stands on something, if there is no crack between the two.</summary>
    private const float OnGround = 0.3f, Crack = 0.05f;

    /// <summary>Units: narrower are posts and trunks. What is wide and higher than any floor has one within.</summary>
    private const float NarrowestRoom = 1.4f, HighestFloor = 0.7f;

    /// <summary>Units by which things stick out that hang on a wall.</summary>
    private const float OnWall = 0.3f;

    private const float Height = 0.24f, Rim = 0.22f, Board = 0.32f;

    public static Mesh Of(Mesh building)
    {
        List<Bounds> rooms = [], high = [];
        var low = MeshPieces.Split(building, bodies =>
        {
            rooms = [.. bodies.Where(IsRoom)];
            var yard = bodies.Where(body => !rooms.Exists(room => Holds(room, body))).ToList();
            high = yard.FindAll(static body => body.Min.Y < OnGround && body.Max.Y >= Belt);
            var stays = FindLow(yard);
            return [.. bodies.Select(body => stays.Contains(body) ? 0 : -1)];
        });
        return MeshPieces.Join($"{building.Name}, floor", [.. low.Select(static piece => piece.From(default).Mesh),
            In(rooms, Floor).ToMesh("Floors"), In(high, Footing).ToMesh("Footings")]);
    }

    /// <summary>What is low stays as it is, with all that stands on it. A barrel that is cut off would look like a fault.</summary>
    private static List<Bounds> FindLow(List<Bounds> yard)
    {
        var stays = new List<Bounds>();
        foreach (var body in yard.Where(static body => body.Max.Y < Belt).OrderBy(static body => body.Min.Y))
        {
            if (body.Min.Y < OnGround || stays.Exists(below => Carries(below, body)))
                stays.Add(body);
        }

        return stays;
    }

    private static bool Carries(Bounds below, Bounds body) => body.Min.Y < below.Max.Y + Crack
        && body.Min.X < below.Max.X && body.Max.X > below.Min.X && body.Min.Z < below.Max.Z && body.Max.Z > below.Min.Z;

    /// <summary>Raiders have theirs within low walls: it is whole, and still to be taken.</summary>
    public static Mesh OfCamp(Mesh building)
    {
        var bodies = MeshPieces.BoundsOf(building, MeshPieces.FindBodies(building)).Values
            .Where(static body => body.Min.Y < HighestFloor).ToList();
        var rooms = bodies.FindAll(IsRoom);
        // A tower on legs has its floor between them.
        if (rooms.Count == 0)
        {
            rooms.Add(bodies.Aggregate(static (one, other) =>
                new(Vector3.Min(one.Min, other.Min), Vector3.Max(one.Max, other.Max))));
        }

        return In(rooms, CampFloor).ToMesh($"{building.Name}, floor");
    }

    private static Shape In(List<Bounds> rooms, Func<float, float, Shape> floor) =>
        [.. rooms.Select(room => floor(room.Size.X, room.Size.Z).At(room.Center with { Y = 0 }))];

    private static bool IsRoom(Bounds body) =>
        body.Max.Y > HighestFloor && body.Min.Y < HighestFloor && MathF.Min(body.Size.X, body.Size.Z) > NarrowestRoom;

    /// <summary>The court that it stands in is wider.</summary>
    private static bool Holds(Bounds room, Bounds body)
    {
        var aside = Vector3.Abs(body.Center - room.Center) - room.Size / 2;
        return aside.X < OnWall && aside.Z < OnWall && body.Size.X < room.Size.X + 2 * OnWall;
    }

    /// <summary>Of a post or a rack: nobody can pass there, either.</summary>
    private static Shape Footing(float wide, float deep) =>
        [Box(wide + 0.1f, 0.12f, deep + 0.1f, 0.04f).Paint(Palette.Stone.Shade(0.9f)).Mottle(0.05f)];

    /// <summary>Boards within a low rim of stone, and what is put on such: bare ones would look forgotten.</summary>
    private static Shape Floor(float wide, float deep)
    {
        var (x, z) = (wide - 2 * Rim, deep - 2 * Rim);
        var rows = Math.Max(1, (int)(z / Board));
        var board = z / rows;
        return
        [
            Box(wide, Height, deep, 0.05f).Paint(Palette.Stone.Shade(0.9f)).Mottle(0.05f),
            Box(x, 0.08f, board - 0.03f, 0.02f).At(0, Height - 0.03f, (board - z) / 2)
                .Repeat(rows, 0, 0, board).Paint(Palette.Wood).Mottle(0.08f),
            Furniture(x, z).Up(Height + 0.05f),
        ];
    }

    /// <summary>What can do without a roof: a table on a rug, and flowers along the wall behind it.</summary>
    private static Shape Furniture(float wide, float deep)
    {
        const float box = 0.9f;
        var furniture = new Shape
        {
            Box(0.64f * wide, 0.03f, 0.6f * deep, 0.02f).At(0, 0, 0.1f * deep).Paint(Palette.Crimson),
            Box(0.64f * wide - 0.2f, 0.05f, 0.6f * deep - 0.2f, 0.02f).At(0, 0, 0.1f * deep).Paint(Palette.Linen),
        };
        if (MathF.Min(wide, deep) > 2 * box)
        {
            furniture.Add(Table());
            furniture.Add(Houses.FlowerBox().At((wide - box) / 2 - 0.05f, 0, 0.2f - deep / 2).BothSides());
        }

        return furniture;
    }

    private static Shape Table() =>
    [
        Box(0.24f, 0.32f, 0.24f, 0.03f).Paint(Palette.DarkWood),
        Box(0.9f, 0.08f, 0.9f, 0.04f).At(0, 0.32f, 0).Paint(Palette.PaleWood),
        Parts.Barrel(0.18f).At(0.16f, 0.4f, 0.1f),
        Box(0.34f, 0.26f, 0.34f, 0.04f).At(-0.1f, 0, 0.7f).Paint(Palette.Wood),
    ];

    /// <summary>
    /// Straw, a blanket, and what its owner drinks. In quiet colours: it lies in the foreground of fights.
    /// </summary>
    private static Shape Berth() =>
    [
        Box(0.8f, 0.14f, 1.4f, 0.06f).At(-0.3f, 0, 0).Paint(Palette.Straw.Shade(0.72f), Palette.Straw.Shade(0.84f)).Mottle(0.06f),
        Box(0.84f, 0.12f, 0.8f, 0.05f).At(-0.3f, 0.08f, 0.24f).Paint(Palette.Leather),
        Box(0.5f, 0.12f, 0.28f, 0.05f).At(-0.3f, 0.12f, -0.5f).Paint(Palette.PaleWood),
        Parts.Barrel(0.42f).At(0.5f, 0, -0.45f),
        Parts.Crate(0.36f).Turn(0, 20, 0).At(0.48f, 0, 0.15f),
    ];

    /// <summary>
    /// The lowest stones of the walls, with a doorway to the front, and what the raiders keep between them. Walls and
    /// floors of wood would stand before a fight like a stage.
    /// </summary>
    private static Shape CampFloor(float wide, float deep)
    {
        const float thick = 0.24f;
        var (x, z, wing) = ((wide - thick) / 2, (deep - thick) / 2, 0.32f * wide);
        return
        [
            Quarters(wide - 2 * Rim, deep - 2 * Rim).Up(0.03f),
            Wall(wide).At(0, 0, -z), Wall(deep).Turn(0, 90, 0).At(-x, 0, 0), Wall(deep).Turn(0, 90, 0).At(x, 0, 0),
            Wall(wing).At((wing - wide) / 2, 0, z), Wall(wing).At((wide - wing) / 2, 0, z),
        ];

        // In the corners: a keep full of beds would look like a field.
        static Shape Quarters(float wide, float deep)
        {
            const float place = 1.55f;
            var berth = Berth().Scale(MathF.Min(1, MathF.Min(wide, deep) / place));
            return [.. from x in Ends(wide) from z in Ends(deep) select new Shape { berth }.At(x, 0, z)];

            static float[] Ends(float length) =>
                length < 2 * place ? [0] : [(place - length) / 2, (length - place) / 2];
        }

        static Shape Wall(float length)
        {
            var stones = (int)MathF.Ceiling(length / 0.5f);
            var stone = length / stones;
            return
            [
                Box(stone - 0.04f, 0.24f, thick, 0.05f).At((stone - length) / 2, 0, 0).Repeat(stones, stone, 0, 0)
                    .Jitter(0.03f, 3).Paint(Stone.Shade(0.9f), Stone),
            ];
        }
    }
}
