using Content.Models;
using Content.Models.Wilds;

namespace Content.Levels;

/// <summary>Paths over the sea that are wide enough for single units, but not for squads.</summary>
internal static class SeaWays
{
    private const float HalfWidth = 0.85f;

    private static readonly Material Shimmer = new() { Emission = 0.25f };

    /// <summary>The surfaces that units walk on. One of the methods below adds the visible path.</summary>
    public static IEnumerable<Deck> Decks(params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            // The decks overlap at bends.
            var overlap = Vector2.Normalize(corners[i + 1] - corners[i]) * HalfWidth * 0.7f;
            yield return new Deck(corners[i] - overlap, corners[i + 1] + overlap, HalfWidth) { Level = Ice.Top };
        }
    }

    /// <summary>Adds ice floes that have frozen together.</summary>
    public static void AddIceWay(this LevelBuilder level, params Vector2[] corners) => level.AddPieces("Ice way", 1.05f,
        static number => Ice.Floe(1.12f + 0.25f * SeededRandom.At(number, 0, 0, 2), number), corners);

    public static void AddLilyWay(this LevelBuilder level, params Vector2[] corners) =>
        level.AddPieces("Lily way", 1.75f, Steppings.LilyPad, corners);

    /// <summary>Adds flat mushrooms. Large ones are wide enough for a squad.</summary>
    public static void AddCapWay(this LevelBuilder level, float size, params Vector2[] corners) =>
        level.AddPieces($"Cap way {size}", 1.75f * size, number => Steppings.FlatCap(number, size), corners);

    public static void AddStoneWay(this LevelBuilder level, params Vector2[] corners) =>
        level.AddPieces("Stone way", 1.6f, Steppings.WetStone, corners);

    /// <summary>Adds planks on barrels.</summary>
    public static void AddRaftWay(this LevelBuilder level, params Vector2[] corners) =>
        level.AddPieces("Raft way", 1.95f, Steppings.Raft, corners);

    /// <summary>Adds a path over lava, where its surface has cooled.</summary>
    public static void AddCrustWay(this LevelBuilder level, Vector2 from, Vector2 to)
    {
        var middle = (from + to) / 2;
        level.AddPieces("Crust way", 0.9f, Steppings.Crust, [from, to], level.GroundPosition(middle.X, middle.Y).Y - Ice.Top,
            new Material { Emission = 0.2f });
    }

    /// <summary>Adds the remaining planks of a bridge.</summary>
    public static void AddPlankWay(this LevelBuilder level, params Vector2[] corners)
    {
        level.AddPieces("Plank way", 0.52f, CreatePlank, corners);

        static Shape CreatePlank(int number)
        {
            var random = SeededRandom.At(number, 4, 0, 2);
            var color = Color.Hex("#8A5C48").Shade(0.85f + 0.3f * random);
            return Shapes.Box(1.9f + 0.5f * random, 0.14f, 0.44f, 0.02f).Turn(16 * (random - 0.5f))
                .At(0.3f * (random - 0.5f), Ice.Top - 0.13f, 0).Paint(color);
        }
    }

    /// <summary>Adds paper lamps that float on the sea around these positions.</summary>
    public static void AddPaperLamps(this LevelBuilder level, params Vector2[] positions)
    {
        const int LampCount = 34;
        var lamps = new Shape();
        for (var i = 0; i < LampCount; i++)
        {
            var center = positions[i % positions.Length];
            var position = center + 9 * new Vector2(SeededRandom.At(i, 1, 0, 4) - 0.5f, SeededRandom.At(i, 2, 0, 4) - 0.5f);
            if (level.Land.Shore.At(position.X, position.Y) > -0.6f || level.Land.IsOnDeck(position))
                continue;

            lamps.Add(Steppings.PaperLamp(i).Scale(1.15f).At(position.X, 0, position.Y));

            // Every other lamp is reflected in the water.
            if (i % 2 == 0)
                level.AddWaterLight(position.X, position.Y, 2.4f, 1.8f, "#FFB45A", strength: 0.5f, shine: 0.5f);
        }

        level.AddMesh("Paper lamps", lamps, Surfaces.Glowing);
    }

    /// <summary>Adds sleeping turtles as stepping stones. Their shells glow a little.</summary>
    public static void AddTurtleWay(this LevelBuilder level, params Vector2[] corners)
    {
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var direction = corners[i + 1] - corners[i];
            var count = Math.Max(1, (int)MathF.Round(direction.Length() / 2.7f));
            for (var index = 0; index < count; index++)
            {
                var position = corners[i] + direction * ((index + 0.5f) / count);
                level.AddSleepingTurtle(position, Rotations.YawOf(direction));
            }
        }
    }

    /// <summary>Adds a turtle that is as large as a small island.</summary>
    public static void AddOldTurtle(this LevelBuilder level, Vector2 position, float turn) =>
        level.AddSleepingTurtle(position, turn, 2.3f);

    private static void AddSleepingTurtle(this LevelBuilder level, Vector2 position, float turn, float size = 1)
    {
        var turtle = Beasts.SleepingTurtle;
        level.Scene.Add(new SceneObject(turtle.Name)
        {
            Transform =
            {
                LocalPosition = new Vector3(position.X, 0, position.Y),
                LocalEulerAngles = new Vector3(0, turn, 0),
                LocalScale = new Vector3(size, 1, size),
            },
            Components = { new MeshRenderer(turtle) { Material = Shimmer } },
        });
    }

    /// <summary>Adds loose ice floes along the coast.</summary>
    /// <param name="staysFree">Whether a position has to stay free for ships and people.</param>
    public static void AddDriftIce(this LevelBuilder level, int count, Func<Vector2, bool> staysFree)
    {
        var ice = new Shape();
        for (var i = 0; i < count; i++)
        {
            var position =
                new Vector2(SeededRandom.At(i, 1, 0, 8) - 0.5f, SeededRandom.At(i, 2, 0, 8) - 0.5f) * new Vector2(52, 62);
            var size = 0.5f + 1.1f * SeededRandom.At(i, 3, 0, 8);
            var isAfloat = level.Land.Shore.At(position.X, position.Y) < -0.7f - size;
            if (isAfloat && !staysFree(position))
                ice.Add(Ice.Floe(size, i).At(position.X, -0.08f, position.Y));
        }

        level.AddMesh("Drift ice", ice);
    }

    /// <summary>Adds pieces at regular distances, turned along the path.</summary>
    /// <param name="step">Maximum distance between two pieces.</param>
    /// <param name="piece">Returns a piece. Called with its number.</param>
    /// <param name="height">Height above the sea.</param>
    private static void AddPieces(this LevelBuilder level, string name, float step, Func<int, Shape> piece, Vector2[] corners,
        float height = 0, Material? material = null)
    {
        var pieces = new Shape();
        var number = 0;
        for (var i = 0; i + 1 < corners.Length; i++)
        {
            var direction = corners[i + 1] - corners[i];
            var turn = Rotations.YawOf(direction);
            var count = Math.Max(1, (int)MathF.Ceiling(direction.Length() / step));

            // There is only one piece at each bend.
            for (var index = i == 0 ? 0 : 1; index <= count; index++, number++)
            {
                var position = corners[i] + direction * index / count;
                pieces.Add(piece(number).Turn(turn).At(position.X, height, position.Y));
            }
        }

        level.AddMesh(name, pieces, material);
    }

    private static void AddMesh(this LevelBuilder level, string name, Shape pieces, Material? material = null) =>
        level.Scene.Add(new SceneObject(name)
        {
            Components =
            {
                new MeshRenderer(pieces.ToMesh(name, Finish.Bright))
                    { CastsShadow = false, Material = material ?? Material.Plain },
            },
        });
}
