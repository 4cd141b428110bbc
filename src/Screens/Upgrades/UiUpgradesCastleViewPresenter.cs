/*
 * Runs the castle window with its two tabs, each tied to a feature that can be locked. Initialize
 * fills _pages, from which Open finds the tab of a feature and ShowTabs updates the locks whenever
 * the window is shown. The content of the buildings tab is left to castleUpgradeViewHandler, which
 * is opened each time that tab is shown. After a building is unlocked, the window hides with a
 * delay and queues itself to open again.
 */
using Game.App;
using Game.Buildings;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Upgrades;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiUpgradesCastleViewPresenter"/>
public sealed class UiUpgradesCastleViewPresenter(
    ISceneController sceneController,
    IFeatureUnlockController featureUnlockController,
    IUiCastleUpgradeViewHandler castleUpgradeViewHandler,
    TechnologyPurchases technologyPurchases,
    PresentationQueue presentationQueue,
    GameData gameData)
    : UiTabPresenter<UiUpgradesCastleView>("UpgradesCastle.Toggle.State"), IUiUpgradesCastleViewPresenter
{
    /// <summary>
    /// Stays empty on a travel level, where Initialize returns early. Opening by feature then only
    /// logs an error.
    /// </summary>
    private (EFeatureUnlockType Feature, UiView View)[] _pages = [];

    public override void Initialize()
    {
        base.Initialize();
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        InitToggleStates(_view.ToggleGroup);
        _pages =
        [
            (EFeatureUnlockType.CurrencyUpgrade, _view.UiTabProductsView),
            (EFeatureUnlockType.CastleUpgrade, _view.UiTabBuildingsView),
        ];
        OnShow.Subscribe(_ => ShowTabs()).AddTo(Disposables);
        OnHide.Subscribe(_ => HideToggleStates()).AddTo(Disposables);
        _view.UiTabBuildingsView.OnShow.Subscribe(_ => castleUpgradeViewHandler.Open(_view.UiTabBuildingsView))
            .AddTo(Disposables);

        // The delay lets the player see first what he has learned.
        _signalBus.Subscribe<SignalUnlockBuilding>(() => After(gameData.delayBeforeMoveToUnlock, HideForUnlock))
            .AddTo(Disposables);
    }

    /// <summary>
    /// Null unless a technology is ready to be claimed.
    /// </summary>
    public string? WaitingText => technologyPurchases.ClaimableTechnology is { } technology
        ? Translate("ui_lesson_ready", Translate(technology.Label))
        : null;

    public void Open() => ShowWithAnimation();

    public void Open(EFeatureUnlockType featureUnlockType)
    {
        // If nothing matches, Array.Find returns a default tuple whose View is null, so an unknown
        // feature ends in the error branch.
        if (Array.Find(_pages, page => page.Feature == featureUnlockType).View is not { } page)
        {
            Log.Error($"error featureUnlockType = {featureUnlockType} not found");
            return;
        }

        // The tab is set before the window is shown, because showing it runs ShowTabs and with it
        // RestoreTab.
        SetSelectTab(GetTabIndex(page));
        Open();
    }

    public bool HasAttention() => technologyPurchases.HasAttention();

    private void Close()
    {
        HideWithAnimation();
        // Fired only when the player closes the window with a button. HideForUnlock calls Hide
        // directly, so the move to an unlocked building doesn't ask for an advertisement.
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }

    /// <summary>Hides the window while the camera shows a building that a technology has unlocked.</summary>
    private void HideForUnlock()
    {
        // A window that is fading out stays closed.
        if (!IsShow() || !_view.FadeGroup.Interactable)
            return;

        Hide();
        // Reached only if the window was hidden by the line above, so a window that the player has
        // closed isn't brought back.
        presentationQueue.Add(Presentation.News, Open);
    }

    private void ShowTabs()
    {
        foreach (var (feature, page) in _pages)
            UpdateTabLock(page, feature, featureUnlockController);
        // Comes after the loop, so that the tab is restored when the locks are up to date.
        RestoreTab();
    }
}
