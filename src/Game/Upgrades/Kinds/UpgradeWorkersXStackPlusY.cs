/*
 * Describes how many more items a type of worker can carry, starting from the stack size in his
 * data; the base class adds up and announces the bonus.
 */
using Game.Tables;
using Game.Units;

namespace Game.Upgrades;

[Kind("Workers_X_stack_plus_Y", ReferenceKind.Character, ReferenceKind.Number)]
public sealed class UpgradeWorkersXStackPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData) : AUpgradeWorkersBase(sequenceType, research, gameData), IUpgradeWorkersXStackPlusY
{
    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        // An unknown worker has no stack size to start from, so no tween is made.
        if (GetWorker(sequenceData) is not { } worker)
            return null;

        return GetTweenerPlus(worker.MaxStack, (int)GetValue(worker.Id), sequenceData.GetIntParseValueY(), sequenceId,
            template, text, GetNextData(sequenceId, parseValueY: true));
    }
}
