using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The levels of the soldiers.</summary>
public class UiUnitUpgradeView : UiView;
