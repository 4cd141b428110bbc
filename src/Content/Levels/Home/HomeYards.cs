using Content.Buildings;
using static Content.Buildings.Fronts;

namespace Content.Levels;

/// <summary>
/// The ground that is taken up on the home holm, now or later: by what is built there, by the signs, goods and queues
/// before it, and by what people have put about. It is level, and nothing grows there.
/// </summary>
public static class HomeYards
{
    /// <summary>Branches reach out so far near the ground.</summary>
    private const float Branches = 0.9f;

    /// <summary>Nobody who works there stands among leaves.</summary>
    private const float TwoSteps = 1.5f;

    /// <summary>A crown hides so much of what lies behind it.</summary>
    private const float Hidden = 3.5f;

    public static IReadOnlyList<Yard> All => field ??= [.. Busy, .. HomeFurniture.Grounds, .. HomeFolk.Grounds];

    /// <summary>Here people come and go.</summary>
    private static IReadOnlyList<Yard> Busy => field ??=
    [
        .. HomeLooks.InOrder.Select(static look => At(HomeHolm.Plots[look.Id],
            [new Area(default, look.Ground / 2), .. look.Front])),
        At(HomeHolm.Cart, Sign(0, -2.4f), Box(-1.2f, 1.2f, -1.2f, 2)),
        At(HomeHolm.PorterPost, Sign(0, -2.4f), Box(-1.3f, 1.8f, -1.2f, 0.8f)),
        At(HomeHolm.Journey, Box(-1.6f, 1.6f, -1.6f, 1.6f)) with { IsLevel = false },
        .. HomeHolm.Chests.Select(static chest => At(chest, Box(-1.4f, 1.4f, -1.4f, 2.4f)) with { IsLevel = false }),
        .. new[] { HomeHolm.Axe, HomeHolm.Pickaxe, HomeHolm.Scissors, HomeHolm.FishingRod }
            .Select(static tool => At(tool, Box(-0.7f, 0.7f, -0.7f, 0.7f)) with { IsLevel = false }),
    ];

    /// <summary>
    /// Whether a tree may stand here: neither in a yard nor between it and the player, who looks from the south, nor in
    /// the terrace's wall or what people have put about.
    /// </summary>
    public static bool HasRoomForTree(Vector2 place)
    {
        foreach (var area in Busy.SelectMany(static yard => yard.Areas))
        {
            var away = place - area.Middle;
            if (MathF.Abs(away.X) < area.Half.X + TwoSteps && away.Y < area.Half.Y + TwoSteps
                && away.Y > -area.Half.Y - Hidden)
                return false;
        }

        return MathF.Abs(HomeHolm.Landscape.TerraceLine(place)) > Branches
            && HomeFurniture.Grounds.All(ground => ground.Inside(place) < -Branches);
    }

    private static Yard At(Vector2 place, params Area[] areas) =>
        new(place, Array.ConvertAll(areas, area => area with { Middle = place + area.Middle }));
}
