using Game.Ui;

namespace Game.UiViews;

/// <summary>How long a mission can still be done.</summary>
public sealed class UiTimerMissionView : UiTimerView;
