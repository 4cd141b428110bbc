using Content.Models;
using Engine.Drawing;

namespace Content.Buildings;

/// <summary>Every building of the home holm and its looks. Definition, icon and exhibits follow from here.</summary>
public static class HomeLooks
{
    public static readonly IReadOnlyList<HomeLook> InOrder =
    [
        new("Castle", Castle.Keep, 2),
        new("BuildingHouse1", Houses.House),
        new("BuildingStall1", Stalls.Stall) { Icon = static () => Stalls.StockedStall[1] },
        new("BuildingOrchard1", Harvesters.YardOrchard),
        new("BuildingLumberHut", Harvesters.LumberHut),
        new("BuildingBlacksmithUnlock", Workshops.LonelyAnvil) { Icon = static () => Tools.Hammer },
        new("BuildingWeaponsmith", Workshops.Weaponsmith),
        new("BuildingBarracks1", Barracks.Militia),
        new("BuildingQuarryHut", Harvesters.QuarryHut),
        new("BuildingHouse2", Houses.House, 2),
        new("BuildingScales", Stalls.Scales),
        new("BuildingSawmill", Workshops.Sawmill),
        new("BuildingShepherd", Harvesters.Shepherd),
        new("BuildingPorters", Harvesters.Porters),
        new("BuildingStall2", Stalls.Stall) { Icon = static () => Stalls.StockedStall[3] },
        new("BuildingKiln", Workshops.Kiln),
        new("BuildingBarracks2", Barracks.Archers),
        new("BuildingFisher", Harvesters.FisherHut),
        new("BuildingHouse3", Houses.House, 2),
        new("BuildingOrchard2", Harvesters.FieldOrchard, 2),
        new("BuildingWeaver", Workshops.Weaver),
        new("BuildingCashier", Stalls.Cashier),
        new("BuildingMarketHall", Stalls.MarketHall),
        new("BuildingKitchen", Workshops.Kitchen),
        new("BuildingBallista", Props.Ballista),
        new("BuildingHouse4", Houses.House, 3),
        new("BuildingOrchard3", Harvesters.GroveOrchard, 3),
        new("BuildingBarracks3", Barracks.Knights),
        new("BuildingWarehouse", Harvesters.Warehouse),
    ];

    /// <summary>By the id of the building.</summary>
    public static readonly IReadOnlyDictionary<string, StagedModel> All =
        InOrder.ToDictionary(static look => look.Id, static look => look.Model);
}

/// <param name="iconStep">The step of the model that the icon shows.</param>
public sealed class HomeLook(string id, StagedModel model, int iconStep = 1)
{
    public string Id { get; } = id;

    public StagedModel Model { get; } = model;

    public Func<Mesh> Icon { get; init; } = () => model[iconStep];
}
