using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The pile is full.</summary>
public class UiBuildingFullWarningView : UiView;
