using Game.Ui;

namespace Game.Workshops;

/// <summary>The building waits for goods.</summary>
public sealed class UiBuildingNeedResources : UiView;
