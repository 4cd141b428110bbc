using Content.Buildings;
using static Content.Buildings.ReservedAreas;

namespace Content.Levels;

/// <summary>
/// The areas of the home island that are in use, now or later: buildings, the signs, goods and queues in front of them, and
/// decorations. The ground there is level, and nothing grows on it.
/// </summary>
public static class HomeYards
{
    /// <summary>How far branches extend near the ground, in world units.</summary>
    private const float BranchLength = 0.9f;

    /// <summary>Minimum distance between trees and areas where people work, in world units.</summary>
    private const float MinTreeDistance = 1.5f;

    /// <summary>Length of the area behind a tree that its crown hides, in world units.</summary>
    private const float HiddenDepth = 3.5f;

    public static IReadOnlyList<Yard> All => field ??= [.. Busy, .. HomeFurniture.Grounds, .. HomeIslanders.Grounds];

    /// <summary>Areas where people come and go.</summary>
    private static IReadOnlyList<Yard> Busy => field ??=
    [
        .. HomeLooks.InOrder.Select(static look => At(HomeIsland.Plots[look.Id],
            [new Area(Middle: default, look.Ground / 2), .. look.FreeAreas])),
        At(HomeIsland.Cart, Sign(0, -2.4f), Box(-1.2f, 1.2f, -1.2f, 2)),
        At(HomeIsland.PorterPost, Sign(0, -2.4f), Box(-1.3f, 1.8f, -1.2f, 0.8f)),
        At(HomeIsland.Journey, Box(-1.6f, 1.6f, -1.6f, 1.6f)) with { IsLevel = false },
        .. HomeIsland.Chests.Select(static chest => At(chest, Box(-1.4f, 1.4f, -1.4f, 2.4f)) with { IsLevel = false }),
        .. new[] { HomeIsland.Axe, HomeIsland.Pickaxe, HomeIsland.Scissors, HomeIsland.FishingRod, HomeIsland.Clothes }
            .Select(static tool => At(tool, Box(-0.7f, 0.7f, -0.7f, 0.7f)) with { IsLevel = false }),
    ];

    /// <summary>
    /// Whether a tree may be here. It must not be in a busy area or hide one from the player, who looks from the south, nor
    /// touch the terrace's wall or decorations.
    /// </summary>
    public static bool HasSpaceForTree(Vector2 position)
    {
        foreach (var area in Busy.SelectMany(static yard => yard.Areas))
        {
            var offset = position - area.Middle;
            var isInColumn = MathF.Abs(offset.X) < area.HalfSize.X + MinTreeDistance;
            var isTooClose = offset.Y < area.HalfSize.Y + MinTreeDistance && offset.Y > -area.HalfSize.Y - HiddenDepth;
            if (isInColumn && isTooClose)
                return false;
        }

        return MathF.Abs(HomeIsland.Landscape.DistanceInsideTerrace(position)) > BranchLength
            && HomeFurniture.Grounds.All(ground => ground.DistanceInside(position) < -BranchLength);
    }

    private static Yard At(Vector2 position, params Area[] areas) =>
        new(position, Array.ConvertAll(areas, area => area with { Middle = position + area.Middle }));
}
