using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The technologies.</summary>
public class UiTownHallUpgradeView : UiView;
