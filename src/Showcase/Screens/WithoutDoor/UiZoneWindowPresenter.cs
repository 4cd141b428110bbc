using Engine.Ui;
using Game.Models.GameZones;
using Libs.OpenUI;
using R3;

namespace Showcase.Screens;

/// <summary>A window that is open while the hero stands in the zone of a building.</summary>
public abstract class UiZoneWindowPresenter<TView> : UiWindowPresenter<TView> where TView : UiViewCanvasGroup
{
    /// <param name="closing">Whatever else closes the window.</param>
    protected void OpenWith(TriggerZone? zone, params ReadOnlySpan<Button> closing)
    {
        _view.Object.Active = false;
        foreach (var button in closing)
            button.Clicked.Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
        zone?.OnActivate.Subscribe(_ => ShowWithAnimation()).AddTo(Disposables);
        zone?.OnDeactivate.Where(_ => IsShow()).Subscribe(_ => HideWithAnimation()).AddTo(Disposables);
    }
}
