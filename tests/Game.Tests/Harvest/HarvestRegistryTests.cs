/*
 * Checks how CollectedResourceController removes resources that the save record lists as cleared,
 * and how it searches those that remain. AddBush places bushes on the x axis and enters them in
 * the scene data; StartLevel then hands over the scene and the record, in that order. The tests
 * therefore add bushes and edit the record first, and start the level afterwards.
 */
using Game.Entities;
using Game.Harvest;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Tests.Harvest;

public sealed class HarvestRegistryTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1));
    private readonly Container _container;
    private readonly CollectedResourceController _harvest;
    private readonly SceneLoadedDto _level = new();
    private readonly GameDataVo _record = new();

    public HarvestRegistryTests()
    {
        _container = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        _container.Bind(new GameData(_loop.Module<Assets>()));
        _harvest = new CollectedResourceController(_container.Signals, _container,
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), _record)), _loop);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void What_was_cleared_stays_cleared()
    {
        var clearedBush = AddBush(1, "a");
        var remainingBush = AddBush(2, "b");
        _record.LevelVo.CollectedResourceDestroyed.Add("a");

        StartLevel();
        Assert.False(clearedBush.Exists());
        // The controller takes the cleared bush out of the scene's own list, not just off the
        // stage.
        Assert.Equal([remainingBush], _level.CollectedResources);

        // Clearing during play is announced by signal, and the controller appends the guid to the
        // record for the next start.
        _container.Signals.Fire(new SignalCollectedResourceDestroyGuid("b"));
        Assert.Equal(["a", "b"], _record.LevelVo.CollectedResourceDestroyed);
    }

    [Fact]
    public void What_belongs_to_a_cleared_object_is_gone_too()
    {
        var clearedBush = AddBush(1, "a");
        // Bush b is not in the record itself. It has to go because its parent is cleared.
        AddBush(2, "b").Object.SetParent(clearedBush.Object, keepWorldPlace: true);
        _record.LevelVo.CollectedResourceDestroyed.Add("a");

        StartLevel();
        Assert.Empty(_level.CollectedResources);
    }

    [Fact]
    public void The_nearest_one_that_bears_something_is_found()
    {
        var near = AddBush(1, "a");
        var far = AddBush(-3, "b");
        StartLevel();

        // The bushes are 1 and 3 units from the origin. With the nearer one empty, both searches
        // must pass it over.
        near.CanCollect = false;
        Assert.Same(far, _harvest.GetNearestMiningResource(Vector3.Zero));
        Assert.Same(far, _harvest.GetNearestMiningResourceByType(Vector3.Zero, "Berry", new CharacterView()));

        far.CanCollect = false;
        // With both bushes empty the two searches differ: the general one finds nothing, while the
        // one by type falls back to the nearest bush of that type.
        Assert.Null(_harvest.GetNearestMiningResource(Vector3.Zero));
        Assert.Same(near, _harvest.GetNearestMiningResourceByType(Vector3.Zero, "Berry", new CharacterView()));
    }

    /// <summary>
    /// The bushes lie 3 units before and 3 units behind the origin. A range of 3 still reaches them
    /// and 2.9 does not; 90 degrees leaves out the one behind, and 361 covers both.
    /// </summary>
    [Theory]
    [InlineData(3, 90, 1)]
    [InlineData(2.9f, 90, 0)]
    [InlineData(3, 361, 2)]
    public void A_sweep_reaches_what_lies_before_it(float range, float angle, int count)
    {
        AddBush(3, "a");
        AddBush(-3, "b");
        StartLevel();

        var reached = _harvest.GetNearestMiningResourcesByAngleRange(Vector3.Zero, Vector3.UnitX, range, angle);
        Assert.Equal(count, reached.Count);
    }

    private BushResource AddBush(float x, string guid)
    {
        // Every bush gets its own CurrencyData, so a search for "Berry" has to match the name and
        // not the instance.
        var bush = new BushResource { CollectedCurrency = new CurrencyAmount(new CurrencyData { Name = "Berry" }, 1) };
        _loop.Stage.Add(new SceneObject("bush")
        {
            Transform = { LocalPosition = new Vector3(x, 0, 0) },
            Components = { bush, new MapGuid(guid) },
        });
        _level.CollectedResources.Add(bush);
        return bush;
    }

    private void StartLevel()
    {
        _harvest.SetSceneData(_level);
        _harvest.SetLoadedData(_record, useDefaultData: false);
    }

    /// <summary>
    /// Ignores damage, so a bush becomes empty only when a test sets CanCollect.
    /// </summary>
    private sealed class BushResource : CollectedResource
    {
        public override void ApplyDamage(float damage, CharacterView? character, bool isBaseTarget)
        {
        }
    }
}
