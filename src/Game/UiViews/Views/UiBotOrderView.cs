using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>What a customer wants.</summary>
public class UiBotOrderView : UiView;
