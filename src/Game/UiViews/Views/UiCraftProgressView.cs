using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The craft that is going on.</summary>
public class UiCraftProgressView : UiView;
