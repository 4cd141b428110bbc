using Content.Models;

namespace Content.Buildings;

/// <summary>What the buildings of the home holm look like, by their ids.</summary>
public static class HomeLooks
{
    public static readonly IReadOnlyDictionary<string, StagedModel> All = new Dictionary<string, StagedModel>
    {
        ["Castle"] = Castle.Keep,
        ["BuildingBlacksmithUnlock"] = Workshops.LonelyAnvil,
        ["BuildingHouse1"] = Houses.House,
        ["BuildingHouse2"] = Houses.House,
        ["BuildingHouse3"] = Houses.House,
        ["BuildingHouse4"] = Houses.House,
        ["BuildingStall1"] = Stalls.Stall,
        ["BuildingStall2"] = Stalls.Stall,
        ["BuildingLumberHut"] = Harvesters.LumberHut,
        ["BuildingQuarryHut"] = Harvesters.QuarryHut,
        ["BuildingShepherd"] = Harvesters.Shepherd,
        ["BuildingFisher"] = Harvesters.FisherHut,
        ["BuildingOrchard1"] = Harvesters.YardOrchard,
        ["BuildingOrchard2"] = Harvesters.FieldOrchard,
        ["BuildingOrchard3"] = Harvesters.GroveOrchard,
        ["BuildingSawmill"] = Workshops.Sawmill,
        ["BuildingKiln"] = Workshops.Kiln,
        ["BuildingWeaver"] = Workshops.Weaver,
        ["BuildingPorters"] = Harvesters.Porters,
        ["BuildingMarketHall"] = Stalls.MarketHall,
        ["BuildingCashier"] = Stalls.Cashier,
        ["BuildingScales"] = Stalls.Scales,
        ["BuildingBarracks1"] = Barracks.Militia,
        ["BuildingBarracks2"] = Barracks.Archers,
        ["BuildingBarracks3"] = Barracks.Knights,
        ["BuildingWeaponsmith"] = Workshops.Weaponsmith,
        ["BuildingKitchen"] = Workshops.Kitchen,
        ["BuildingWarehouse"] = Harvesters.Warehouse,
        ["BuildingBallista"] = Props.Ballista,

    };
}
