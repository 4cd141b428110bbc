/*
 * Opens the window when a building is built and hides it after a fixed time, with the pending call
 * kept in _hideTimer.
 */
using Game.Buildings;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Shows the name of each new building for a few seconds.</summary>
public sealed class UiUnlockBuildingViewPresenter(IBuildingsController buildingsController)
    : UiWindowPresenter<UiUnlockBuildingView>
{
    private const double ShownSeconds = 4;

    private TimedCall? _hideTimer;

    public override void Initialize()
    {
        base.Initialize();
        buildingsController.OnBuildingBuild.Subscribe(Open).AddTo(Disposables);
    }

    public void Open(BuildingView building)
    {
        // A building without a caption leaves the window as it is.
        if (building.GetCaptionLocalize() is not { Length: > 0 } name)
            return;

        _view.TextBuildingName.Value = name;
        _view.TextDescription.Value = building.GetDescriptionLocalize();
        // Otherwise, the timer of a building shown 3 seconds ago would hide this one after 1
        // second.
        _hideTimer?.Kill();
        ShowWithAnimation();
        _hideTimer = After(ShownSeconds, () => HideWithAnimation());
    }
}
