using Game.Ui;

namespace Game.World;

/// <summary>Shows which goods a building needs.</summary>
public sealed class UiBuildingNeedResources : UiView;
