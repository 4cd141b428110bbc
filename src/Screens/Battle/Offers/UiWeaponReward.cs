using Engine.Ui;

namespace Game.UiViews;

/// <summary>A better weapon, and what it does for the hero.</summary>
public abstract class UiWeaponRewardBase : UiRewardBase
{
    public Text TextAttackValue { get; set; } = null!;

    public Text TextHealthValue { get; set; } = null!;
}

public sealed class UiWeaponReward : UiWeaponRewardBase;

/// <summary>The same for a hero who has fallen.</summary>
public sealed class UiWeaponRewardFinishIn : UiWeaponRewardBase;
