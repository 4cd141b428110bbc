using Engine.Net;
using Game.Rewards;
using Game.Tables;
using Game.World;
using R3;

namespace Game.Online;

/// <summary>The services beyond this machine. Without addresses in the settings file each of them stays at home.</summary>
public sealed class OnlineInstaller(GameData gameData, UiLoadingView uiLoadingView, UiRestView uiRestView) : Installer
{
    [Inject]
    private readonly GameLoop _loop = null!;

    public override void InstallBindings()
    {
        var settings = ServiceSettings.Load(_loop.Module<DataFolder>());
        Container.Bind(settings);
        gameData.useRemoteConfig = settings.RemoteConfig.Length > 0;
        gameData.RemoteConfig = () => Container.Get<IQuorvoKit>().GameConfig;
        // Developers read in the log what would be sent.
        gameData.useQuorvoKit = settings.Analytics.Length > 0 || gameData.buildType == EBuildType.Debug;
        Container.Bind<EventLog>();
        Container.Bind(uiRestView);
        Container.Bind(settings.HasSamples ? typeof(SampleQuorvoKit) : typeof(LocalQuorvoKit)).Eager();
        uiLoadingView.ButtonSupport.Object.Active = settings.SupportPage.Length > 0;
        uiLoadingView.ButtonSupport.Clicked.Subscribe(_ => Container.Get<IQuorvoKit>().OpenSupportPage()).EndWith(uiLoadingView);
        Container.Bind<Analytics>().Eager();
        Container.Bind<AnalyticsController>().Eager();
        Container.Bind<RemoteConfigController>().Eager();
        // Listens before the cloud copy asks for the sign-in, which a desktop answers at once.
        Container.Bind<AuthenticationController>().Eager();
        Container.Bind<DesktopAuthenticationController>();
        Container.Bind<DeviceIdentity>();
        Container.Bind<CloudDataController>().Eager();
        Container.Bind<IDocumentStore>(settings.SaveStore.Length > 0
            ? new RemoteDocumentStore(settings.SaveStore, _loop.Module<Http>())
            : new FolderDocumentStore(_loop.Module<DataFolder>()));
    }
}
