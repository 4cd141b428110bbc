using Libs.OpenUI;

namespace Game.UiViews.Views;

/// <summary>How long a building still takes, with the buttons to hurry it and to take it over.</summary>
public class UiTimerBuildingView : UiView;
