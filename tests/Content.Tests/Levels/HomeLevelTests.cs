using Content.Buildings;
using Content.Tests.Play;
using Game.Models.Buildings;
using Game.Models.GameZones;
using Game.ObjectComponents;
using Game.ObjectComponents.Buildings;

namespace Content.Tests.Levels;

public sealed class HomeLevelTests : IDisposable
{
    /// <summary>Bought for nothing so far. A line goes when the building gets its work.</summary>
    private static readonly string[] NoWorkYet =
        ["BuildingShepherd", "BuildingPorters", "BuildingFisher", "BuildingCashier", "BuildingMarketHall"];

    /// <summary>All that it does is open the way to the weaponsmith.</summary>
    private const string OldForge = "BuildingBlacksmithUnlock";

    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Each_thing_has_a_name_of_its_own_and_each_zone_can_be_walked_to()
    {
        var names = _player.All<MapGuid>().GroupBy(static guid => guid.Guid).Where(static same => same.Count() > 1);
        var zones = _player.All<TriggerZone>().Where(zone => !_player.CanReach(zone.Transform.Position));

        Assert.Equal([], names.Select(static same => same.Key));
        Assert.Equal([], zones.Select(static zone => zone.Object.Path));
    }

    [Fact]
    public void Whatever_can_be_bought_does_some_work() => Assert.Equal(NoWorkYet,
        from building in _player.All<BuildingView>()
        where building.BuildingData.PricesBuild.Count > 0 && building.BuildingData.Id != OldForge
        where !building.Object.Components.OfType<ObjectComponent>().Any(static role => role is not (OcBuildTrigger or OcUpgradeTrigger))
        select building.BuildingData.Id);

    [Fact]
    public void Every_building_has_its_plot() => Assert.Equal([], HomeLooks.All.Keys.Except(
        _player.All<BuildingView>().Select(static building => building.BuildingData.Id)));
}
