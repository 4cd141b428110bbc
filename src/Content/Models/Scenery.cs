/*
 * Defines how island ground looks: Green is one fixed style, and Home derives a second one from
 * positions passed in by the caller. Home copies Green and replaces its whole list of covers with
 * Meadow, Beach and Wayside plus covers of its own. Those three are properties that build new
 * covers on each read. A cover ties a shape to one kind of ground, and its optional Probability
 * function turns a point, often with noise or a distance on the land, into a chance from 0 to 1.
 */
using static Content.Models.Undergrowth;

namespace Content.Models;

/// <summary>The ground of islands: its colours, and the decoration that covers it.</summary>
public static class Scenery
{
    /// <summary>
    /// Also the base of Home, so a property added here reaches Home too unless Home sets its own
    /// value. A cover names a single ground, which is why pebbles and tufts are listed once for
    /// grass and once for sand.
    /// </summary>
    public static readonly LandscapeStyle Green = new()
    {
        Grass = Palette.Grass,
        DarkGrass = Palette.DarkGrass,
        Path = Palette.Path,
        Sand = Palette.Sand,
        Rock = Palette.Rock,
        SeaBed = Color.Hex("#4FA9C9"),
        Covers =
        [
            new GroundCover(Tuft(), Ground.Grass, 0.85f),
            new GroundCover(Flower(Color.Hex("#FFFFFF"), Palette.Gold), Ground.Grass, 0.13f),
            new GroundCover(Flower(Palette.Gold, Palette.Wood), Ground.Grass, 0.1f),
            new GroundCover(Flower(Palette.Blossom, Palette.Gold), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Grass, 0.1f),
            new GroundCover(Pebbles(), Ground.Sand, 0.22f),
            new GroundCover(Tuft().Scale(1.2f), Ground.Sand, 0.05f),
        ],
    };

    /// <summary>The ground of the home level: warm grass, bright paths and flower beds.</summary>
    /// <param name="castle">Position of the castle, which stands on a terrace.</param>
    /// <param name="blossomTrees">Positions of trees with petals below them.</param>
    /// <param name="lamps">Positions of lamps, which light the ground in the evening.</param>
    /// <param name="doors">Positions of doors, from which light falls in the evening.</param>
    public static LandscapeStyle Home(Vector2 castle, IReadOnlyList<Yard> yards, IReadOnlyList<Vector2> blossomTrees,
        IEnumerable<Vector2> lamps, IEnumerable<Vector2> doors)
    {
        // The limit is a squared distance, so petals reach about 2.1 from a tree: at 2 away, 4 is
        // below 4.4 and gives 0.5, while at 2.2 away, 4.84 gives 0. Overlapping trees don't add
        // up, and an empty list gives no petals. The list is read again on each call, so later
        // changes to it would show.
        var petals = new GroundCover(Petals(), Ground.Grass, 4)
        {
            Probability = (_, point) => blossomTrees.Any(tree => Vector2.DistanceSquared(tree, point) < 4.4f) ? 0.5f : 0,
        };
        // Covers set here replace those of Green instead of extending them. Lamps and doors are
        // enumerated once, while the style is built.
        return Green with
        {
            Grass = Color.Hex("#93CE58"),
            QuietGrass = Color.Hex("#69AC4C"),
            DarkGrass = Color.Hex("#529A43"),
            Path = Color.Hex("#E9CDA0"),
            Sand = Color.Hex("#F2DDA6"),
            Rock = Color.Hex("#B9AE9F"),
            SeaBed = Color.Hex("#4FB4CC"),
            EdgeShade = 0.8f,
            PathNarrowing = 0.55f,
            PathWobble = 0.09f,
            Yards = yards,
            Lights =
            [
                .. lamps.Select(static lamp => new GroundLight(lamp, Radius: 5.2f, Color.Clear, Strength: 0.5f)),
                .. doors.Select(static door => new GroundLight(door, Radius: 5, Color.Clear, Strength: 0.4f)),
            ],
            Terrace = new Terrace(castle, Radius: 11, Gap: 1.05f, Height: 0.95f, RampHalfWidth: 1.9f),
            Covers =
            [
                .. Meadow,
                .. Beach,
                petals,
                // Little else grows in a yard.
                OnLawns(Daisies(), 0.12f, 1),
                OnLawns(Clover(), -0.12f, 0.12f),
                OnLawns(Buttercups(), -1, -0.12f),
                WornPaving(0.36f, 3),
                WornPaving(0.22f, 5),
                .. Wayside,
            ],
        };

        // Each kind grows in patches. Where one ends, the next one begins, so that no lawn is bare.
        GroundCover OnLawns(Shape plant, float from, float to) => new(plant, Ground.Grass, 1.4f)
        {
            LiesFlat = true,
            Probability = (land, point) =>
            {
                // The three lawn plants must share this scale and seed. They read the same noise,
                // and their ranges split -1 to 1 between them: 0.3 allows only daisies, 0 only
                // clover and -0.5 only buttercups.
                var noise = Noise.At(point, 2.6f, 57);
                // Distances are negative outside a path, so this keeps plants off paths and the
                // 0.5 beside them. Both ends of the range count, so a value of exactly 0.12 suits
                // daisies and clover alike.
                if (noise < from || noise > to || land.DistanceInsidePath(point) >= -0.5f)
                    return 0;

                // A point on the very edge of a yard counts as outside. Without yards, the chance
                // is 0.2 everywhere.
                return yards.Any(yard => yard.DistanceInside(point) > 0) ? 0.7f : 0.2f;
            },
        };

        // The seed only shapes the slab. Both sizes use the same noise, so large and small slabs
        // gather in the same patches.
        static GroundCover WornPaving(float size, int seed) => new(Slab(size, seed), Ground.Path, 3)
        {
            LiesFlat = true,
            Probability = static (_, point) => Noise.At(point, 3, 83) > 0.2f ? 0.8f : 0.1f,
        };
    }

    /// <summary>
    /// Must not be used by the initializer of Green: static fields are set in textual order, so
    /// this would still be null there. Meadow reads it later, when Home runs.
    /// </summary>
    private static readonly Color[] StrokeColors = [Color.Hex("#7CB94A"), Color.Hex("#97D05B")];

    /// <summary>Tall grass along paths and shores, and flowers in patches of one colour.</summary>
    private static IEnumerable<GroundCover> Meadow =>
    [
        new(Blades(0.3f, 5).Turn(-25), Ground.Grass, 2) { TurnRange = 50 },
        new(Blades(0.46f, 7).Turn(-25), Ground.Grass, 3)
        {
            TurnRange = 50,
            Probability = static (land, point) => land.DistanceInsidePath(point) > -0.5f
                || land.DistanceInsideGrass(point) < 0.55f
                ? 0.6f
                : 0.02f,
        },
        .. Enumerable.Range(0, 4).Select(static kind => new GroundCover(Flowers(kind, 9), Ground.Grass, 1.5f)
        {
            TurnRange = 50,
            Probability = (_, point) => Noise.At(point, 4.2f, 71 + kind) > 0.44f ? 0.7f : 0,
        }),
        .. StrokeColors.Select(static color => new GroundCover(Strokes(color), Ground.Grass, 1.6f)
        {
            TurnRange = 50,
            LiesFlat = true,
            Probability = static (land, point) => land.DistanceInsidePath(point) < -0.5f && Noise.At(point, 2.6f, 90) > 0.1f
                ? 0.48f
                : 0,
        }),
        new(Fern(), Ground.Grass, 2)
        {
            Probability = static (land, point) => land.DistanceInsideDarkGrass(point) > 0.9f ? 0.35f : 0,
        },
        new(Pebbles(), Ground.Grass, 1.6f)
        {
            Probability = static (land, point) => land.DistanceInsidePath(point) > -0.45f ? 0.5f : 0.02f,
        },
    ];

    /// <summary>Details that make paths less bare. They lie flat, since paths run through yards.</summary>
    private static IEnumerable<GroundCover> Wayside =>
    [
        new(Fringe().Turn(-25), Ground.Grass, 45)
        {
            // The cover is limited to grass, so the distance test leaves a strip 0.2 wide beside
            // the path, with gaps where the noise is low.
            IsFringe = true,
            TurnRange = 50,
            LiesFlat = true,
            Probability = static (land, point) => land.DistanceInsidePath(point) > -0.2f && Noise.At(point, 2.2f, 91) > -0.6f
                ? 1
                : 0,
        },
        new(Slab(0.12f, 7), Ground.Path, 4)
        {
            LiesFlat = true,
            Probability = static (_, point) => Noise.At(point, 2.2f, 93) > -0.15f ? 0.45f : 0,
        },
    ];

    /// <summary>
    /// Pebbles and shells set no Probability, while ripples and blades depend on the distance to
    /// the grass.
    /// </summary>
    private static IEnumerable<GroundCover> Beach =>
    [
        new(Pebbles(), Ground.Sand, 0.8f),
        new(Wilds.Beasts.Shells(), Ground.Sand, 0.6f),
        new(Wilds.Rocks.Ripples(Color.Hex("#E9D29C")), Ground.Sand, 1.4f)
        {
            // Ripples need more than 1 between them and the grass, which keeps them out of the
            // dense blades below, whose strip ends at 0.8.
            TurnRange = 24,
            Probability = static (land, point) => land.Shore.At(point.X, point.Y) > 1.2f && land.DistanceInsideGrass(point) < -1
                ? 0.8f
                : 0,
            SizeVariation = 0.35f,
            LiesFlat = true,
        },
        new(Blades(0.55f, 8).Paint(Color.Hex("#8DB35A"), Color.Hex("#E4E08A")).Turn(-25), Ground.Sand, 2.2f)
        {
            // Blades are dense next to the grass and rare beyond: 0.5 away gives 0.6, 2 away gives
            // 0.03.
            TurnRange = 50,
            Probability = static (land, point) => land.DistanceInsideGrass(point) > -0.8f ? 0.6f : 0.03f,
        },
    ];
}
