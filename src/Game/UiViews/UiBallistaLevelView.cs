using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The ballista's level, and what it still lacks for the next.</summary>
public class UiBallistaLevelView : UiView;
