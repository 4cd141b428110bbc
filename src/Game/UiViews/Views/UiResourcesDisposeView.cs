using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>What the hero can throw away here.</summary>
public class UiResourcesDisposeView : UiView;
