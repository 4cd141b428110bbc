using Game.Tables;

namespace Game.Effects;

/// <summary>The sounds of moments that belong to no single thing.</summary>
public sealed class SoundData : DataContainerBase
{
    public SoundFxData? SoundButtonClick { get; init; }

    public SoundFxData? SoundWindowOpen { get; init; }

    /// <summary>The player asks for something that he can't pay.</summary>
    public SoundFxData? SoundDenied { get; init; }

    public SoundFxData? SoundUpgrade { get; init; }

    public SoundFxData? SoundNewTask { get; init; }

    public SoundFxData? SoundTaskDone { get; init; }

    public SoundFxData? SoundUnlockFeature { get; init; }

    public SoundFxData? SoundLevelTransitionStart { get; init; }

    public SoundFxData? SoundLevelTransitionEnd { get; init; }

    public SoundFxData? SoundTownHallFireWork { get; init; }

    public SoundFxData? SoundStarShow { get; init; }

    public SoundFxData? SoundStarApply { get; init; }

    /// <summary>The horn.</summary>
    public SoundFxData? SoundBattleStart { get; init; }

    public SoundFxData? SoundLevelComplete { get; init; }

    /// <summary>An island is lost.</summary>
    public SoundFxData? SoundDefeat { get; init; }

    public SoundFxData? SoundLevelUp { get; init; }

    public SoundFxData? SoundBallistaAttack { get; init; }

    public SoundFxData? SoundBallistaActivation { get; init; }

    public SoundFxData? SoundCharacterDeath { get; init; }

    public SoundFxData? SoundBuildingHighlight { get; init; }

    public SoundFxData? SoundBuildingBuild { get; init; }

    public SoundFxData? SoundBuildingUpgrade { get; init; }

    public SoundFxData? SoundBuildingDamage { get; init; }

    public SoundFxData? SoundBuildingFall { get; init; }

    public SoundFxData? SoundTargetHighlight { get; init; }
}
