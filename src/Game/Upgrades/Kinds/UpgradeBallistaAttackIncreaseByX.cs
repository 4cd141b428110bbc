/*
 * Adds up the learned levels of its technology type into a damage bonus. For the description, that
 * bonus is passed on beside the damage that the table gives for the ballista's current level.
 */
using Game.Battle;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Increases the damage of the ballista.</summary>
[Kind("BallistaAttack_increase_by_X", ReferenceKind.Number)]
public sealed class UpgradeBallistaAttackIncreaseByX(string sequenceType,
    IUpgradeTechnologiesSequenceController research, GameData gameData, IBallistaService ballistaService)
    : AUpgradeBase(sequenceType, research), IUpgradeBallistaAttackIncreaseByX
{
    /// <summary>
    /// The total is cut to a whole number, so 2.9 would count as 2.
    /// </summary>
    public int GetValue() => (int)Research.GetApplyValueXBySequenceType(SequenceType);

    public override Tween GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        var row = gameData.GetDataBase<BallistaData>().GetDataByLevel(ballistaService.BallistaLevel);
        return GetTweenerPlus(row.BallistaAttackValue, GetValue(), sequenceData.GetIntParseValueX(), sequenceId,
            template, text, GetNextData(sequenceId, parseValueY: false));
    }
}
