using Game.Ui;

namespace Showcase.Screens;

/// <summary>Has nothing to tell yet.</summary>
public sealed class UiUnlockMapView : UiViewCanvasGroup;

/// <summary>Keeps its view out of sight.</summary>
public sealed class UiUnlockMapViewPresenter : UiWindowPresenter<UiUnlockMapView>;
