using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>How far a sale has come.</summary>
public class UiTradeProgressView : UiView;
