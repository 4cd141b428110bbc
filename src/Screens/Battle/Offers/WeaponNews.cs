/*
 * Shows a weapon window that hides itself again after a fixed reading time, with one sealed
 * presenter for each view type.
 */
using Engine.Loop;
using Game.Battle;
using Game.Ui;

namespace Game.UiViews;

public abstract class WeaponNews<TView> : UiWindowPresenter<TView> where TView : UiWeaponRewardBase
{
    private const double ReadingSeconds = 3.4;

    private TimedCall? _end;

    public void Open()
    {
        ShowWithAnimation();
        // Without this, reopening after 2 seconds would let the earlier timer hide the window 1.4
        // seconds later.
        _end?.Kill();
        _end = After(ReadingSeconds, () => HideWithAnimation());
    }
}

/// <inheritdoc cref="IUiWeaponRewardPresenter"/>
public sealed class UiWeaponRewardPresenter : WeaponNews<UiWeaponReward>, IUiWeaponRewardPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenterFinishIn"/>
public sealed class UiWeaponRewardPresenterFinishIn : WeaponNews<UiWeaponRewardFinishIn>, IUiWeaponRewardPresenterFinishIn;
