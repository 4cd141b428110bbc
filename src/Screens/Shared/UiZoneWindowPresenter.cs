using Game.Ui;
using Game.World;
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

    /// <param name="zone">Exists from the start of the level. Null in levels without the building.</param>
    protected void OpenIn(TriggerZone? zone)
    {
        zone?.OnActivate.Subscribe(_ => ShowWithAnimation()).AddTo(Disposables);
        zone?.OnDeactivate.Where(_ => IsShow()).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
