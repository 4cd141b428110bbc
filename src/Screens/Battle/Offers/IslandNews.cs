/*
 * Shows a window with an animation and hides it again after a fixed reading time. The sealed
 * presenters add no behaviour; each ties the shared base to one view and the interface under which
 * it is used.
 */
using Engine.Loop;
using Game.Battle;
using Game.Ui;

namespace Game.UiViews;

/// <inheritdoc cref="IIslandNews"/>
public abstract class IslandNews<TView> : UiWindowPresenter<TView>, IIslandNews where TView : UiViewCanvasGroup
{
    private const double ReadingSeconds = 3.4;

    private TimedCall? _end;

    public void Open()
    {
        ShowWithAnimation();
        // Without this, a window reopened after 2 seconds would be hidden by the earlier timer 1.4
        // seconds later.
        _end?.Kill();
        _end = After(ReadingSeconds, () => HideWithAnimation());
    }
}

/// <inheritdoc cref="IUiWeaponRewardPresenter"/>
public sealed class UiWeaponRewardPresenter : IslandNews<UiWeaponReward>, IUiWeaponRewardPresenter;

/// <inheritdoc cref="IUiWeaponRewardPresenterFinishIn"/>
public sealed class UiWeaponRewardPresenterFinishIn : IslandNews<UiWeaponRewardFinishIn>, IUiWeaponRewardPresenterFinishIn;

/// <inheritdoc cref="IUiRecruitsRewardPresenter"/>
public sealed class UiRecruitsRewardPresenter : IslandNews<UiRecruitsReward>, IUiRecruitsRewardPresenter;

/// <inheritdoc cref="IUiRecruitsRewardFinishInPresenter"/>
public sealed class UiRecruitsRewardFinishInPresenter
    : IslandNews<UiRecruitsRewardFinishIn>, IUiRecruitsRewardFinishInPresenter;
