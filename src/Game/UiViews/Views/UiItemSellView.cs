using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>What the hero can sell here.</summary>
public class UiItemSellView : UiView;
