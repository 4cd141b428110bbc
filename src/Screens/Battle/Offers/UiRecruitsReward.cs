namespace Game.UiViews;

/// <summary>Soldiers who would join the hero.</summary>
public abstract class UiRecruitsRewardBase : UiIslandReward
{
    public Text TextSquadPower { get; set; } = null!;
}

/// <summary>He stands before them.</summary>
public sealed class UiRecruitsReward : UiRecruitsRewardBase;

/// <summary>They still wait, and all his soldiers have fallen.</summary>
public sealed class UiRecruitsRewardFinishIn : UiRecruitsRewardBase;
