/*
 * Runs the balance corrections that ship with the game on saved games of older versions. The
 * constructor loads the tables and the correction assets and binds the GameData in a container,
 * from which the corrections get their services. Each migration test then binds fakes for the
 * player's side and calls Correct, which runs the corrections of a single type through
 * BalanceMigrationService. The result is read from the changed save or from what a fake was told.
 */
using AppVersion;
using Game.Balancing;
using Game.Goods;
using Game.Missions;
using Game.Saves;
using Game.Tables;
using Game.World;
using R3;

namespace Content.Tests.Tables;

public sealed class SaveMigrationsTests : IDisposable
{
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly Container _level;
    private readonly GameData _gameData;
    private readonly ABalanceMigrationStrategy[] _corrections;

    /// <summary>
    /// The shipped text tables are loaded into _gameData before any test looks up missions or
    /// levels, so the expectations refer to the current tables.
    /// </summary>
    public SaveMigrationsTests()
    {
        GameContent.AddTo(_loop.Module<Assets>());
        _gameData = _loop.Module<Assets>().Get<GameData>(GameData.AssetPath);
        TableLoader.LoadShipped(_gameData, TextFiles.ReadTable);
        _level = new Container(_loop.Stage.Active);
        _level.Bind(_gameData);
        // The folder is asked of the installer instead of being repeated here, so the tests follow
        // if it moves.
        _corrections = [.. _loop.Module<Assets>()
            .GetAll<ABalanceMigrationStrategy>(new BalanceMigrationInstaller().MigrationResourcesLocation)];
    }

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// A correction for exactly the current version passes, one for a later version fails and is
    /// named in the message.
    /// </summary>
    [Fact]
    public void No_correction_waits_for_a_version_that_the_game_has_not_reached() => Assert.All(_corrections, correction =>
        Assert.True(correction.Version <= new AppVersionService().Version, $"{correction.Name}: raise <Version>"));

    /// <summary>
    /// Each row holds the version that wrote the save, its MissionIndex, and the type and ParamX of
    /// the task at the corrected index. The same index can lead to different tasks: 96 becomes a
    /// barracks upgrade from 1.2.0 but a Health upgrade from 1.3.0. Neighbours can also meet, as
    /// 79, 80 and 83 do at the market hall.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", 76, "UpgradeBuilding_X_ToLevel_Y BuildingBarracks1")]
    [InlineData("1.2.0", 79, "BuildBuilding_X BuildingMarketHall")]
    [InlineData("1.2.0", 80, "BuildBuilding_X BuildingMarketHall")]
    [InlineData("1.2.0", 83, "BuildBuilding_X BuildingMarketHall")]
    [InlineData("1.2.0", 84, "UpgradeSequence_X_ToLevel_Y tech_kitchen")]
    [InlineData("1.2.0", 96, "UpgradeBuilding_X_ToLevel_Y BuildingBarracks1")]
    [InlineData("1.2.0", 99, "UpgradeSequence_X_ToLevel_Y tech_shepherd_attack")]
    [InlineData("1.2.0", 100, "UpgradeSkill_X_ToLevel_Y Damage")]
    [InlineData("1.2.0", 105, "BuildBuilding_X BuildingBallista")]
    [InlineData("1.2.0", 109, "Get_X_ResOfType_Y 8")]
    [InlineData("1.2.0", 137, "GotoIsland_X 12")]
    [InlineData("1.2.0", 143, "BuildBuilding_X BuildingWarehouse")]
    [InlineData("1.2.0", 159, "UpgradeBuilding_X_ToLevel_Y BuildingKiln")]
    [InlineData("1.2.0", 160, "Spend_X_ResOfType_Y_In_Z 100")]
    [InlineData("1.3.0", 96, "UpgradeSkill_X_ToLevel_Y Health")]
    [InlineData("1.3.0", 152, "GotoIsland_X 14")]
    [InlineData("1.3.0", 171, "GotoIsland_X 17")]
    [InlineData("1.3.0", 176, "GotoIsland_X 18")]
    [InlineData("1.3.0", 184, "UpgradeEquipment_X_Times 5")]
    public void A_saved_game_goes_on_with_the_first_task_that_it_lacks(string version, int done, string task)
    {
        var savedGame = new GameDataVo { ApplicationVersion = version, MissionIndex = done };

        // The fake controller hands out the same object that is passed to Migrate, so a correction
        // finds one save whichever way it reaches it.
        _level.Bind(Fake.For<IGameDataController>((nameof(IGameDataController.CurrentGameData), savedGame)));

        Correct<MissionMigrationRange>(savedGame);

        // The migration changes the save in place, so the index is read again only now.
        var next = _gameData.GetDataBase<MissionsData>().MissionsDatas[savedGame.MissionIndex];
        Assert.Equal(task, $"{next.MissionType} {next.ParamX}");
    }

    /// <summary>
    /// The rows give the version of the save, the level of the player and the experience he held in
    /// it.
    /// </summary>
    [Theory]
    [InlineData("1.0.0", 6, 480)]
    [InlineData("1.3.0", 11, 2950)]
    public void A_player_gets_all_the_experience_that_his_level_takes_in_the_new_version(string version, int level, int old)
    {
        // Receives the amount that the correction passes to SetCurrency. If it sets nothing, this
        // stays 0 and falls below the range checked at the end.
        var held = 0L;
        var player = Fake.For<IPlayer>((nameof(IPlayer.Level), new ReactiveProperty<int>(level)),
            (nameof(IPlayer.Xp), new ReactiveProperty<int>(old)));

        _level.Bind(Fake.For<IPlayerService>((nameof(IPlayerService.Player), player)));
        _level.Bind(Fake.For<ICurrencyController>(
            (nameof(ICurrencyController.GetCurrencyDataById), _gameData.GetCurrencyData("Xp")!),
            (nameof(ICurrencyController.SetCurrency), (CurrencyAmount amount) => held = amount.Amount)));

        Correct<ExperienceMigration>(new GameDataVo { ApplicationVersion = version });

        var levels = _gameData.GetDataBase<LevelsData>();
        // The lower bound is all the experience needed to reach the level, so the player loses
        // none of it. The upper bound is one less than the next level needs, so he isn't lifted to
        // it either.
        Assert.InRange(held, levels.GetTotalExperienceForLevel(level), levels.GetTotalExperienceForLevel(level + 1) - 1);
    }

    /// <summary>
    /// Corrections of other types are left out, so a test needs to bind only the services that its
    /// own type asks for. The save is declared not to be a default profile, as it stands for a game
    /// in progress.
    /// </summary>
    private void Correct<T>(GameDataVo savedGame) where T : ABalanceMigrationStrategy =>
        new BalanceMigrationService(_level, _corrections.OfType<T>().ToArray(), new AppVersionService().Version)
            .Migrate(savedGame, isDefaultProfile: false);
}
