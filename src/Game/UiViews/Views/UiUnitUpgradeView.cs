using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The levels of the soldiers.</summary>
public class UiUnitUpgradeView : UiView;
