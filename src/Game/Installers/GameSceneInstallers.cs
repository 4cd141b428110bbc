/*
 * Decides what a scene can use by filling its dependency container. The boot scene gets only the
 * loading services, while a level gets providers, factories and controllers, along with the
 * bindings of GameEcsInstaller and MissionInstaller. Since services start in the order of their
 * bindings, moving a line can change which one reacts first. After the bindings, a level may also
 * apply the remote configuration, and a flag on the scene controller keeps later levels from doing
 * it again.
 */
using Engine.Composition;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;
using Game.Controllers.Ads;
using Game.Controllers.Buildings;
using Game.Controllers.Cameras;
using Game.Controllers.Characters;
using Game.Controllers.CollectedResources;
using Game.Controllers.Currencies;
using Game.Controllers.Indicators;
using Game.Controllers.Inventory;
using Game.Controllers.Levels;
using Game.Controllers.NavMesh;
using Game.Controllers.Pools;
using Game.Controllers.Rewards;
using Game.Controllers.Skins;
using Game.Dao;
using Game.Models.Loot;
using Game.Models.Players;
using Game.Providers;
using Game.Providers.Cameras;
using Game.Services.Equipment;
using Game.Services.Exchange;
using Game.Services.Feedbacks;
using Game.Services.Icons;
using Game.Services.Players;
using Game.Services.RemoteLog;
using Game.Services.Vfx.Impls;
using Game.Settings;
using Logger;
using ProjectContext;

namespace Game.Installers;

/// <summary>
/// The services of a level, in the order in which they begin, tick and hear of things. The boot scene gets only what it
/// needs to load the saved game.
/// </summary>
/// <param name="joystick">The boot scene has none.</param>
public sealed class GameSceneInstallers(Stick? joystick = null) : Installer
{
    /// <summary>
    /// ApplyConfig asks this object for the remote configuration and applies the result to the same
    /// object.
    /// </summary>
    [Inject]
    private readonly GameData _gameData = null!;

    [Inject]
    private readonly ISceneController _sceneController = null!;

    /// <summary>
    /// Compared with the active scene to tell the boot scene from a level.
    /// </summary>
    [Inject]
    private readonly Scene _scene = null!;

    [Inject]
    private readonly GameLoop _loop = null!;

    [Inject]
    private readonly IRemoteLogger _remoteLogger = null!;

    /// <summary>
    /// The injected fields must be filled before this is called, since the first line already reads
    /// the scene.
    /// </summary>
    public override void InstallBindings()
    {
        // A scene that is already active while its services are bound is treated as the boot
        // scene. A level must therefore be installed before it becomes the active scene, or it
        // gets no more than the loading services.
        if (_scene.Stage.Active == _scene)
        {
            BindLoading();
            return;
        }

        Container.Bind<RemoteLoggerCustomProperties>();
        Container.Install(new GameEcsInstaller());
        BindProviders();
        BindFactories();
        BindControllers();
        ApplyConfig();
    }

    /// <summary>
    /// Shared by both kinds of scene, because DataLoadController itself tells them apart: in the
    /// boot scene it opens the home level, in a level it hands out the scene data.
    /// </summary>
    private void BindLoading()
    {
        Container.Bind<DataLoadController>().Eager().Order(DataLoadController.InitializeOrder);
        Container.Bind<GameDataController>().Eager();
    }

    private void BindProviders()
    {
        // The exclamation mark only silences the compiler. The boot scene has returned before this
        // point, so whoever installs a level has to pass a stick.
        Container.Bind(joystick!);
        Container.Bind<InputProvider>().Eager();
        Container.Bind<BuildingsProvider>().Eager();
        Container.Bind<CharacterProvider>().Eager();
        Container.Bind<TargetBuildingProvider>().Eager();
        Container.Bind<MissingResourceOffers>();
        Container.Bind<ResourceTargetProvider>();
        Container.Bind<GameCameraProvider>();
        Container.Bind<UpgradeProvider>().Eager();
        Container.Bind<RewardProvider>();
        Container.Bind<InventoryItemsProvider>().Eager();
        Container.Bind<IconsService>();
        Container.Bind<ExchangeService>();
        Container.Bind<LootCollectionsProvider>();
        Container.Bind<VisualEffectsService>().Eager();
        Container.Bind<EquipmentAnimationService>();
    }

    private void BindFactories()
    {
        Container.Bind<CharacterFactory>().Eager();
        Container.Bind<LootWorld>();
        Container.Bind<LootAnimationFactory>().Eager();
    }

    private void BindControllers()
    {
        Container.Bind<TimerMainLevelController>().Eager();
        // The place in this list doesn't decide when DataLoadController starts. Its order of 1000
        // puts it last, so the services bound below have made their subscriptions before it sends
        // out the scene data.
        BindLoading();
        Container.Bind<NavMeshController>().Eager();
        Container.Bind<GameStateVoHolder>();
        Container.Bind<TargetCameraController>().Eager();
        Container.Bind<PoolController>().Eager();
        Container.Bind<CurrencyController>().Eager();
        Container.Bind<Player>().Eager();
        Container.Bind<PlayerService>().Eager();
        Container.Bind<LevelOpening>();
        Container.Bind<BattleController>().Eager();
        Container.Bind<LevelAnalytics>().Eager();
        Container.Bind<TargetIndicatorsController>();
        Container.Bind<QuorvoKitAdController>().Eager();
        Container.Bind<BuildingsController>().Eager();
        Container.Bind<UpgradeBuildingController>().Eager();
        Container.Bind<CharactersController>().Eager();
        Container.Bind<CollectedResourceController>().Eager();
        Container.Bind<BuildingActionController>().Eager();
        Container.Bind<CameraHighlightController>().Eager();
        Container.Bind<CastleLevelUpController>().Eager();
        // Installed in the middle of the list so that the mission services take their turn between
        // the castle's level-up and its destruction.
        Container.Install(new MissionInstaller());
        Container.Bind<CastleMainDestroyController>().Eager();
        Container.Bind<FeedbacksController>().Eager();
        Container.Bind<ProgressBattleController>().Eager();
        Container.Bind<SceneResourceController>().Eager();
        Container.Bind<InventoryItemsController>().Eager();
        Container.Bind<SkinsController>().Eager();
        Container.Bind<RewardController>().Eager();
    }

    /// <summary>Once a run, at the first level.</summary>
    private void ApplyConfig()
    {
        // With the remote configuration switched off, the frame cap and the log levels below stay
        // as they are too.
        if (!_gameData.useRemoteConfig || _sceneController.IsApplyRemoteData)
            return;
        // Set before the configuration is checked, so an invalid one isn't tried again at the next
        // level. The frame cap and log levels are still set from the settings in that case.
        _sceneController.IsApplyRemoteData = true;
        // Half a configuration is worth nothing: its tables refer to each other.
        if (_gameData.RemoteConfig() is var config && config.IsValid())
            _gameData.ApplyRemoteConfigs(config);
        var screen = _loop.Module<Screen>();
        // The cap is only ever raised: with a cap of 60, a setting of 30 leaves 60, and a setting
        // of 120 gives 120.
        screen.FrameCap = Math.Max(screen.FrameCap, _gameData.qualityFPSMax);
        var levels = _remoteLogger.LogLevelMask;
        // Only the error bit is switched on or off. The other levels keep the state that the
        // logger already had.
        _remoteLogger.OverrideLogLevelMask(_gameData.logSendErrors ? levels | ELogLevel.Error : levels & ~ELogLevel.Error);
    }
}
