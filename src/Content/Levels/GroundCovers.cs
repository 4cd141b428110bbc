using static Content.Models.Wilds.Rocks;

namespace Content.Levels;

/// <summary>
/// Rules for where small plants and stones are scattered over an island. Each island has its own shapes and colours.
/// </summary>
internal static class GroundCovers
{
    /// <summary>Plants along paths and at the edge of the grass.</summary>
    /// <param name="elsewhere">Density in other places, from 0 to 1.</param>
    public static GroundCover AtEdges(Shape tuft, float perCell = 5, float elsewhere = 0.05f)
    {
        return new GroundCover(tuft, Ground.Grass, perCell)
        {
            Probability = (land, point) => IsAtEdge(land, point) ? 0.6f : elsewhere,
        };

        static bool IsAtEdge(Landscape land, Vector2 point) =>
            land.DistanceInsidePath(point) > -0.6f || land.DistanceInsideGrass(point) < 0.7f;
    }

    /// <summary>Plants on sand, near the grass.</summary>
    public static GroundCover OnDunes(Shape tuft, float perCell = 2, float elsewhere = 0.04f) =>
        new(tuft, Ground.Sand, perCell)
        {
            Probability = (land, point) => land.DistanceInsideGrass(point) > -0.9f ? 0.6f : elsewhere,
        };

    /// <summary>Plants on sand, along both edges of a path.</summary>
    public static GroundCover BesidePaths(Shape tuft, float perCell = 9) => new(tuft, Ground.Sand, perCell)
    {
        Probability = static (land, point) => land.DistanceInsidePath(point) is > -0.8f and < -0.2f ? 0.6f : 0,
    };

    /// <summary>Plants in the grass, away from paths.</summary>
    /// <param name="distance">Minimum distance to the path.</param>
    public static GroundCover AwayFromPaths(Shape plant, float perCell, float distance, float elsewhere = 0.05f) =>
        new(plant, Ground.Grass, perCell)
        {
            Probability = (land, point) => land.DistanceInsidePath(point) < -distance ? 0.65f : elsewhere,
            SizeVariation = 0.35f,
        };

    /// <summary>Pebbles, mostly beside paths.</summary>
    public static GroundCover PebblesBesidePaths(Color low, Color high, float perCell = 0.6f) =>
        new(Pebbles(low, high), Ground.Grass, perCell)
        {
            Probability = static (land, point) => land.DistanceInsidePath(point) > -0.6f ? 1 : 0.15f,
        };

    /// <summary>Ripples in the sand. All have the same direction.</summary>
    public static GroundCover SandRipples(Color color, float perCell = 1.5f)
    {
        return new GroundCover(Ripples(color), Ground.Sand, perCell)
        {
            TurnRange = 24,
            SizeVariation = 0.35f,
            LiesFlat = true,
            Probability = static (land, point) => IsOpenSand(land, point) ? 0.7f : 0,
        };

        static bool IsOpenSand(Landscape land, Vector2 point) => land.Shore.At(point.X, point.Y) > 1.2f
            && land.DistanceInsideGrass(point) < -1 && land.DistanceInsidePath(point) < -1.2f;
    }

    /// <summary>Large and small flat stones on a path.</summary>
    public static GroundCover[] Slabs(string large, string small, float perCell = 2.6f) =>
    [
        new(Slab(Color.Hex(large), 0.42f, 3), Ground.Path, perCell) { LiesFlat = true },
        new(Slab(Color.Hex(small), 0.27f, 5), Ground.Path, perCell * 1.1f) { LiesFlat = true },
    ];
}
