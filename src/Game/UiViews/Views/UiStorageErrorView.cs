using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>There is no room for what a carrier brings.</summary>
public class UiStorageErrorView : UiViewCanvasParent;
