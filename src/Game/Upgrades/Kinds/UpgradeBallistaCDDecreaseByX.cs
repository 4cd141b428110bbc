/*
 * Adds up the learned levels of its technology type into a cooldown reduction, and describes a
 * level as a further reduction of the cooldown in the game data.
 */
using Game.Battle;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Reduces the cooldown of the ballista.</summary>
[Kind("BallistaCD_decrease_by_X", ReferenceKind.Number)]
public sealed class UpgradeBallistaCDDecreaseByX(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData) : AUpgradeBase(sequenceType, research), IUpgradeBallistaCDDecreaseByX
{
    public int GetValue() => (int)Research.GetApplyValueXBySequenceType(SequenceType);

    public override Tween GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        // The cooldown is passed unreduced, with the learned reduction beside it.
        return GetTweenerMinus(gameData.ballistaCooldown, GetValue(), sequenceData.GetIntParseValueX(), sequenceId,
            template, text, GetNextData(sequenceId, parseValueY: false));
    }
}
