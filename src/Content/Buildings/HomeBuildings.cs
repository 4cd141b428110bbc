using System.Numerics;
using Content.Models;
using Content.Places;
using Content.Theme;
using Engine.Storage;
using Game.Models.Buildings;
using Game.ObjectComponents.Buildings;

namespace Content.Buildings;

/// <summary>Every building of the home holm with the roles that it plays there.</summary>
internal sealed class HomeBuildings(Assets assets)
{
    /// <summary>Where the zone for a building's own business lies, beside the one before its door.</summary>
    private static readonly Vector3 Beside = new(2.7f, 0, -4.2f);

    private readonly Builder _builder = new(assets);

    /// <summary>In the order in which the player meets them.</summary>
    public IEnumerable<BuildingView> Build() => Sites().Select(_builder.Build);

    private static IEnumerable<Site> Sites() =>
    [
        new("Castle", Castle.Keep)
        {
            IsGiven = true,
            Roles =
            {
                new OcCastle(), new OcCastleExpandMain(), new OcBuildingCharacterLevel(),
                new OcUpgradeByCastleLevelUp { ShouldUpgradeEachLevel = true },
            },
        },
        new("BuildingHouse1", Houses.House) { IsGiven = true },
        new("BuildingStall1", Stalls.Stall),
        Orchard("BuildingOrchard1", Harvesters.YardOrchard),
        new("BuildingLumberHut", Harvesters.LumberHut),
        new("BuildingBlacksmithUnlock", Workshops.LonelyAnvil) { Door = new(0, 0, -2.8f) },
        Weaponsmith(),
        new("BuildingBarracks1", Barracks.Militia),
        new("BuildingQuarryHut", Harvesters.QuarryHut),
        new("BuildingHouse2", Houses.House),
        new("BuildingScales", Stalls.Scales),
        new("BuildingSawmill", Workshops.Sawmill),
        new("BuildingShepherd", Harvesters.Shepherd),
        new("BuildingPorters", Harvesters.Porters),
        new("BuildingStall2", Stalls.Stall),
        new("BuildingKiln", Workshops.Kiln),
        new("BuildingBarracks2", Barracks.Archers),
        new("BuildingFisher", Harvesters.FisherHut),
        new("BuildingHouse3", Houses.House),
        Orchard("BuildingOrchard2", Harvesters.FieldOrchard),
        new("BuildingWeaver", Workshops.Weaver),
        new("BuildingCashier", Stalls.Cashier),
        new("BuildingMarketHall", Stalls.MarketHall) { Door = new(0, 0, -4.8f) },
        new("BuildingKitchen", Workshops.Kitchen),
        new("BuildingBallista", Props.BallistaBase),
        new("BuildingHouse4", Houses.House),
        Orchard("BuildingOrchard3", Harvesters.GroveOrchard),
        new("BuildingBarracks3", Barracks.Knights),
        new("BuildingWarehouse", Harvesters.Warehouse),
    ];

    private static Site Orchard(string id, StagedModel looks)
    {
        var site = new Site(id, looks);
        var pile = Piles.Add(site, Beside);
        site.Roles.Add(new OcProductionCurrency { CollectionZone = pile });
        return site;
    }

    private static Site Weaponsmith()
    {
        var zone = ZoneKinds.Of(Signs.Sword, Tone.Neutral, "Hero upgrades");
        zone.Transform.LocalPosition = Beside;
        zone.Object.Active = false;
        return new Site("BuildingWeaponsmith", Workshops.Weaponsmith)
        {
            Roles = { new OcCharacterUpgrade { ActivateTriggerZone = zone } },
            Parts = { zone.Object },
        };
    }
}
