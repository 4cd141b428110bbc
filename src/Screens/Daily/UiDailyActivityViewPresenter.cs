/*
 * Runs the daily window: it opens and closes it, switches between the rewards and missions pages
 * and keeps timers and attention marks current. Initialize makes the subscriptions; afterwards a
 * page is rebuilt when it is shown, or when a controller reports a skipped day or a reset. A tick
 * each second refreshes only the page in view.
 */
using Game.App;
using Game.Daily;
using Game.Online;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Controls the window with the daily rewards and missions.</summary>
public interface IUiDailyActivityViewPresenter
{
    void Open();

    bool IsShow();

    /// <summary>Selects the page that is shown when the window opens.</summary>
    void SelectTab(int index);
}

/// <inheritdoc cref="IUiDailyActivityViewPresenter"/>
public sealed class UiDailyActivityViewPresenter(
    ISceneController sceneController,
    IDailyRewardController dailyRewardController,
    IDailyMissionsController dailyMissionsController,
    IFeatureUnlockController featureUnlockController,
    DailyRewardsTab dailyRewardsTab,
    DailyMissionsTab dailyMissionsTab,
    ChestPreviews chestPreviews)
    : UiTabPresenter<UiDailyActivityView>("DailyActivity.Toggle.State"), IUiDailyActivityViewPresenter
{
    public override void Initialize()
    {
        base.Initialize();
        // On a travel level the method ends here, so the buttons, pages and timers get no
        // handlers.
        if (sceneController.IsTravelLevel)
            return;

        On(_view.ButtonClose, Close);
        On(_view.ButtonCloseBack, Close);
        InitToggleStates(_view.ToggleGroup);

        // The title and content are set on each showing, so a page catches up with what changed
        // while it was hidden.
        _view.UiTabDailyRewardView.OnShow.Subscribe(_ =>
        {
            StartTab(EFeatureUnlockType.DailyReward, "daily_reward_ui_open");
            dailyRewardsTab.Rebuild();
        }).AddTo(Disposables);
        _view.UiTabDailyMissionView.OnShow.Subscribe(_ =>
        {
            StartTab(EFeatureUnlockType.DailyMissions, "daily_missions_ui_open");
            dailyMissionsTab.Rebuild();
        }).AddTo(Disposables);

        dailyRewardController.OnSkipDailyRewardDay.Subscribe(_ => RebuildShown()).AddTo(Disposables);
        dailyMissionsController.OnReset.Subscribe(_ => RebuildShown()).AddTo(Disposables);
        dailyMissionsTab.OnLeave.Subscribe(_ => Close()).AddTo(Disposables);
        Every(1, UpdateTimers);
        chestPreviews.Begin();
    }

    public void Open()
    {
        ShowWithAnimation();
        UpdateTabLock(_view.UiTabDailyRewardView, EFeatureUnlockType.DailyReward, featureUnlockController);
        UpdateTabLock(_view.UiTabDailyMissionView, EFeatureUnlockType.DailyMissions, featureUnlockController);
        RestoreTab();
        // The tick skips a hidden window, so the marks may be as old as its last closing. This
        // updates them without waiting for the next tick.
        UpdateAttentionStates();
    }

    public void SelectTab(int index) => SelectTab(index, isClick: false);

    /// <summary>
    /// Both close buttons and the missions page's OnLeave end here, so each of these ways out also
    /// requests the interstitial.
    /// </summary>
    private void Close()
    {
        HideWithAnimation();
        _signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialUiPopUpClose));
    }

    /// <summary>Shows the title of the page that was just opened, and reports it to analytics.</summary>
    private void StartTab(EFeatureUnlockType feature, string eventName)
    {
        _view.TextCaption.Value = Translate(featureUnlockController.GetFeatureLocalizeKey(feature));
        _signalBus.Report(eventName);
    }

    /// <summary>
    /// Either controller's signal checks both pages. A hidden page is skipped, since its OnShow
    /// rebuilds it later.
    /// </summary>
    private void RebuildShown()
    {
        if (_view.UiTabDailyRewardView.Object.IsActiveInHierarchy)
            dailyRewardsTab.Rebuild();
        if (_view.UiTabDailyMissionView.Object.IsActiveInHierarchy)
            dailyMissionsTab.Rebuild();
    }

    private void UpdateTimers()
    {
        if (!IsShow())
            return;

        UpdateAttentionStates();
        // The missions page is updated whenever the rewards page isn't shown. UpdateTimer can also
        // rebuild the rewards page, when the day or the claim state has changed.
        if (_view.UiTabDailyRewardView.IsShow())
            dailyRewardsTab.UpdateTimer();
        else
            dailyMissionsTab.Update();
    }

    private void UpdateAttentionStates()
    {
        UpdateTab(_view.UiTabDailyRewardView, dailyRewardController.HasAttention());
        UpdateTab(_view.UiTabDailyMissionView, dailyMissionsController.HasAttention());

        // A tab without an attention element gives null and is passed over.
        void UpdateTab(UiView tab, bool hasAttention) => GetAttentionStateTab(tab)?.SetState(
            hasAttention ? EAttentionState.Simple : EAttentionState.None, checkState: true);
    }
}
