using Game.Ui;

namespace Game.World;

/// <summary>The building waits for goods.</summary>
public sealed class UiBuildingNeedResources : UiView;
