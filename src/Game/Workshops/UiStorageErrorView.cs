using Game.Ui;

namespace Game.Workshops;

/// <summary>There is no room for what a carrier brings.</summary>
public sealed class UiStorageErrorView : UiViewCanvasParent;
