using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>How full a building's pile is.</summary>
public class UiBuildingCapacityView : UiView;
