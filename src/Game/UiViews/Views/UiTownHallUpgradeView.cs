using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>The technologies.</summary>
public class UiTownHallUpgradeView : UiView;
