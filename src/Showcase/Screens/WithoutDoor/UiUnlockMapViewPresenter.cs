using Game.Ui;

namespace Showcase.Screens;

/// <summary>An empty window.</summary>
public sealed class UiUnlockMapView : UiViewCanvasGroup;

/// <summary>Hides its view at the start. Nothing shows it yet.</summary>
public sealed class UiUnlockMapViewPresenter : UiWindowPresenter<UiUnlockMapView>;
