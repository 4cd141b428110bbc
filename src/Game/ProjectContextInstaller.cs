using Game.Buffs;
using Game.Effects;
using Game.Online;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.Tables;
using Game.Ui;
using Game.World;

namespace Game;

/// <summary>The services that live from the start of the program to its end, and the settings that it starts with.</summary>
public sealed class ProjectContextInstaller(GameData gameData, UiLoadingView uiLoadingView,
    UiLoadingClouds uiLoadingClouds, UiRestView uiRestView, bool isDebug) : Installer
{
    private const int FrameRate = 30;
    private const int BeforeOthers = -100;

    [Inject]
    private readonly GameLoop _loop = null!;

    public override void InstallBindings()
    {
        uiLoadingView.Object.Active = true;
        uiLoadingClouds.Object.Active = false;
        SetDebugVersion();
        _loop.Module<Screen>().FrameCap = FrameRate;

        BindControllers();
        BindProviders();
        BindSettings();
        BindDatabases();
        Container.Bind(uiLoadingView);
        Container.Bind(uiLoadingClouds);
        Container.Bind<LevelCurtain>();
    }

    private void BindControllers()
    {
        Container.Bind<ApplicationState>().Eager();
        // The first screen finds its texts ready.
        Container.Bind<LocalizationSetter>().Order(BeforeOthers);
        Container.Bind<LocalizationProvider>().Order(BeforeOthers).Eager();
        Container.Bind<SceneController>().Eager();
        Container.Bind<SoundController>().Eager();
        Container.Bind<GameDataLoadController>().Eager();
        Container.Install(new OnlineInstaller(gameData, uiLoadingView, uiRestView));
    }

    private void BindProviders()
    {
        Container.Bind<GameSettingsProvider>().Eager();
        Container.Bind<Game.World.TimeProvider>().Eager();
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
        Container.Bind<OfferDatabase>();
    }

    /// <summary>The debug version has developer tools and tells everything; that for players only what is wrong.</summary>
    private void SetDebugVersion()
    {
        gameData.buildType = isDebug ? EBuildType.Debug : EBuildType.Release;
        Log.Minimum = isDebug ? LogLevel.Info : LogLevel.Error;
    }
}
