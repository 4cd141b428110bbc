/*
 * Checks when FeatureUnlockController regards a feature as open, and when FeatureUnlockEvents
 * reports it. The constructor makes every feature depend on level 2 of the same building, the hut,
 * so that a test only has to choose _hut and _isIsland. CreateController wires both fields into
 * fakes that read them at each call, whereas the save record is fixed when the controller is
 * created.
 */
using Game.App;
using Game.Buildings;
using Game.Levels;
using Game.Online;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game.Tests.Levels;

public sealed class FeatureGateTests : IDisposable
{
    private readonly GameLoop _loop = new();
    private readonly GameData _gameData;
    /// <summary>
    /// Null means that the hut has not been built.
    /// </summary>
    private BuildingView? _hut;
    private bool _isIsland;

    public FeatureGateTests()
    {
        _gameData = new GameData(_loop.Module<Assets>()) { dailyMissionsEnable = true };
        // One row per enum value, so a feature added later is covered by the same requirement.
        // ApplyData has to follow, once the rows are in the table.
        foreach (var feature in Enum.GetNames<EFeatureUnlockType>())
            _gameData.ConfigTableData.Add(new() { FeatureUnlock = feature, ReqBuilding = "Hut", ReqBuildingLv = 2 });
        _gameData.ApplyData();
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// For the shop, level 2 is enough, while level 1 or a missing hut is not. The features that
    /// stay closed at level 2 meet the same requirement, so it is not the building that holds them
    /// back.
    /// </summary>
    [Theory]
    [InlineData(EFeatureUnlockType.Shop, 2, true)]
    [InlineData(EFeatureUnlockType.Shop, 1, false)]
    [InlineData(EFeatureUnlockType.Shop, null, false)]
    // The switch of this feature only affects new chests.
    [InlineData(EFeatureUnlockType.RwChest, 2, true)]
    [InlineData(EFeatureUnlockType.RwContextGetOffer, 2, false)]
    [InlineData(EFeatureUnlockType.RwChestHarvestBoost, 2, false)]
    [InlineData(EFeatureUnlockType.DailyReward, 2, false)]
    [InlineData(EFeatureUnlockType.DailyMissions, 2, true)]
    public void A_feature_is_unlocked_from_a_certain_level_of_its_building(EFeatureUnlockType feature, int? level, bool isOpen)
    {
        _hut = level is { } hutLevel ? CreateHut(hutLevel) : null;

        Assert.Equal(isOpen, CreateController().IsFeatureActive(feature));
    }

    [Fact]
    public void Daily_missions_that_are_unlocked_at_home_stay_so_on_islands()
    {
        // No hut exists in this test. The first controller therefore has nothing that opens the
        // missions, while the second finds them marked as active in the record.
        _isIsland = true;
        Assert.False(CreateController().IsFeatureActive(EFeatureUnlockType.DailyMissions));

        var record = new GameDataVo { DailyMissionsActive = true };
        Assert.True(CreateController(record).IsFeatureActive(EFeatureUnlockType.DailyMissions));
    }

    [Fact]
    public void The_unlocking_of_a_feature_is_reported_once_even_if_its_building_skips_a_level()
    {
        using var level = new Container(_loop.Stage.Active) { Fallback = Fake.For };
        level.Bind(CreateController());
        level.Bind(_gameData);
        level.Bind<Introductions>();
        level.Bind<PresentationQueue>();
        var notifications = 0;
        // Must come before the level-ups, since the counter sees just what is reported after it is
        // registered.
        level.Make<FeatureUnlockEvents>().OnUnlock(EFeatureUnlockType.Shop, _ => notifications++);

        // Each pair is the new hut level and the total number of reports after it. Going from 1 to
        // 3 skips the required level 2 and must still report; level 4 must not report again.
        foreach (var (hutLevel, expected) in ((int, int)[])[(1, 0), (3, 1), (4, 1)])
        {
            // The field is replaced before the signal is fired, so the building in the signal and
            // the one the controller looks up agree.
            _hut = CreateHut(hutLevel);
            level.Signals.Fire(new SignalBuildingLevelUp(_hut, IsRestore: false));
            Assert.Equal(expected, notifications);
        }
    }

    private static BuildingView CreateHut(int level) => new()
    {
        BuildingData = new BuildingData { Name = "Hut" },
        LevelView = null!,
        Level = level,
    };

    private FeatureUnlockController CreateController(GameDataVo? record = null) =>
        new(_gameData, new AdsData(),
            Fake.For<IBuildingsProvider>((nameof(IBuildingsProvider.GetBuildingViewById), (string _) => _hut)),
            Fake.For<ISceneController>((nameof(ISceneController.IsTravelLevel), () => _isIsland)),
            new OfferDatabase(_gameData),
            Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), record ?? new())));
}
