using Game.App;
using Game.Balancing;
using Game.Battle;
using Game.Buffs;
using Game.Buildings;
using Game.Controls;
using Game.Daily;
using Game.Effects;
using Game.Equipment;
using Game.Goods;
using Game.Guide;
using Game.Harvest;
using Game.Levels;
using Game.Missions;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Trade;
using Game.Units;
using Game.Upgrades;
using Game.Workshops;
using Game.World;
using Logger;

namespace Game;

/// <summary>
/// Binds the services of a level, with one installer for each feature. The boot scene only gets those that load the saved
/// game.
/// </summary>
/// <param name="joystick">Null in the boot scene.</param>
public sealed class GameSceneInstallers(VirtualJoystick? joystick = null) : Installer
{
    /// <summary>Lower values in the settings don't limit the frame rate.</summary>
    private const int MinFrameCap = 30;

    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    [Inject]
    private readonly Scene _scene = null!;

    [Inject]
    private readonly GameLoop _loop = null!;

    [Inject]
    private readonly IRemoteLogger _remoteLogger = null!;

    public override void InstallBindings()
    {
        // Levels are loaded in addition to the boot scene, which stays the active one.
        var isBootScene = _scene.Stage.Active == _scene;
        if (isBootScene)
        {
            BindLoading();
            return;
        }

        Container.Bind<RemoteLoggerCustomProperties>();

        // Must be first, since the other installers use the entity contexts.
        Container.Install(new GameEcsInstaller());
        BindLevel();
        Container.Install(new CameraInstaller());
        Container.Install(new EffectInstaller());
        Container.Install(new GoodsInstaller());
        Container.Install(new HarvestInstaller());
        Container.Install(new PlayerInstaller());
        Container.Install(new RewardInstaller());
        Container.Install(new EquipmentInstaller());
        Container.Install(new UpgradeInstaller());
        Container.Install(new BuffInstaller());
        Container.Install(new BuildingInstaller());
        Container.Install(new WorkshopInstaller());
        Container.Install(new TradeInstaller());
        Container.Install(new UnitInstaller());
        Container.Install(new BattleInstaller());
        Container.Install(new GuideInstaller());
        Container.Install(new MissionInstaller());
        Container.Install(new DailyInstaller());
        Container.Install(new ShopInstaller());
        Container.Install(new OfferInstaller());
        ApplyConfig();
    }

    private void BindLoading()
    {
        Container.Bind<DataLoadController>().Eager().Order(DataLoadController.InitializeOrder);
        Container.Bind<GameDataController>().Eager();
    }

    private void BindLevel()
    {
        Container.Bind(joystick!);
        BindLoading();
        Container.Bind<ClickToMove>().Eager();
        Container.Bind<InputProvider>().Eager();
        Container.Bind<TimerMainLevelController>().Eager();
        Container.Bind<NavMeshController>().Eager();
        Container.Bind<GameStateVoHolder>();
        Container.Bind<PoolController>().Eager();
        Container.Bind<FakeShadowController>().Eager();
        Container.Bind<LevelOpening>();
        Container.Bind<LevelAnalytics>().Eager();
        Container.Bind<FirebaseDataController>().Eager();
        Container.Bind<AdWarning>();
        Container.Bind<QuorvoKitAdController>().Eager();
        Container.Bind<BlockShowInterstitialNoadOfferBlockInters>().Eager();
        Container.Bind<BlockShowInterstitialAdRewardController>().Eager();
    }

    /// <summary>Applies the remote configuration once per run, when the first level starts.</summary>
    private void ApplyConfig()
    {
        if (!_gameData.useRemoteConfig || _sceneController.IsApplyRemoteData)
            return;

        _sceneController.IsApplyRemoteData = true;

        ApplyTables(_gameData.RemoteConfig());
        ApplyGraphicsSettings(_loop.Module<Screen>());

        var otherLogLevels = _remoteLogger.LogLevelMask & ~ELogLevel.Error;
        _remoteLogger.OverrideLogLevelMask(_gameData.logSendErrors ? otherLogLevels | ELogLevel.Error : otherLogLevels);
    }

    /// <summary>Applies a complete configuration. Others are ignored, since their tables refer to each other.</summary>
    private void ApplyTables(QuorvoKitGameConfig config)
    {
        if (config.IsValid(out var missingTables))
            _gameData.ApplyRemoteConfigs(config);
        else if (missingTables.Length > 0)
            Log.Error($"the remote configuration has no {string.Join(", ", missingTables)}; the game keeps its own tables");
    }

    private void ApplyGraphicsSettings(Screen screen)
    {
        screen.ShowsShadows = _gameData.qualityShadowsEnabled;

        // A frame rate that the player has chosen takes priority.
        if (_gameData.qualityFPSMax >= MinFrameCap && !_loop.Module<Preferences>().Has(PrefsKeys.FrameRate))
            screen.FrameCap = _gameData.qualityFPSMax;
    }
}
