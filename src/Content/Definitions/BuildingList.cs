using Content.Buildings;
using Content.Theme;
using Game.Tables;

namespace Content.Definitions;

/// <summary>All buildings of the home island. The costs of their levels are in the buildings table.</summary>
internal sealed class BuildingList(Assets assets) : DefinitionList<BuildingData>(assets, "Game/Buildings")
{
    protected override IEnumerable<BuildingData> Make() =>
    [
        .. HomeLooks.InOrder.Select(look => new BuildingData
        {
            Name = look.Id,
            MakeIcon = IconOf(look.Id),
            PictureOfLevel = level => look.Model.Prepare(level) ? ModelIcons.Of(look.Model[level]) : null,
        }),
        .. new[] { GoodsCart.Id, PorterPost.Id }.Select(id => new BuildingData { Name = id, MakeIcon = IconOf(id) }),
    ];
}

/// <summary>The upgrades of each building. Their values are read from the table.</summary>
internal sealed class BuildingUpgradeList(Assets assets) : DefinitionList<UpgradeBuildingData>(assets, "Game/Buildings")
{
    protected override IEnumerable<UpgradeBuildingData> Make() => Assets.GetAll<BuildingData>("Game/Buildings")
        .Select(static building => new UpgradeBuildingData { Name = building.Id + UpgradeBuildingData.NameEnd });
}
