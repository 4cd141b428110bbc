using Content.Models;

namespace Content.Buildings;

/// <summary>Every building of the home holm and its looks. Definition, icon and exhibits follow from here.</summary>
public static class HomeLooks
{
    public static readonly IReadOnlyList<HomeLook> InOrder =
    [
        new("Castle", Castle.Keep, 11.4f, 8, Fronts.Castle, 2),
        House("BuildingHouse1"),
        Stall("BuildingStall1", 1),
        new("BuildingOrchard1", Harvesters.YardOrchard, 5.2f, 5.4f, Fronts.Hut),
        new("BuildingLumberHut", Harvesters.LumberHut, 7.1f, 6.4f, Fronts.Hut),
        new("BuildingBlacksmithUnlock", Workshops.LonelyAnvil, 4.8f, 3.6f, Fronts.Anvil) { Icon = static () => Tools.Hammer },
        new("BuildingWeaponsmith", Workshops.Weaponsmith, 5.1f, 4.9f, Fronts.Hut),
        new("BuildingBarracks1", Barracks.Militia, 7.8f, 4.5f, Fronts.Barracks),
        new("BuildingQuarryHut", Harvesters.QuarryHut, 5.4f, 5.4f, Fronts.Hut),
        House("BuildingHouse2", 2),
        new("BuildingScales", Stalls.Scales, 4.8f, 3.6f, Fronts.Store),
        new("BuildingSawmill", Workshops.Sawmill, 8.4f, 6, Fronts.Workshop),
        new("BuildingShepherd", Harvesters.Shepherd, 6.8f, 4.2f, Fronts.Hut),
        new("BuildingPorters", Harvesters.Porters, 7, 6.6f, Fronts.House),
        Stall("BuildingStall2", 3),
        new("BuildingKiln", Workshops.Kiln, 7.7f, 4.9f, Fronts.Workshop),
        new("BuildingBarracks2", Barracks.Archers, 6.6f, 4.8f, Fronts.Tower),
        new("BuildingFisher", Harvesters.FisherHut, 4.8f, 5.8f, Fronts.Hut),
        House("BuildingHouse3", 2),
        new("BuildingOrchard2", Harvesters.FieldOrchard, 5.2f, 5.4f, Fronts.Hut, 2),
        new("BuildingWeaver", Workshops.Weaver, 8.1f, 5.2f, Fronts.Workshop),
        new("BuildingCashier", Stalls.Cashier, 4.8f, 4.1f, Fronts.Cashier),
        new("BuildingMarketHall", Stalls.MarketHall, 7.8f, 5.8f, Fronts.MarketHall),
        new("BuildingKitchen", Workshops.Kitchen, 6.2f, 4.8f, Fronts.House),
        new("BuildingBallista", Props.Ballista, 4.8f, 3.6f, Fronts.House),
        House("BuildingHouse4", 3),
        new("BuildingOrchard3", Harvesters.GroveOrchard, 5.2f, 5.7f, Fronts.Hut, 3),
        new("BuildingBarracks3", Barracks.Knights, 6.2f, 5.4f, Fronts.Barracks),
        new("BuildingWarehouse", Harvesters.Warehouse, 6.2f, 6, Fronts.Store),
    ];

    /// <summary>By the id of the building.</summary>
    public static readonly IReadOnlyDictionary<string, StagedModel> All =
        InOrder.ToDictionary(static look => look.Id, static look => look.Model);

    /// <inheritdoc cref="HomeLook.Ground"/>
    public static Vector2 GroundOf(string id) => InOrder.First(look => look.Id == id).Ground;

    private static HomeLook House(string id, int iconStep = 1) =>
        new(id, Houses.House, 7, 4.8f, Fronts.House, iconStep);

    /// <summary>Its icon shows goods on it.</summary>
    private static HomeLook Stall(string id, int iconStep) => new(id, Stalls.Stall, 6.6f, 3.9f, Fronts.Stall)
    {
        Icon = () => Stalls.StockedStall[iconStep],
    };
}

/// <param name="front">One of <see cref="Fronts"/>.</param>
/// <param name="iconStep">The step of the model that the icon shows.</param>
public sealed class HomeLook(string id, StagedModel model, float width, float depth, Area[] front, int iconStep = 1)
{
    public string Id { get; } = id;

    public StagedModel Model { get; } = model;

    /// <summary>Width and depth of what it covers on its last level, round the middle of its plot.</summary>
    /// <remarks>To tell it, the models would have to be made while the player waits for the title.</remarks>
    public Vector2 Ground { get; } = new(width, depth);

    /// <summary>Kept free as well: what lies round it, seen from the middle of its plot.</summary>
    public IReadOnlyList<Area> Front { get; } = front;

    public Func<Mesh> Icon { get; init; } = () => model[iconStep];
}
