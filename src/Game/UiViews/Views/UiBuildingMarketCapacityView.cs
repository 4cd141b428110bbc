using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>What lies on the shelves, and how much still fits.</summary>
public class UiBuildingMarketCapacityView : UiView;
