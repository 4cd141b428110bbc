using Game.Ui;

namespace Game.UiViews;

/// <summary>What recruits say to him.</summary>
public abstract class UiRecruitsRewardBase : UiViewCanvasGroup;

/// <summary>They have joined.</summary>
public sealed class UiRecruitsReward : UiRecruitsRewardBase;

/// <summary>They still wait, and all others have fallen.</summary>
public sealed class UiRecruitsRewardFinishIn : UiRecruitsRewardBase;
