namespace Game.UiViews;

/// <summary>Base class of the views that offer a sword in a stone.</summary>
public abstract class UiWeaponRewardBase : UiIslandReward
{
    public Text TextAttackValue { get; set; } = null!;

    public Text TextHealthValue { get; set; } = null!;
}

/// <summary>Shown when the hero approaches the sword.</summary>
public sealed class UiWeaponReward : UiWeaponRewardBase;

/// <summary>Shown when the hero has died and the sword is still available.</summary>
public sealed class UiWeaponRewardFinishIn : UiWeaponRewardBase;
