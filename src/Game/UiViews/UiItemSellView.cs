using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>What the hero can sell here.</summary>
public class UiItemSellView : UiView;
