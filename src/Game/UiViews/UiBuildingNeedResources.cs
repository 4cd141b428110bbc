using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>The building waits for goods.</summary>
public sealed class UiBuildingNeedResources : UiView;
