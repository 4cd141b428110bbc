using Game.Ui;

namespace Game.UiViews;

/// <summary>The hero has drawn a sword from its stone.</summary>
public sealed class UiWeaponReward : UiViewCanvasGroup;

/// <summary>He has fallen, and it is still there.</summary>
public sealed class UiWeaponRewardFinishIn : UiViewCanvasGroup;
