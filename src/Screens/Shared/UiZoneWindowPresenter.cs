using Game.Buildings;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Base class of windows that are open while the hero stands in the trigger zone of a building.</summary>
public abstract class UiZoneWindowPresenter<TView> : UiWindowPresenter<TView> where TView : UiViewCanvasGroup
{
    /// <summary>Called when the hero has entered the zone of this building.</summary>
    public virtual void Open(GameEntity building) => ShowWithAnimation();

    protected void CloseWith(params ReadOnlySpan<Button> buttons)
    {
        foreach (var button in buttons)
            On(button, () => HideWithAnimation());
    }

    protected void OpenIn(IWindowZoneSystem zones)
    {
        zones.OnActivateZone.Subscribe(Open).AddTo(Disposables);
        zones.OnDeactivateZone.Where(_ => IsShow()).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
