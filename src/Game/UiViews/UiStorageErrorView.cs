using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>There is no room for what a carrier brings.</summary>
public sealed class UiStorageErrorView : UiViewCanvasParent;
