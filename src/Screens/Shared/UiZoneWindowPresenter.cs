using Game.Ui;
using Game.World;
using R3;

namespace Game.UiViews;

/// <summary>A window that is open while the hero stands in the zone of a building.</summary>
public abstract class UiZoneWindowPresenter<TView> : UiWindowPresenter<TView> where TView : UiViewCanvasGroup
{
    protected void CloseWith(params ReadOnlySpan<Button> closing)
    {
        foreach (var button in closing)
            On(button, () => HideWithAnimation());
    }

    /// <param name="zone">There from the start of the level on; none on most.</param>
    protected void OpenIn(TriggerZone? zone)
    {
        zone?.OnActivate.Subscribe(_ => ShowWithAnimation()).AddTo(Disposables);
        zone?.OnDeactivate.Where(_ => IsShow()).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
