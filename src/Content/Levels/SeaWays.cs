using Content.Models;
using Content.Models.Wilds;

namespace Content.Levels;

/// <summary>Ways over the sea that carry one man, but no squad.</summary>
internal static class SeaWays
{
    private const float Half = 0.85f;

    private static readonly Material Shimmer = new() { OwnLight = 0.25f };

    /// <summary>To be walked on. One of the ways below shows them.</summary>
    public static IEnumerable<Deck> Decks(params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            // They overlap where the way turns.
            var ahead = Vector2.Normalize(corners[i + 1] - corners[i]) * Half * 0.7f;
            yield return new Deck(corners[i] - ahead, corners[i + 1] + ahead, Half) { Level = Ice.Top };
        }
    }

    /// <summary>Floes that have frozen together along a line.</summary>
    public static void IceWay(this LevelBuilder level, params Vector2[] corners) => level.Lay("Ice way", 1.05f,
        static number => Ice.Floe(1.12f + 0.25f * Chance.At(number, 0, 0, 2), number), corners);

    /// <summary>Leaves of water lilies.</summary>
    public static void LilyWay(this LevelBuilder level, params Vector2[] corners) =>
        level.Lay("Lily way", 1.75f, Steppings.LilyPad, corners);

    /// <summary>Flat mushrooms. Large ones carry a squad.</summary>
    public static void CapWay(this LevelBuilder level, float size, params Vector2[] corners) =>
        level.Lay($"Cap way {size}", 1.75f * size, number => Steppings.FlatCap(number, size), corners);

    /// <summary>Stones that only the lowest tide leaves dry.</summary>
    public static void StoneWay(this LevelBuilder level, params Vector2[] corners) =>
        level.Lay("Stone way", 1.6f, Steppings.WetStone, corners);

    /// <summary>Planks on barrels.</summary>
    public static void RaftWay(this LevelBuilder level, params Vector2[] corners) =>
        level.Lay("Raft way", 1.95f, Steppings.Raft, corners);

    /// <summary>Over lava that has cooled in one place.</summary>
    public static void CrustWay(this LevelBuilder level, Vector2 from, Vector2 to)
    {
        var middle = (from + to) / 2;
        level.Lay("Crust way", 0.9f, Steppings.Crust, [from, to], level.Foot(middle.X, middle.Y).Y - Ice.Top,
            new Material { OwnLight = 0.2f });
    }

    /// <summary>What is left of a bridge.</summary>
    public static void PlankWay(this LevelBuilder level, params Vector2[] corners) => level.Lay("Plank way", 0.52f, static number =>
    {
        var chance = Chance.At(number, 4, 0, 2);
        return Shapes.Box(1.9f + 0.5f * chance, 0.14f, 0.44f, 0.02f).Turn(16 * (chance - 0.5f))
            .At(0.3f * (chance - 0.5f), Ice.Top - 0.13f, 0).Paint(Color.Hex("#8A5C48").Shade(0.85f + 0.3f * chance));
    }, corners);

    /// <summary>Lights that drift beside a way.</summary>
    public static void PaperLamps(this LevelBuilder level, params Vector2[] way)
    {
        var lamps = new Shape();
        for (var i = 0; i < 34; i++)
        {
            var near = way[i % way.Length];
            var place = near + 9 * new Vector2(Chance.At(i, 1, 0, 4) - 0.5f, Chance.At(i, 2, 0, 4) - 0.5f);
            if (level.Land.Shore.At(place.X, place.Y) > -0.6f || level.Land.IsOnDeck(place))
                continue;
            lamps.Add(Steppings.PaperLamp(i).Scale(1.15f).At(place.X, 0, place.Y));
            if (i % 2 == 0)
                level.OnWater(place.X, place.Y, 2.4f, 1.8f, "#FFB45A", 0.5f, 0.5f);
        }

        level.Float("Paper lamps", lamps, Surfaces.Glowing);
    }

    /// <summary>Turtles that sleep on the water. Their shells glow a little.</summary>
    public static void TurtleWay(this LevelBuilder level, params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            var count = Math.Max(1, (int)MathF.Round(way.Length() / 2.7f));
            for (var at = 0; at < count; at++)
            {
                var place = corners[i] + way * ((at + 0.5f) / count);
                level.Drift(Beasts.SleepingTurtle, place, Rotations.Along(way));
            }
        }
    }

    /// <summary>Her shell is a small island.</summary>
    public static void OldTurtle(this LevelBuilder level, Vector2 place, float turn) =>
        level.Drift(Beasts.SleepingTurtle, place, turn, 2.3f);

    private static void Drift(this LevelBuilder level, Mesh turtle, Vector2 place, float turn, float size = 1) =>
        level.Scene.Add(new SceneObject(turtle.Name)
        {
            Transform =
            {
                LocalPosition = new Vector3(place.X, 0, place.Y),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size, 1, size),
            },
            Components = { new MeshRenderer(turtle) { Material = Shimmer } },
        });

    /// <summary>Loose floes along the coast.</summary>
    /// <param name="isFree">Where ships and people pass.</param>
    public static void DriftIce(this LevelBuilder level, int count, Func<Vector2, bool> isFree)
    {
        var ice = new Shape();
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(Chance.At(i, 1, 0, 8) - 0.5f, Chance.At(i, 2, 0, 8) - 0.5f) * new Vector2(52, 62);
            var size = 0.5f + 1.1f * Chance.At(i, 3, 0, 8);
            if (level.Land.Shore.At(place.X, place.Y) < -0.7f - size && !isFree(place))
                ice.Add(Ice.Floe(size, i).At(place.X, -0.08f, place.Y));
        }

        level.Float("Drift ice", ice);
    }

    /// <summary>Piece after piece, each turned along the way.</summary>
    private static void Lay(this LevelBuilder level, string name, float step, Func<int, Shape> piece, Vector2[] corners,
        float height = 0, Material? material = null)
    {
        var (pieces, number) = (new Shape(), 0);
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var way = corners[i + 1] - corners[i];
            var turn = Rotations.Along(way);
            var count = Math.Max(1, (int)MathF.Ceiling(way.Length() / step));
            // Where the way turns lies one piece, not two.
            for (var at = i == 0 ? 0 : 1; at <= count; at++, number++)
            {
                var place = corners[i] + way * at / count;
                pieces.Add(piece(number).Turn(turn).At(place.X, height, place.Y));
            }
        }

        level.Float(name, pieces, material);
    }

    private static void Float(this LevelBuilder level, string name, Shape pieces, Material? material = null) =>
        level.Scene.Add(new SceneObject(name)
        {
            Components =
            {
                new MeshRenderer(pieces.ToMesh(name, Finish.Bright))
                    { CastsShadow = false, Material = material ?? Material.Plain },
            },
        });
}
