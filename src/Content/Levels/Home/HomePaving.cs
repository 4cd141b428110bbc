using Content.Models;
using static Content.Levels.Flagstones;

namespace Content.Levels;

/// <summary>Paving on the busiest paths of the home island. At its ends, more and more stones are missing.</summary>
internal static class HomePaving
{
    /// <summary>Centre of the round square in front of the castle's gate.</summary>
    public static readonly Vector2 CastleSquare = new(0, -7.8f);

    /// <summary>Position where customers and their merchant stand.</summary>
    private static readonly Vector2 Market = new(-14.2f, -4);

    /// <summary>Z coordinate of the lower end of the castle's stairs.</summary>
    public const float StairsFoot = -3.55f;

    /// <summary>Radius of the square, in world units.</summary>
    private const float Radius = 4.7f;

    private static readonly Color StarBlue = Color.Hex("#4E86D8");
    private static readonly Color StarGold = Color.Hex("#F2C45A");

    public static IEnumerable<Mesh> Build(Landscape land)
    {
        yield return CreateCastleSquare(land).ToMesh("Castle place");
        yield return CreateCastleFloor(land).ToMesh("Castle floor");

        // The fraction of stones decreases with the distance from the centre of each place.
        yield return CreateRows("Yard paving", new(-13, -13), new(13, -1),
            static point => 1.25f - 0.2f * (Vector2.Distance(point, CastleSquare) - Radius));
        yield return CreateRows("Market paving", new(-21, -8), new(-8, -1.5f),
            static point => 1.2f - 0.16f * Vector2.Distance(point, Market));
        yield return CreateRows("Street paving", new(-4, -24), new(4, -12.5f), static point => 0.4f + 0.06f * (point.Y + 12));
        yield return CreateRows("Harbour paving", new(-8, -37), new(10, -26),
            static point => 1.3f - 0.2f * Vector2.Distance(point, HomeIsland.Journey));

        Mesh CreateRows(string name, Vector2 from, Vector2 to, Func<Vector2, float> density)
        {
            var stones = new Flagstones(land, IsFree);
            stones.AddRows(from, to, density);
            return stones.ToMesh(name);
        }

        // The square in front of the castle has its own paving, and the zone for journeys has none.
        bool IsFree(Vector2 point) => IsPaved(land, point, 0.38f) && !land.IsOnDeck(point)
            && Vector2.Distance(point, CastleSquare) > Radius + 0.42f && Vector2.Distance(point, HomeIsland.Journey) > 2;
    }

    /// <summary>Whether a point is on a path or at the foot of the stairs.</summary>
    private static bool IsPaved(Landscape land, Vector2 point, float minDistance) => land.DistanceInsidePath(point) > minDistance
        || (MathF.Abs(point.X) < 2.3f && point.Y is > -5.5f and < StairsFoot + 0.2f);

    /// <summary>The floor below the castle. It is visible when the castle is hidden because the hero is behind it.</summary>
    private static Flagstones CreateCastleFloor(Landscape land)
    {
        var stones = new Flagstones(land, static _ => true);
        LayStar(stones, HomeIsland.Castle);
        ReadOnlySpan<(float Inner, float Outer, int Count)> rings = [(2.1f, 2.9f, 18), (2.95f, 3.75f, 22), (3.8f, 4.6f, 26)];
        foreach (var (inner, outer, count) in rings)
            stones.AddRing(HomeIsland.Castle, inner, outer, count, i => Tone(count, i));

        return stones;
    }

    private static Flagstones CreateCastleSquare(Landscape land)
    {
        var stones = new Flagstones(land, point => IsPaved(land, point, 0.22f));
        LayStar(stones, CastleSquare);
        ReadOnlySpan<(float Inner, float Outer, int Count)> rings =
            [(2.1f, 2.72f, 20), (2.77f, 3.38f, 26), (3.43f, 4.03f, 31), (4.08f, Radius, 36)];
        foreach (var (inner, outer, count) in rings)
            stones.AddRing(CastleSquare, inner, outer, count, i => Tone(count, i));

        return stones;
    }

    /// <summary>Lays a blue and golden star with a ring around it.</summary>
    private static void LayStar(Flagstones stones, Vector2 middle)
    {
        stones.AddRing(middle, 0, 0.5f, 8, static _ => Palette.Gold);
        for (var i = 0; i < 8; i++)
        {
            var angle = i * MathF.Tau / 8;
            var halfAngle = MathF.Tau / 16;
            var (length, color) = i % 2 == 0 ? (1.62f, StarBlue) : (1.12f, StarGold);
            var tip = PointOnCircle(middle, angle, length);
            var inner = PointOnCircle(middle, angle, 0.54f);

            // The two halves of a ray have different shades.
            stones.AddStone(color.Shade(0.88f), PointOnCircle(middle, angle - halfAngle, 0.56f), tip, inner);
            stones.AddStone(color.Shade(1.07f), inner, tip, PointOnCircle(middle, angle + halfAngle, 0.56f));
        }

        stones.AddRing(middle, 1.72f, 2.05f, 20, static i => Color.Hex(i % 2 == 0 ? "#7FA6DC" : "#F6E8C8"));
    }
}
