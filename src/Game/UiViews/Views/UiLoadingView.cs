using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>Covers the start of the program until the first level stands.</summary>
public sealed class UiLoadingView : UiView;
