/*
 * Adds up the learned percentages for a type of customer and applies them to an order size on
 * request.
 */
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Increases the orders of customers.</summary>
[Kind("Citizen_X_ordersize_by_Y", ReferenceKind.Character, ReferenceKind.Number)]
public sealed class UpgradeCitizenXOrderSizeByY(string sequenceType, IUpgradeTechnologiesSequenceController research)
    : AUpgradeBase(sequenceType, research), IUpgradeCitizenXOrderSizeByY
{
    /// <summary>Returns the increase in percent.</summary>
    public int GetValue(string characterId) => Research.GetIntApplyValueYByX(SequenceType, characterId);

    public int GetUpgradeValue(string characterId, int value)
    {
        var percent = GetValue(characterId);
        // Halves go to the even number: an order of 10 with 25 percent gains 2.5, rounded to 2,
        // and becomes 12.
        return percent > 0 ? value + (int)MathF.Round(value * percent * 0.01f, MidpointRounding.ToEven) : value;
    }

    /// <summary>
    /// A base of 100 makes the description show percentages, not pieces.
    /// </summary>
    public override string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template) =>
        FillPercent(template, sequenceId, baseValue: 100, GetValue(sequenceData.ValueX), sequenceData.GetIntParseValueY());
}
