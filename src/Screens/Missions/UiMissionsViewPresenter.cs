/*
 * Drives the mission card through one mission at a time. Initialize has to run first, since it
 * creates the resource list that the other methods use. Subscribe then clears the view and binds
 * it to a mission, ShowMissionInfo plays the entrance, HideMissionInfo the exit, and ShowReward
 * swaps the mission card for the reward card. Collecting the reward, by click or automatically,
 * ends in OnButtonGetReward. The fields _lastMission and _isShown carry state between these calls,
 * and ResetView stops what the previous card left running.
 */
using Game.Goods;
using Game.Guide;
using Game.Missions;
using Game.Tables;
using Game.Ui;
using Game.Units;
using Game.World;
using R3;

namespace Game.UiViews;

/// <inheritdoc cref="IUiMissionsViewPresenter"/>
public sealed class UiMissionsViewPresenter(
    GameData gameData,
    UiFxViewPresenter fx,
    ICurrencyController currencyController,
    ICharactersController charactersController,
    ITargetCameraController targetCameraController,
    IResourceTargetProvider resourceTargetProvider,
    GoodsSearch goodsSearch,
    UiBottomButtonsView bottomButtons,
    UiHintsViewPresenter hints,
    Lazy<IMissionsController> missionsController)
    : UiPresenter<UiMissionsView>, IUiMissionsViewPresenter
{
    /// <summary>
    /// Seconds for which the reward is shown before it is collected automatically, for missions that were complete from the
    /// start.
    /// </summary>
    private const float AutoCollectDelay = 1.5f;

    private readonly Subject<CurrencyAmount> _onButtonGetReward = new();
    private MissionResources _resources = null!;
    /// <summary>
    /// Set only by ShowMissionInfo and not cleared afterwards, so null means that no mission was
    /// shown yet. Between Subscribe and ShowMissionInfo it still refers to the previous mission.
    /// </summary>
    private Mission? _lastMission;
    /// <summary>
    /// Whether ShowMissionInfo has run since the last Subscribe. HideMissionInfo plays its clip
    /// only in that case.
    /// </summary>
    private bool _isShown;
    private TimedCall? _infoAnimation;
    private TimedCall? _hintTimer;

    public Observable<CurrencyAmount> OnButtonGetReward => _onButtonGetReward;

    private UiMissionActiveView MissionCard => _view.UiMissionActiveView;

    private UiMissionDoneView RewardCard => _view.UiMissionDoneView;

    public override void Initialize()
    {
        base.Initialize();
        // The last argument is evaluated on each use, so it turns false as soon as ShowMissionInfo
        // has stored a mission.
        _resources = new MissionResources(MissionCard.UiMissionResourcesView, GetOwnedAmount, resourceTargetProvider,
            FlyToResource, () => _lastMission is null);
        _view.Object.Active = false;
        _view.Object.SetFirstSibling();

        // Goods that the hero picks up count as owned too, so their ids go through the same update
        // as changes of the account.
        currencyController.OnCurrencyChange.Merge(charactersController.OnStack.Select(static good => good.Id))
            .Subscribe(_resources.UpdateCurrency).AddTo(Disposables);
        currencyController.OnCurrencyChangeSequenceComplete.Subscribe(_ => _resources.UpdateAll()).AddTo(Disposables);

        On(RewardCard.ButtonGetReward, HandleRewardClick);
        On(MissionCard.ButtonFlyToTarget, FlyToTarget);
        On(MissionCard.ButtonCard, () => MissionCard.ButtonFlyToTarget.Confirm());

        // With 30 in the account and 20 carried by the hero, 50 are owned, and a mission that
        // needs 50 doesn't mark the currency as missing.
        long GetOwnedAmount(string id) => currencyController.GetAmount(id) + charactersController.GetLoadAmount(id);
    }

    public void Subscribe(Mission mission)
    {
        _isShown = false;
        ResetView();
        Show();
        MissionCard.Object.Active = true;
        ShowPicture(mission);
        MissionCard.RootIsMock.Active = mission.IsMockMission;

        // These subscriptions belong to the mission and not to the presenter, so they end when the
        // mission is disposed and an old one can't write to the card.
        mission.OnUpdateProgress.Subscribe(ShowProgress).AddTo(mission.Disposable);
        mission.OnUpdateCaption.Subscribe(_ => ShowProgress(mission)).AddTo(mission.Disposable);
        mission.OnTimerStart.Subscribe(StartTimer).AddTo(mission.Disposable);
        // Without this setting nothing fills the resource list, which ResetView has just emptied
        // and hidden.
        if (!gameData.missionsShowResRequired)
            return;

        mission.OnShowResources.Subscribe(amounts =>
        {
            ShowProgress(mission);
            _resources.Show(amounts);
        }).AddTo(mission.Disposable);
        mission.OnHideResources.Subscribe(_ => _resources.Hide()).AddTo(mission.Disposable);
    }

    public void ShowMissionInfo(Mission mission, Action? complete)
    {
        // Has to be read before the next line stores the mission, or the arrival clip would never
        // play.
        var clip = _lastMission is null ? UiMissionsView.ActiveMissionArrive : UiMissionsView.ActiveMissionNew;
        _lastMission = mission;
        _isShown = true;

        MissionCard.ButtonFlyToTarget.Object.Active = mission.CanShowTarget;
        MissionCard.ButtonFlyToTarget.Interactable = true;
        ShowProgress(mission);

        _infoAnimation?.Kill();
        _infoAnimation = _view.Animator.PlayFor(clip, complete);
    }

    public void ShowFxDone() => _view.FxDoneRoot.Active = true;

    public void HideMissionInfo(Action? complete)
    {
        // A list whose entries are all delivered hides itself on its own timer, so End leaves it
        // alone.
        _resources.End();

        // The player may have paid to skip the rest of the time.
        _view.UiTimerMissionView.Object.Active = false;

        // The button would lead the player away from his reward.
        MissionCard.ButtonFlyToTarget.Interactable = false;
        // Stops the timed call of the entrance, which may still be pending if the mission is
        // completed quickly.
        _infoAnimation?.Kill();

        // Missions that were complete before they were shown disappear without an animation.
        if (_isShown)
            _view.Animator.PlayFor(UiMissionsView.ActiveMissionDone, Finish);
        else
            After(0, Finish);

        void Finish()
        {
            MissionCard.Object.Active = false;
            complete?.Invoke();
        }
    }

    public void ShowReward(Mission mission, CurrencyAmount reward, bool isGiven = false)
    {
        // There are three cases. A given reward is collected 1.5 seconds after the clip, one with
        // AutoCollectReward as soon as the clip ends, and any other waits for the click.
        var autoCollect = isGiven || mission.MissionData.AutoCollectReward;
        ResetView();
        Show();
        RewardCard.Object.Active = true;
        RewardCard.Reward = reward;
        RewardCard.TextCaption.Value = mission.GetCaption();
        mission.OnUpdateCaption.Subscribe(_ => RewardCard.TextCaption.Value = mission.GetCaption());

        // A disabled button would look as if the reward were locked.
        RewardCard.ButtonGetReward.Interactable = !autoCollect;
        RewardCard.ButtonGetReward.Object.Active = !autoCollect;
        RewardCard.UiCurrencyView.Set(reward.Currency, reward.Amount);

        ShowHintRepeatedly();
        _view.Animator.PlayFor(UiMissionsView.MissionRewardNew, () =>
        {
            if (isGiven)
                After(AutoCollectDelay, CollectReward);
            else if (autoCollect)
                CollectReward();
        });
    }

    private void ResetView()
    {
        // Switches every part off, so that the caller only has to activate the card it needs.
        foreach (var part in new[]
                 {
                     MissionCard.Object, RewardCard.Object, _view.FxDoneRoot, _view.FxRewardRoot, _view.HintRoot,
                     _view.UiTimerMissionView.Object,
                 })
        {
            part.Active = false;
        }

        // A hint timer that kept running would show the reward hint over the next mission.
        _hintTimer?.Kill();
        _resources.Reset();
    }

    /// <summary>
    /// A picture supplied by the mission takes precedence over the icon from the tables.
    /// </summary>
    private void ShowPicture(Mission mission) =>
        MissionCard.Icon.Picture = mission.Picture ?? gameData.GetIcon(mission.MissionData.IconID);

    private void ShowProgress(Mission mission)
    {
        ShowPicture(mission);
        MissionCard.TextCaption.Value = mission.GetCaption();
        MissionCard.TextProgress.Value = mission.GetProgressBarText();
        MissionCard.Slider.Fill = mission.GetProgressBarValue();
        MissionCard.RootProgress?.Active = mission.HasSteps;
    }

    private void StartTimer(TimerStartData timer)
    {
        _view.UiTimerMissionView.Object.Active = true;
        _view.UiTimerMissionView.StartTimer(timer.CompleteDateTime, timer.TotalTime,
            () => _view.UiTimerMissionView.Object.Active = false);
    }

    private void FlyToTarget()
    {
        if (_lastMission is null || targetCameraController.IsBlockFollowToLeader)
            return;

        MissionCard.ButtonFlyToTarget.Interactable = false;
        // The button stays disabled during the flight. It becomes usable again only if the mission
        // isn't complete by the time the flight ends.
        _lastMission.FlyToTarget(() => MissionCard.ButtonFlyToTarget.Interactable = !_lastMission.IsComplete);
    }

    private void FlyToResource(CurrencyAmount neededCurrency)
    {
        var source = _lastMission?.FindNextStep(neededCurrency);
        // The note appears only if the coins would come from the very place that is also the next
        // step for a sale. The camera flies there in either case.
        if (neededCurrency.Id == GameData.REGULAR_COINS && source.Exists() && source == goodsSearch.FindNextSaleStep())
            hints.ShowNote("ui_stall_empty");
        _lastMission?.FlyToTarget(source, complete: null);
    }

    private void ShowHintRepeatedly()
    {
        _hintTimer?.Kill();
        // Each phase stores its timer in the same field, so a single Kill stops the cycle at any
        // point. The hint is visible from second 60 to 65, then from 125 to 130, and so on.
        _hintTimer = After(UiMissionsView.HintShowDelaySeconds, () =>
        {
            _view.HintRoot.Active = true;
            _hintTimer = After(UiMissionsView.HintShowDurationSeconds, () =>
            {
                _view.HintRoot.Active = false;
                ShowHintRepeatedly();
            });
        });
    }

    private void HandleRewardClick()
    {
        if (RewardCard.ButtonGetReward.Interactable)
            CollectReward();
    }

    private void CollectReward()
    {
        // Reward is cleared on the first call, so a click and an automatic collection can't both
        // take it. The local copy is kept for the event below.
        if (RewardCard.Reward is not { } reward)
            return;

        RewardCard.Reward = null;
        RewardCard.ButtonGetReward.Interactable = false;
        _hintTimer?.Kill();
        _view.HintRoot.Active = false;
        _view.FxRewardRoot.Active = true;

        // Keys fly to the shop, where they open chests.
        var pendingReward = missionsController.Value.TakeReward();
        var fliesToShop = reward.Currency is { IsKey: true } && bottomButtons.ButtonShop.Object.IsActiveInHierarchy;
        // Other currencies, and keys while the shop button isn't visible, are passed without a
        // target.
        var target = fliesToShop ? bottomButtons.ButtonShop.Button.Rect : null;
        fx.Fly(pendingReward, RewardCard.UiCurrencyView.Icon.Rect, target);

        _view.Animator.PlayFor(UiMissionsView.MissionRewardGet, () =>
        {
            RewardCard.Object.Active = false;
            // Raised only after the clip has ended and the card is hidden, so subscribers can show
            // the next mission without overlapping it.
            _onButtonGetReward.OnNext(reward);
        });
    }
}
