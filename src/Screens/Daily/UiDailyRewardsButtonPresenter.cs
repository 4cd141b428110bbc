/*
 * Controls the button from hidden to introduced. Initialize hides it and waits for the level to
 * start; LevelStart then listens for unlocks and shows the button if a feature was introduced
 * earlier. An unlock goes through Introduce, which opens a popup whose callbacks record the
 * feature, select its page and finally reveal the button in ShowButton.
 */
using Game.App;
using Game.Buildings;
using Game.Daily;
using Game.Guide;
using Game.Tables;
using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>
/// The button that opens the daily window. It is shown and introduced when a building unlocks the first of the window's
/// features.
/// </summary>
public sealed class UiDailyRewardsButtonPresenter(
    GameData gameData,
    ISceneController sceneController,
    IUiAccentHandViewPresenter accentHand,
    IUiNewFeatureViewPresenter newFeaturePopup,
    IUiDailyActivityViewPresenter dailyActivityWindow,
    IDailyRewardController dailyRewardController,
    Introductions introductions,
    IDailyMissionsController dailyMissionsController,
    IFeatureUnlockController featureUnlockController,
    FeatureUnlockEvents featureUnlockEvents)
    : UiPresenter<UiDailyRewardsButtonView>
{
    private const EFeatureUnlockType Rewards = EFeatureUnlockType.DailyReward;
    private const EFeatureUnlockType Missions = EFeatureUnlockType.DailyMissions;
    private static readonly EFeatureUnlockType[] Features = [Rewards, Missions];

    /// <summary>
    /// Starts as false, so attention found by the first update plays the animation, while its
    /// absence doesn't.
    /// </summary>
    private bool _lastAttention;

    public override void Initialize()
    {
        base.Initialize();
        _view.Object.Active = false;
        if (sceneController.IsTravelLevel)
            return;

        On(_view.Button, () => dailyActivityWindow.Open());
        _signalBus.Subscribe<SignalLevelStart>(LevelStart).AddTo(Disposables);
        Every(1, UpdateAttention);
    }

    private void LevelStart()
    {
        foreach (var feature in Features)
            featureUnlockEvents.OnIntroduce(feature, unlockData => Introduce(feature, unlockData)).AddTo(Disposables);

        // Only introduced features are passed on, so one that still awaits its popup doesn't make
        // the button visible by itself.
        _view.Object.Active = featureUnlockController.HasActiveFeature(Features.Where(introductions.Contains));
        UpdateAttention();
    }

    private void Introduce(EFeatureUnlockType feature, FeatureUnlockData unlockData)
    {
        // Has to be read before the button is activated below. The first feature finds it hidden
        // and may play the fly animation; a second one finds it active, so its icon doesn't fly
        // even if ShowTutorialUI is true.
        var isFirst = !_view.Object.Active;
        if (feature == Missions)
            dailyMissionsController.ActivateFeature();

        // The button has to be active, since the icon flies to its position.
        if (isFirst)
        {
            _view.Object.Active = true;
            // Keeps the button itself unseen until the popup closes and ShowButton turns the
            // visual on again.
            _view.Visual.Active = false;
        }

        var icon = gameData.GetIcon(unlockData.UnlockIcon);
        var captionKey = featureUnlockController.GetFeatureLocalizeKey(feature);
        newFeaturePopup.Open(_view.Button.Rect, icon, captionKey, showFlyAnimation: unlockData.ShowTutorialUI && isFirst,
            close: () => ShowButton(feature),
            appear: () =>
            {
                // From now on LevelStart counts this feature when it decides whether to show the
                // button.
                introductions.Add(feature);

                // Not selected before, since the player may be using the other page when the building is finished.
                dailyActivityWindow.SelectTab(feature == Rewards ? 0 : 1);
            });
    }

    private void ShowButton(EFeatureUnlockType feature)
    {
        // Restored before the check below, so that an early return doesn't leave the visual off
        // for the next time the button is activated.
        _view.Visual.Active = true;

        // The player may have travelled to an island in the meantime.
        if (!_view.Object.Active)
            return;

        _view.PlayShowAnimationButton();
        accentHand.Open(_view.Button, featureUnlockController.GetInvitationKey(feature), dailyActivityWindow.Open);
    }

    /// <summary>
    /// Runs each second and at level start. The state is set on each call, but the animation plays
    /// only when the combined value of both controllers changes.
    /// </summary>
    private void UpdateAttention()
    {
        var hasAttention = dailyRewardController.HasAttention() || dailyMissionsController.HasAttention();
        _view.AttentionState.SetState(hasAttention ? EAttentionState.Simple : EAttentionState.None, checkState: true);
        if (hasAttention == _lastAttention)
            return;

        _lastAttention = hasAttention;
        _view.AttentionState.PlayAnimationNotification(hasAttention);
    }
}
