namespace Game.UiViews.Views;

/// <summary>How long a mission can still be done.</summary>
public sealed class UiTimerMissionView : UiTimerView;
