using Game.Ui;

namespace Game.UiViews;

/// <summary>What there is to know about a sword in a stone.</summary>
public abstract class UiWeaponRewardBase : UiViewCanvasGroup;

/// <summary>The hero has drawn it.</summary>
public sealed class UiWeaponReward : UiWeaponRewardBase;

/// <summary>He has fallen, and it is still there.</summary>
public sealed class UiWeaponRewardFinishIn : UiWeaponRewardBase;
