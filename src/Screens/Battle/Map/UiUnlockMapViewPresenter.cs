using Game.Ui;

namespace Game.UiViews;

/// <summary>Hides its view at the start.</summary>
public sealed class UiUnlockMapViewPresenter : UiWindowPresenter<UiUnlockMapView>;
