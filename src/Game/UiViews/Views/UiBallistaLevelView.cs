using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The ballista's level, and what it still lacks for the next.</summary>
public class UiBallistaLevelView : UiView;
