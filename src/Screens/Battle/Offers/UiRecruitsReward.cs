using Game.Ui;

namespace Game.UiViews;

/// <summary>Recruits have joined the hero.</summary>
public sealed class UiRecruitsReward : UiViewCanvasGroup;

/// <summary>They still wait, and all his soldiers have fallen.</summary>
public sealed class UiRecruitsRewardFinishIn : UiViewCanvasGroup;
