using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The cart's offer.</summary>
public class UiRewardedResourcesBase : UiView;
