/*
 * Registers the debug console in the container: its views with their presenters, its pages, the
 * helpers for saved games, and the strategies that complete missions. The pages get their helpers
 * by constructor injection, so a type that a page needs has to be bound here or elsewhere.
 */
using Game.Tables;
using Game.UiViews.Console.Completion;

namespace Game.UiViews.Console;

/// <summary>The debug console. It is only installed in debug builds.</summary>
public sealed class ConsoleInstaller : ScreenInstaller
{
    /// <summary>
    /// Filled in by injection, which has to happen before InstallBindings reads it.
    /// </summary>
    [Inject]
    private readonly GameData _gameData = null!;

    public override void InstallBindings()
    {
        // Other builds get none of these bindings, so code that runs in them can't depend on the
        // types below.
        if (_gameData.buildType != EBuildType.Debug)
            return;

        Bind<UiDebugAdIndicationView, UiDebugAdIndicationViewPresenter>();
        Bind<UiBannerDebug, UiBannerDebugPresenter>();
        InstallCompletion();
        Container.Bind<SavesHistory>();
        Container.Bind<SavesFilter>();
        Container.Bind<SaveLoader>();
        Container.Bind<DebugSettingsPage>().Eager();
        Container.Bind<DebugEnginePage>();
        Container.Bind<DebugProgressPage>();
        Container.Bind<DebugResourcesPage>();
        Container.Bind<DebugBattlePage>();
        Container.Bind<DebugMissionsPage>();
        Container.Bind<DebugItemsPage>();
        Container.Bind<DebugAdsPage>();
        Container.Bind<DebugOffersPage>();
        Container.Bind<DebugBuffsPage>();
        Container.Bind<DebugSavesPage>();
        Container.Bind<DebugSupportPage>();
        Bind<UiDebugConsoleView, UiDebugConsoleViewPresenter>();
    }

    /// <summary>
    /// MissionCompleteService receives the strategies as a list and takes the first with the
    /// mission's type. Its button stays disabled for types without a strategy, so a new one has to
    /// be bound here.
    /// </summary>
    private void InstallCompletion()
    {
        Container.Bind<BuildBuildingCompleteStrategy>();
        Container.Bind<GetLevelCompleteStrategy>();
        Container.Bind<GetResOfTypeFromCompleteStrategy>();
        Container.Bind<GetResOfTypeCompleteStrategy>();
        Container.Bind<PickupInteractiveObjectCompleteStrategy>();
        Container.Bind<SpendResOfTypeInCompleteStrategy>();
        Container.Bind<UnlockBuildingByDestroyResourceCompleteStrategy>();
        Container.Bind<UpgradeBuildingToLevelCompleteStrategy>();
        Container.Bind<UpgradeSkillToLevelCompleteStrategy>();
        Container.Bind<WinBattleTimesCompleteStrategy>();
        Container.Bind<GotoIslandCompleteStrategy>();
        Container.Bind<MissionCompleteService>().Eager();
    }
}
