using System.Numerics;
using Content.Buildings;
using Engine.Landscapes;

namespace Content.Levels;

/// <summary>
/// The ground that is taken up on the home holm, now or later: by what is built there, by the signs, goods and queues
/// before it, and by what people have put about. It is level, and nothing grows there.
/// </summary>
public static class HomeYards
{
    /// <summary>Half the width of a sign's plate, and a little more.</summary>
    private const float Plate = 1.2f;

    /// <summary>Branches reach out so far near the ground.</summary>
    private const float Branches = 0.9f;

    /// <summary>A crown hides so much of what lies behind it.</summary>
    private const float Hidden = 3.5f;

    public static IReadOnlyList<Yard> All => field ??= [.. Busy, .. HomeFurniture.Grounds];

    /// <summary>Here people come and go.</summary>
    private static IReadOnlyList<Yard> Busy => field ??=
    [
        .. HomeLooks.InOrder.Select(static look => At(HomeHolm.Plots[look.Id],
            [new Area(default, look.Ground / 2), .. Before(look.Id)])),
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
            if (MathF.Abs(away.X) < area.Half.X + Branches && away.Y < area.Half.Y + Branches
                && away.Y > -area.Half.Y - Hidden)
                return false;
        }

        return MathF.Abs(HomeHolm.Landscape.TerraceLine(place)) > Branches
            && HomeFurniture.Grounds.All(ground => ground.Inside(place) < -Branches);
    }

    /// <summary>The signs of a building, its goods, and whoever waits there.</summary>
    private static Area[] Before(string building) => building switch
    {
        "Castle" => [Box(-2.6f, 2.6f, -8, -4)],
        "BuildingBlacksmithUnlock" => [Sign(0, -3.2f)],
        "BuildingStall1" or "BuildingStall2" => [Box(-4.8f, 5, -5.6f, -1), Sign(-4.6f, 0.7f)],
        "BuildingCashier" => [Box(-4.8f, 5.9f, -5.6f, -1)],
        "BuildingMarketHall" => [Box(-3, 3, -6.4f, -2), Sign(-5.3f, -1.4f), Box(-3.2f, 3.2f, 2.5f, 7)],
        "BuildingBarracks1" or "BuildingBarracks2" or "BuildingBarracks3" =>
            [Sign(0, -4.2f), Box(2.9f, 7.9f, -1.3f, 2.4f)],
        "BuildingSawmill" or "BuildingKiln" or "BuildingWeaver" => [Box(-4, 4, -5.4f, -1.9f)],
        "BuildingScales" or "BuildingWarehouse" => [Box(-4, 1.3f, -5.4f, -1.9f)],
        "BuildingHouse1" or "BuildingHouse2" or "BuildingHouse3" or "BuildingHouse4" or "BuildingPorters"
            or "BuildingKitchen" or "BuildingBallista" => [Sign(0, -4.2f)],
        _ => [Box(-1.3f, 4, -5.4f, -1.9f)],
    };

    private static Yard At(Vector2 place, params Area[] areas) =>
        new(place, Array.ConvertAll(areas, area => area with { Middle = place + area.Middle }));

    private static Area Sign(float x, float z) => Box(x - Plate, x + Plate, z - Plate, z + Plate + 0.2f);

    private static Area Box(float left, float right, float front, float back) =>
        new(new Vector2(left + right, front + back) / 2, new Vector2(right - left, back - front) / 2);
}
