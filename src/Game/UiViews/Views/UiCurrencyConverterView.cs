using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>What a workshop takes in and gives out.</summary>
public class UiCurrencyConverterView : UiView;
