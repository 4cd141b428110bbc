/*
 * Describes the speed bonus of a type of worker as a percentage of his own speed, using the total
 * that the base class adds up.
 */
using Game.Tables;
using Game.Units;

namespace Game.Upgrades;

[Kind("Workers_X_speed_plus_Y", ReferenceKind.Character, ReferenceKind.CommaNumber)]
public sealed class UpgradeWorkersXSpeedPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData) : AUpgradeWorkersBase(sequenceType, research, gameData), IUpgradeWorkersXSpeedPlusY
{
    /// <summary>
    /// Without data for the worker there is no base speed, so the template is returned unfilled.
    /// </summary>
    public override string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template) =>
        GetWorker(sequenceData) is { } worker
            ? FillPercent(template, sequenceId, worker.SpeedMove, GetValue(worker.Id), sequenceData.GetFloatParseValueY())
            : template;
}
