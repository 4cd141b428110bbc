using System.Numerics;
using Engine.Drawing;
using Engine.Modelling;
using static Content.Models.Raiders.Tints;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>
/// What is left of a building that makes room for the view. One looks into it as into a doll's house, and sees where nobody can
/// pass.
/// </summary>
public static class Foundation
{
    /// <summary>Units: what is higher hides somebody.</summary>
    private const float Belt = 1;

    /// <summary>Units: what begins higher stands on something, if there is no crack between the two.</summary>
    private const float OnGround = 0.3f, Crack = 0.05f, OnFloor = 0.04f;

    /// <summary>Units: narrower are posts and trunks. What is wide and higher than any floor has one within.</summary>
    private const float NarrowestRoom = 1.2f, HighestFloor = 0.7f;

    /// <summary>Units by which things stick out that hang on a wall.</summary>
    private const float OnWall = 0.3f;

    /// <summary>Units: what begins higher on a wall goes with its upper part.</summary>
    private const float Hanging = 0.5f;

    private const float Rim = 0.22f, Thin = 0.16f;

    private const int Low = 0, Cut = 1;

    public static Mesh Of(Mesh building)
    {
        var floor = OpenRoom.Ground;
        var parts = new List<Mesh>();
        foreach (var piece in MeshPieces.Split(building, bodies => Sort(bodies, ref floor)))
        {
            var whole = piece.From(default).Mesh;
            if (piece.Group == Low)
            {
                parts.Add(whole);
                continue;
            }

            // The walls and posts of all its rooms end at one height, so that it is seen to be opened, and not to be a ruin.
            var room = new OpenRoom(floor);
            parts.Add(MeshCut.Below(whole, room.Sill));
            parts.Add(new Shape { MeshCut.OutlinesAt(room.Sill, whole).Select(room.In) }.ToMesh("Rooms"));
        }

        return MeshPieces.Join($"{building.Name}, open", [.. parts]);
    }

    /// <param name="floor">Rises to that of the highest room: some stand on a deck.</param>
    private static int[] Sort(IReadOnlyList<Bounds> bodies, ref float floor)
    {
        var rooms = bodies.Where(static body => body.Max.Y > Belt && IsRoom(body)).ToList();
        var yard = bodies.Where(body => !rooms.Exists(room => Holds(room, body))).ToList();
        var low = FindLow(yard);
        floor = rooms.Aggregate(floor, static (highest, room) => MathF.Max(highest, room.Min.Y + OnFloor));
        var ground = floor;
        return [.. bodies.Select(body => low.Contains(body) ? Low
            : rooms.Contains(body) || (yard.Contains(body) ? IsPost(body) : IsWall(body)) ? Cut : -1)];

        // Where a chimney goes up through a room stands its furniture.
        bool IsWall(Bounds body) => body.Min.Y < Hanging
            && (body.Max.Y < ground || !rooms.Exists(room => Aside(room, body) is { X: < -Crack, Z: < -Crack }));
    }

    /// <summary>It shows where nobody can pass. Lamps and flags are thinner, and would look broken.</summary>
    private static bool IsPost(Bounds body) => body.Min.Y < OnGround && MathF.Min(body.Size.X, body.Size.Z) > Thin;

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
        var aside = Aside(room, body);
        return aside.X < OnWall && aside.Z < OnWall && body.Size.X < room.Size.X + 2 * OnWall;
    }

    /// <returns>Units from its walls to the middle of the body, negative within.</returns>
    private static Vector3 Aside(Bounds room, Bounds body) => Vector3.Abs(body.Center - room.Center) - room.Size / 2;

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
                Box(stone - 0.04f, 0.36f, thick, 0.05f).At((stone - length) / 2, 0, 0).Repeat(stones, stone, 0, 0)
                    .Jitter(0.03f, 3).Paint(Stone.Shade(0.9f), Stone),
            ];
        }
    }
}
