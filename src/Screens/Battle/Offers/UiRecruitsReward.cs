namespace Game.UiViews;

/// <summary>Base class of the views that offer soldiers.</summary>
public abstract class UiRecruitsRewardBase : UiIslandReward
{
    public Text TextSquadPower { get; set; } = null!;
}

/// <summary>Shown when the hero approaches the soldiers.</summary>
public sealed class UiRecruitsReward : UiRecruitsRewardBase;

/// <summary>Shown when all soldiers of the hero have died and these are still available.</summary>
public sealed class UiRecruitsRewardFinishIn : UiRecruitsRewardBase;
