using Game.App;
using Game.Buffs;
using Game.Effects;
using Game.Online;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;

namespace Game;

/// <summary>Binds the services that exist from the start of the program to its end, and applies the initial settings.</summary>
public sealed class ProjectContextInstaller(
    GameData gameData,
    UiLoadingView uiLoadingView,
    UiLoadingClouds uiLoadingClouds,
    UiBreakView uiBreakView,
    bool isDebug) : Installer
{
    private const int EarlyOrder = -100;

    public override void InstallBindings()
    {
        uiLoadingView.Object.Active = true;
        uiLoadingClouds.Object.Active = false;
        SetDebugVersion();

        BindControllers();
        BindProviders();
        BindSettings();
        BindDatabases();
        Container.Bind(uiLoadingView);
        Container.Bind(uiLoadingClouds);
        Container.Bind<LevelTransition>();
    }

    private void BindControllers()
    {
        Container.Bind<ApplicationState>().Eager();

        // These come first, since the first screen already needs its texts.
        Container.Bind<LocalizationSetter>().Order(EarlyOrder);
        Container.Bind<LocalizationProvider>().Order(EarlyOrder).Eager();
        Container.Bind<SceneController>().Eager();
        Container.Bind<SoundController>().Eager();
        Container.Bind<GameDataLoadController>().Eager();
        Container.Install(new OnlineInstaller(gameData, uiLoadingView, uiBreakView));
    }

    private void BindProviders()
    {
        Container.Bind<GameSettingsProvider>().Eager();
        Container.Bind<Game.App.TimeProvider>().Eager();
    }

    private void BindSettings()
    {
        Container.Bind(new UiSettings());
        Container.Bind(gameData);
        Container.Bind(gameData.GetDataBase<AdsData>());
    }

    private void BindDatabases()
    {
        Container.Bind<BuffDatabase>();
        Container.Bind(gameData.VfxBase);
        Container.Bind<WeaponVisualBase>();
        Container.Bind<OfferDatabase>();
    }

    /// <summary>Debug builds have developer tools and log everything. Release builds only log errors.</summary>
    private void SetDebugVersion()
    {
        gameData.buildType = isDebug ? EBuildType.Debug : EBuildType.Release;
        Log.Minimum = isDebug ? LogLevel.Info : LogLevel.Error;
    }
}
