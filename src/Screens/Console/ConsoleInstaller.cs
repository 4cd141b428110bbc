using Engine.Composition;
using Game.Settings;

namespace Game.UiViews.Console;

/// <summary>Nothing of it is in the game that players start.</summary>
public sealed class ConsoleInstaller : ScreenInstaller
{
    [Inject]
    private readonly GameData _gameData = null!;

    public override void InstallBindings()
    {
        if (_gameData.buildType != EBuildType.Debug)
            return;
        Container.Bind<DebugSettingsPage>().Eager();
        Container.Bind<DebugResourcesPage>();
        Container.Bind<DebugMissionsPage>();
        Container.Bind<DebugItemsPage>();
        Container.Bind<DebugAdsPage>();
        Container.Bind<DebugOffersPage>();
        Container.Bind<DebugSavesPage>();
        Bind<UiDebugConsoleView, UiDebugConsoleViewPresenter>();
    }
}
