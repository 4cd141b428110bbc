using Engine.Drawing;
using Game.Buildings;
using Game.Daily;
using Game.Guide;
using Game.Rewards;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// The door to what is new every day. It appears, and introduces itself, when a building brings the first of it.
/// </summary>
public sealed class UiDailyRewardsButtonPresenter(GameData gameData, ISceneController sceneController,
    IUiAccentHandViewPresenter accentHand, IUiNewFeatureViewPresenter newFeature, IUiDailyActivityViewPresenter window,
    IDailyRewardController calendar, ICameraHighlightController cameraHighlight, IDailyMissionsController tasks,
    IFeatureUnlockController features, IAdController adController)
    : UiPresenter<UiDailyRewardsButtonView>
{
    private const EFeatureUnlockType Rewards = EFeatureUnlockType.DailyReward;
    private const EFeatureUnlockType Missions = EFeatureUnlockType.DailyMissions;

    private bool _lastAttention;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (sceneController.IsTravelLevel)
            return;
        _view.Button.Clicked.Subscribe(_ => window.Open()).AddTo(Disposables);
        _signalBus.Subscribe<SignalLevelStart>(LevelStart).AddTo(Disposables);
        Every(1, UpdateAttention);
    }

    private void LevelStart()
    {
        foreach (var feature in (EFeatureUnlockType[])[Rewards, Missions])
        {
            if (!features.IsFeatureEnable(feature) || !features.ConditionSubscribe(feature)
                || features.GetFeatureUnlock(feature) is not { } rule)
                continue;
            _signalBus.Subscribe<SignalBuildingLevelUp>(signal =>
            {
                if (signal.Building.BuildingData.Id == rule.ReqBuilding && signal.Building.Level == rule.ReqBuildingLv)
                    cameraHighlight.WaitBuildingHighlightComplete(() => Introduce(signal.Building));
            }).AddTo(Disposables);
        }

        _view.Object.Active = features.IsFeatureActive(Rewards) || features.IsFeatureActive(Missions);
        UpdateAttention();
    }

    private void Introduce(BuildingView building)
    {
        adController.LockShowInterstitialAndAutoUnLock();
        var isFirst = !_view.Object.Active;
        var (caption, invitation, icon, fliesThere) = ("", "", (Picture?)null, false);
        Bring(Rewards, 0);
        if (Bring(Missions, 1))
            tasks.ActivateFeature();

        // The picture needs to know where it flies to.
        _view.Object.Active = true;
        _view.Visual.Active = !isFirst;
        newFeature.Open(_view.Button.Rect, icon, caption, fliesThere && isFirst, () =>
        {
            _view.Visual.Active = true;
            // He may have sailed meanwhile.
            if (!_view.Object.Active)
                return;
            _view.PlayShowAnimationButton();
            accentHand.Open(_view.Button.Rect, invitation, window.Open);
        }, wait: () =>
        {
            // Its mark says that a gift lies there.
            _view.Visual.Active = true;
            if (isFirst)
                _view.PlayShowAnimationButton();
        });

        bool Bring(EFeatureUnlockType feature, int tab)
        {
            if (features.GetFeatureUnlock(feature) is not { } rule || rule.ReqBuilding != building.BuildingData.Id
                || rule.ReqBuildingLv != building.Level)
                return false;
            (caption, invitation) = (features.GetFeatureLocalizeKey(feature), features.GetInvitationKey(feature));
            (icon, fliesThere) = (gameData.GetIcon(rule.UnlockIcon), rule.ShowTutorialUI);
            window.SelectTab(tab);
            return true;
        }
    }

    private void UpdateAttention()
    {
        var hasAttention = calendar.HasAttention() || tasks.HasAttention();
        _view.AttentionState.SetState(hasAttention ? EAttentionState.Simple : EAttentionState.None, checkState: true);
        if (hasAttention == _lastAttention)
            return;
        _lastAttention = hasAttention;
        _view.AttentionState.PlayAnimationNotification(hasAttention);
    }
}
