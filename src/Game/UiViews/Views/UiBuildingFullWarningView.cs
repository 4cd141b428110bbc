using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The pile is full.</summary>
public class UiBuildingFullWarningView : UiView;
