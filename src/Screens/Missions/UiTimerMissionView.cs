using Game.Ui;

namespace Game.UiViews;

/// <summary>The time until the construction or upgrade that the mission asks for is finished.</summary>
public sealed class UiTimerMissionView : UiTimerView;
