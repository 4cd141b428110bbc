using Game.Ui;

namespace Game.Workshops;

/// <summary>Shown while the pile of a building is full.</summary>
public class UiBuildingFullWarningView : UiView;
