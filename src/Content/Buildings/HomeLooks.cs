using Content.Levels;
using Content.Models;

namespace Content.Buildings;

/// <summary>
/// Position and appearance of all buildings on the home island. Their definitions, icons and exhibits are derived from this
/// list.
/// </summary>
public static class HomeLooks
{
    public static readonly IReadOnlyList<HomeLook> InOrder =
    [
        new("Castle", HomeIsland.Castle, Castle.Keep, 11.4f, 8, ReservedAreas.Castle, 2),
        CreateHouse("BuildingHouse1", new(-13, 10)),
        CreateStall("BuildingStall1", new(-15, -0.2f), 1),
        new("BuildingOrchard1", new(13, 10.8f), Harvesters.YardOrchard, 5.2f, 5.4f, ReservedAreas.Hut),
        new("BuildingLumberHut", new(-10.4f, -10.4f), Harvesters.LumberHut, 7.1f, 6.4f, ReservedAreas.Hut),
        new("BuildingBlacksmithUnlock", new(19.5f, 3.4f), Workshops.LonelyAnvil, 4.8f, 3.6f, ReservedAreas.Anvil)
        {
            Icon = static () => Tools.Hammer,
        },
        new("BuildingWeaponsmith", new(14.6f, 0), Workshops.Weaponsmith, 5.1f, 4.9f, ReservedAreas.Hut),
        new("BuildingBarracks1", new(9.6f, -10.3f), Barracks.Militia, 7.8f, 4.5f, ReservedAreas.Barracks),
        new("BuildingQuarryHut", new(5, 17.5f), Harvesters.QuarryHut, 5.4f, 5.4f, ReservedAreas.Hut),
        CreateHouse("BuildingHouse2", new(-5, 17.5f), 2),
        new("BuildingScales", new(-3.8f, -15), Stalls.Scales, 4.8f, 3.6f, ReservedAreas.Store),
        new("BuildingSawmill", new(-26, -10), Workshops.Sawmill, 8.4f, 6, ReservedAreas.Workshop),
        new("BuildingShepherd", new(-20, 22), Harvesters.Shepherd, 6.8f, 4.2f, ReservedAreas.Hut),
        new("BuildingPorters", new(-19, -19), Harvesters.Porters, 7, 6.6f, ReservedAreas.House),
        CreateStall("BuildingStall2", new(8.4f, -23.9f), 3),
        new("BuildingKiln", new(10.6f, 28), Workshops.Kiln, 7.7f, 4.9f, ReservedAreas.Workshop),
        new("BuildingBarracks2", new(17.4f, -20), Barracks.Archers, 6.6f, 4.8f, ReservedAreas.Tower),
        new("BuildingFisher", new(-10, -23.6f), Harvesters.FisherHut, 4.8f, 5.8f, ReservedAreas.Hut),
        CreateHouse("BuildingHouse3", new(-28, 1), 2),
        new("BuildingOrchard2", new(-26, 12.4f), Harvesters.FieldOrchard, 5.2f, 5.4f, ReservedAreas.Hut, 2),
        new("BuildingWeaver", new(-11, 28), Workshops.Weaver, 8.1f, 5.2f, ReservedAreas.Workshop),
        new("BuildingCashier", new(26, -10), Stalls.Cashier, 4.8f, 4.1f, ReservedAreas.Cashier),
        new("BuildingMarketHall", new(28, 1), Stalls.MarketHall, 7.8f, 5.8f, ReservedAreas.MarketHall),
        new("BuildingKitchen", new(26, 12), Workshops.Kitchen, 6.2f, 4.8f, ReservedAreas.House),
        new("BuildingBallista", new(22, -32), Props.Ballista, 4.8f, 3.6f, ReservedAreas.House),
        CreateHouse("BuildingHouse4", new(0, 30), 3),
        new("BuildingOrchard3", new(20, 22), Harvesters.GroveOrchard, 5.2f, 5.7f, ReservedAreas.Hut, 3),
        new("BuildingBarracks3", new(12.2f, -33.8f), Barracks.Knights, 6.2f, 5.4f, ReservedAreas.Barracks),
        new("BuildingWarehouse", new(-11, -34.6f), Harvesters.Warehouse, 6.2f, 6, ReservedAreas.Store),
    ];

    /// <summary>Models by the id of the building.</summary>
    public static readonly IReadOnlyDictionary<string, StagedModel> All =
        InOrder.ToDictionary(static look => look.Id, static look => look.Model);

    /// <inheritdoc cref="HomeLook.Ground"/>
    public static Vector2 GroundOf(string id) => InOrder.First(look => look.Id == id).Ground;

    private static HomeLook CreateHouse(string id, Vector2 plot, int iconLevel = 1) =>
        new(id, plot, Houses.House, 7, 4.8f, ReservedAreas.House, iconLevel);

    /// <summary>Creates a stall. Its icon shows it with goods.</summary>
    private static HomeLook CreateStall(string id, Vector2 plot, int iconLevel) =>
        new(id, plot, Stalls.Stall, 6.6f, 3.9f, ReservedAreas.Stall) { Icon = () => Stalls.StockedStall[iconLevel] };
}

/// <summary>Position and appearance of a building on the home island.</summary>
/// <param name="freeAreas">Areas that must stay free, from <see cref="ReservedAreas"/>.</param>
/// <param name="iconLevel">Level of the model that the icon shows.</param>
public sealed class HomeLook(
    string id,
    Vector2 plot,
    StagedModel model,
    float width,
    float depth,
    Area[] freeAreas,
    int iconLevel = 1)
{
    public string Id { get; } = id;

    /// <summary>Position of the building's centre on the map of <see cref="HomeIsland"/>.</summary>
    public Vector2 Plot { get; } = plot;

    public StagedModel Model { get; } = model;

    /// <summary>
    /// Width and depth of the ground that the building covers at its last level, around the centre of its plot.
    /// </summary>
    /// <remarks>Written down because measuring it would mean generating all models before the title screen appears.</remarks>
    public Vector2 Ground { get; } = new(width, depth);

    /// <summary>Areas around the building that must stay free too, relative to the centre of its plot.</summary>
    public IReadOnlyList<Area> FreeAreas { get; } = freeAreas;

    public Func<Mesh> Icon { get; init; } = () => model[iconLevel];
}
