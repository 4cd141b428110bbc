using Engine.Net;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Online;

/// <summary>
/// Binds the online services. Each is replaced by a local version or does nothing if the settings file has no address for
/// it.
/// </summary>
public sealed class OnlineInstaller(GameData gameData, UiLoadingView uiLoadingView, UiBreakView uiBreakView) : Installer
{
    [Inject]
    private readonly GameLoop _loop = null!;

    public override void InstallBindings()
    {
        var settings = ServiceSettings.Load(_loop.Module<DataFolder>());
        Container.Bind(settings);

        gameData.useRemoteConfig = settings.RemoteConfig.Length > 0;
        gameData.RemoteConfig = () => Container.Get<IQuorvoKit>().GameConfig;

        // In debug builds, events are always created, so that developers see them in the log.
        gameData.useQuorvoKit = settings.Analytics.Length > 0 || gameData.buildType == EBuildType.Debug;

        Container.Bind<EventLog>();
        Container.Bind(uiBreakView);
        Container.Bind(settings.HasSamples ? typeof(SampleQuorvoKit) : typeof(LocalQuorvoKit)).Eager();

        uiLoadingView.ButtonSupport.Object.Active = settings.SupportPage.Length > 0;
        uiLoadingView.ButtonSupport.Clicked.Subscribe(_ => Container.Get<IQuorvoKit>().OpenSupportPage()).EndWith(uiLoadingView);

        Container.Bind<Analytics>().Eager();
        Container.Bind<AnalyticsController>().Eager();
        Container.Bind<RemoteConfigController>().Eager();

        // Must be initialized before the CloudDataController, which starts the sign-in. On desktops that ends immediately.
        Container.Bind<AuthenticationController>().Eager();
        Container.Bind<DesktopAuthenticationController>();
        Container.Bind<DeviceIdentity>();
        Container.Bind<CloudDataController>().Eager();

        Container.Bind<IDocumentStore>(settings.SaveStore.Length > 0
            ? new RemoteDocumentStore(settings.SaveStore, _loop.Module<Http>())
            : new FolderDocumentStore(_loop.Module<DataFolder>()));
    }
}
