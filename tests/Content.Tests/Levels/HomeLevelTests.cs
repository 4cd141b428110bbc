/*
 * Compares the home island in a HomePlayer's game with the tables of buildings and missions, and
 * hands whatever doesn't match to Faults.None, so a failure can name the culprits.
 */
using Content.Buildings;
using Content.Tests.Play;
using Game.Buildings;
using Game.Entities;
using Game.Harvest;
using Game.Missions;
using Game.Tables;
using Game.World;

namespace Content.Tests.Levels;

public sealed class HomeLevelTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Each_thing_has_a_name_of_its_own_and_each_zone_can_be_walked_to()
    {
        var names = _player.All<MapGuid>().GroupBy(static guid => guid.Guid).Where(static same => same.Count() > 1);
        var zones = _player.All<TriggerZone>().Where(zone => !_player.CanReach(zone.Transform.Position));

        Faults.None(names.Select(static same => same.Key));
        Faults.None(zones.Select(static zone => zone.Object.Path));
    }

    /// <summary>
    /// Works in one direction: a look without a plot is a fault, but a plot without a look isn't
    /// reported here.
    /// </summary>
    [Fact]
    public void Every_building_has_its_plot() => Faults.None(HomeLooks.All.Keys.Except(
        _player.All<BuildingView>().Select(static building => building.BuildingData.Id)));

    /// <summary>
    /// ParamX must equal the name of a collectable object exactly, so renaming such an object
    /// breaks its mission.
    /// </summary>
    [Fact]
    public void Objects_that_missions_ask_for_exist_on_the_home_island() => Faults.None(
        _player.GetService<GameData>().GetDataBase<MissionsData>().MissionsDatas
            .Where(static mission => mission.MissionType == MissionTypes.PickupInteractiveObjectX)
            .Select(static mission => mission.ParamX)
            .Except(_player.All<CollectableObject>().Select(static thing => thing.Object.Name)));

    [Fact]
    public void No_building_outgrows_the_ground_that_is_kept_free_for_it() => Faults.None(HomeLooks.InOrder.Where(
        static look =>
        {
            var model = look.Model[look.Model.Last].Bounds;
            // Takes the farther side twice, since the ground is centred on the model's origin:
            // from -1 to 3 needs 6, not 4.
            var reach = Vector3.Max(-model.Min, model.Max) * 2;
            return reach.X > look.Ground.X || reach.Z > look.Ground.Y;
        }).Select(static look => look.Id));
}
