using Game.Buildings;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Base class of windows that are open while the hero stands in the trigger zone of a building.</summary>
public abstract class UiZoneWindowPresenter<TView> : UiWindowPresenter<TView> where TView : UiViewCanvasGroup
{
    protected void CloseWith(params ReadOnlySpan<Button> closing)
    {
        foreach (var button in closing)
            On(button, () => HideWithAnimation());
    }

    protected void OpenIn(IWindowZoneSystem zones)
    {
        zones.OnActivateZone.Subscribe(_ => ShowWithAnimation()).AddTo(Disposables);
        zones.OnDeactivateZone.Where(_ => IsShow()).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
