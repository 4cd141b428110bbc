namespace Game.UiViews;

/// <summary>A sword in a stone, and what it does for the hero.</summary>
public abstract class UiWeaponRewardBase : UiIslandReward
{
    public Text TextAttackValue { get; set; } = null!;

    public Text TextHealthValue { get; set; } = null!;
}

/// <summary>He stands before it.</summary>
public sealed class UiWeaponReward : UiWeaponRewardBase;

/// <summary>He has fallen, and it is still there.</summary>
public sealed class UiWeaponRewardFinishIn : UiWeaponRewardBase;
