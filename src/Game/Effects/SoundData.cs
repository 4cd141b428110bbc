/*
 * Maps events to sound effects, which other code reads through the Sounds property of GameData. An
 * entry may stay null, or have no Clip: SoundController.PlaySoundFx then plays nothing. Two
 * entries that refer to the same SoundFxData share its turn of clips and its delay against
 * doubles, as SoundController stores both per SoundFxData.
 */
using Game.Tables;

namespace Game.Effects;

/// <summary>Sounds of events that don't belong to a certain object.</summary>
public sealed class SoundData : DataContainerBase
{
    /// <summary>
    /// SoundController reads this at each SignalButtonClick, so no other code needs to request it.
    /// </summary>
    public SoundFxData? SoundButtonClick { get; init; }

    /// <summary>
    /// Requested by SoundController itself at each SignalWindowOpen.
    /// </summary>
    public SoundFxData? SoundWindowOpen { get; init; }

    /// <summary>Played when the player can't pay a price.</summary>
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

    public SoundFxData? SoundBattleStart { get; init; }

    public SoundFxData? SoundLevelComplete { get; init; }

    /// <summary>Played when the player has lost on an island.</summary>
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
