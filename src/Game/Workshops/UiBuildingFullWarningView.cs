using Game.Ui;

namespace Game.Workshops;

/// <summary>The pile is full.</summary>
public class UiBuildingFullWarningView : UiView;
