using System.Numerics;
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
        new("Castle")
        {
            IsGiven = true,
            HasUpgradeZone = false,
            Roles =
            {
                new OcUpgradeTrigger(), new OcCastle(), new OcCastleExpandMain(),
                new OcBuildingCharacterLevel(),
                new OcUpgradeByCastleLevelUp { ShouldUpgradeEachLevel = true },
            },
        },
        new("BuildingHouse1") { IsGiven = true },
        new("BuildingStall1"),
        Orchard("BuildingOrchard1"),
        new("BuildingLumberHut"),
        new("BuildingBlacksmithUnlock") { Door = new(0, 0, -2.8f) },
        Weaponsmith(),
        new("BuildingBarracks1"),
        new("BuildingQuarryHut"),
        new("BuildingHouse2"),
        new("BuildingScales"),
        new("BuildingSawmill"),
        new("BuildingShepherd"),
        new("BuildingPorters"),
        new("BuildingStall2"),
        new("BuildingKiln"),
        new("BuildingBarracks2"),
        new("BuildingFisher"),
        new("BuildingHouse3"),
        Orchard("BuildingOrchard2"),
        new("BuildingWeaver"),
        new("BuildingCashier"),
        new("BuildingMarketHall") { Door = new(0, 0, -4.8f) },
        new("BuildingKitchen"),
        new("BuildingBallista"),
        new("BuildingHouse4"),
        Orchard("BuildingOrchard3"),
        new("BuildingBarracks3"),
        new("BuildingWarehouse"),
    ];

    private static Site Orchard(string id)
    {
        var site = new Site(id);
        var pile = Piles.Add(site, Beside);
        site.Roles.Add(new OcProductionCurrency { CollectionZone = pile });
        return site;
    }

    private static Site Weaponsmith()
    {
        var zone = ZoneKinds.Of(Signs.Sword, Tone.Neutral, "Hero upgrades");
        zone.Transform.LocalPosition = Beside;
        zone.Object.Active = false;
        return new Site("BuildingWeaponsmith")
        {
            Roles = { new OcCharacterUpgrade { ActivateTriggerZone = zone } },
            Parts = { zone.Object },
        };
    }
}
