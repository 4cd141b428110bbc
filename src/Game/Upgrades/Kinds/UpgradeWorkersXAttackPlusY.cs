/*
 * Describes the attack bonus of a type of worker; the base class adds up the learned levels and
 * announces new ones. The starting damage comes from the worker's hut if there is one, otherwise
 * from the worker's own data.
 */
using Game.Buildings;
using Game.Tables;
using Game.Units;

namespace Game.Upgrades;

[Kind("Workers_X_attack_plus_Y", ReferenceKind.Character, ReferenceKind.CommaNumber)]
public sealed class UpgradeWorkersXAttackPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData, IBuildingsProvider buildingsProvider)
    : AUpgradeWorkersBase(sequenceType, research, gameData), IUpgradeWorkersXAttackPlusY
{
    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        if (GetWorker(sequenceData) is not { } worker)
            return null;

        return GetTweenerPlus(GetDamage(worker), (int)GetValue(worker.Id), (int)sequenceData.GetFloatParseValueY(),
            sequenceId, template, text, GetNextData(sequenceId, parseValueY: true));
    }

    /// <summary>Returns the damage of a worker, which can depend on the level of his hut.</summary>
    private int GetDamage(CharacterData worker)
    {
        using var _ = buildingsProvider.GetSetBotDamageFromBuildingLevel(out var buildings);
        // Takes the first building that produces this worker; buildings without a production bot
        // are skipped before its data is read.
        var hut = buildings.Find(entity => entity is { HasProductionResourcesBot: true }
            && entity.ProductionResourcesBot.Data.Character?.Sample.CharacterDataId == worker.Id);
        // The hut's damage replaces the worker's own and isn't added to it.
        var damage = hut?.SetBotDamageFromBuildingLevel.Data.GetDamageValue(hut.Building.Level) ?? worker.DamageObjects;
        return (int)damage;
    }
}
