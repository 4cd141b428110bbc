using Game.Ui;

namespace Game.UiViews;

/// <summary>The time left for a mission.</summary>
public sealed class UiTimerMissionView : UiTimerView;
