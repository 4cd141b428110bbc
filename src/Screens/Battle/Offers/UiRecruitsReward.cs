using Engine.Ui;

namespace Game.UiViews;

/// <summary>Soldiers who would join.</summary>
public abstract class UiRecruitsRewardBase : UiRewardBase
{
    public Text TextSquadPower { get; set; } = null!;
}

public sealed class UiRecruitsReward : UiRecruitsRewardBase;

/// <summary>The same for a battle that is nearly lost.</summary>
public sealed class UiRecruitsRewardFinishIn : UiRecruitsRewardBase;
