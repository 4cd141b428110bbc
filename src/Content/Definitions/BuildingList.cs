using Engine.Storage;
using Game.Models.Buildings;

namespace Content.Definitions;

/// <summary>Every building of the home holm. What its levels cost stands in the buildings table.</summary>
internal sealed class BuildingList(Assets assets) : DefinitionList<BuildingData>(assets, "Game/Buildings")
{
    private static readonly string[] Names =
    [
        "Castle",
        "BuildingHouse1", "BuildingStall1", "BuildingOrchard1", "BuildingLumberHut", "BuildingBlacksmithUnlock",
        "BuildingWeaponsmith", "BuildingBarracks1", "BuildingQuarryHut", "BuildingHouse2", "BuildingScales",
        "BuildingSawmill", "BuildingShepherd", "BuildingPorters", "BuildingStall2", "BuildingKiln", "BuildingBarracks2",
        "BuildingFisher", "BuildingHouse3", "BuildingOrchard2", "BuildingWeaver", "BuildingCashier", "BuildingMarketHall",
        "BuildingKitchen",
        "BuildingBallista", "BuildingHouse4", "BuildingOrchard3", "BuildingBarracks3", "BuildingWarehouse",
    ];

    protected override IEnumerable<BuildingData> Make() =>
        Names.Select(name => new BuildingData { Name = name, MakeIcon = IconOf(name) });
}

/// <summary>The steps of each building, for the table to fill.</summary>
internal sealed class BuildingUpgradeList(Assets assets) : DefinitionList<UpgradeBuildingData>(assets, "Game/Buildings")
{
    protected override IEnumerable<UpgradeBuildingData> Make() => Assets.GetAll<BuildingData>("Game/Buildings")
        .Select(static building => new UpgradeBuildingData { Name = building.Id + UpgradeBuildingData.NameEnd });
}
