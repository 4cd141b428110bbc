using Game.Ui;

namespace Game.UiViews;

/// <summary>A picture of a map. Nothing opens it yet.</summary>
public sealed class UiUnlockMapView : UiViewCanvasGroup;
