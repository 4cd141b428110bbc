/*
 * Drives a debug panel from two sources: events of the ad and data controllers, subscribed in
 * Initialize, and the player's inactivity, polled in LateTick. The visibility of the ad part is
 * stored in the preferences and restored at the start, and while it is off, neither the polling
 * nor the ad events change the panel.
 */
using Core;
using Game.Online;
using Game.Tables;
using Game.Ui;
using Game.Units;
using R3;

namespace Game.UiViews.Console;

/// <summary>Shows when an advertisement is displayed and when a copy of the game is stored.</summary>
public sealed class UiDebugAdIndicationViewPresenter(IAdController adController, IInputProvider inputProvider,
    IFirebaseDataController firebaseDataController) : UiPresenter<UiDebugAdIndicationView>, ILateTick
{
    /// <summary>Seconds for which the name of an advertisement is shown.</summary>
    private const float DelayHide = 2;

    private readonly BoolPrefs _showsAds = new("Debug.Ads.Indicator", false);
    private TimedCall? _hideTimer;

    public bool AreAdsVisible => _showsAds.Value;

    public override void Initialize()
    {
        base.Initialize();
        ShowAds(AreAdsVisible);
        ShowAutoSave(GameData.IsAutoSaveMissionChangeEnable);
        SetPlacementVisible(false);
        adController.OnShowInterstitial.Merge(adController.OnShowReward).Subscribe(ShowPlacement).AddTo(Disposables);
        firebaseDataController.OnAutoSave.Subscribe(_ => _view.ImageAutoSave.Rect.Pulsating(_view, 3)).AddTo(Disposables);
    }

    public void LateTick()
    {
        if (!_view.RootAds.Active)
            return;

        // A missing timer counts as activity, just like one that has ended.
        var isIdle = inputProvider.EventInactivityTween is { HasEnded: false };
        _view.ImageActivityIndicator.Object.Active = !isIdle;
        _view.ImageInActivityIndicator.Object.Active = isIdle;
        // The cast cuts off the fraction, so 4.9 is shown as 4.
        _view.TextInputInactivity.Value = isIdle ? $"{(int)inputProvider.ProgressInactivity}" : "";
    }

    public void ShowAds(bool areVisible)
    {
        _showsAds.Value = areVisible;
        _view.RootAds.Active = areVisible;
    }

    public void ShowAutoSave(bool isVisible) => _view.RootAutoSave.Active = isVisible;

    private void ShowPlacement(string placement)
    {
        if (!AreAdsVisible)
            return;

        // Without this, the timer of an earlier ad would hide the new name too soon: with ads at 0
        // and 1.5 seconds, the second name would vanish at 2 instead of 3.5.
        _hideTimer?.Kill();
        _view.TextAdEventName.Value = placement;
        SetPlacementVisible(true);
        _hideTimer = After(DelayHide, () => SetPlacementVisible(false));
    }

    private void SetPlacementVisible(bool isVisible)
    {
        _view.ImageAdIndicator.Object.Active = isVisible;
        _view.TextAdEventName.Object.Active = isVisible;
    }
}
