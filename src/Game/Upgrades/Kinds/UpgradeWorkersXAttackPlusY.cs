using Game.Buildings;
using Game.Tables;
using Game.Units;

namespace Game.Upgrades;

[Kind("Workers_X_attack_plus_Y", To.Character, To.CommaNumber)]
public sealed class UpgradeWorkersXAttackPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    GameData gameData, IBuildingsProvider buildingsProvider)
    : AUpgradeWorkersBase(sequenceType, research, gameData), IUpgradeWorkersXAttackPlusY
{
    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template) => GetWorker(sequenceData) is { } worker
            ? GetTweenerPlus(GetStrength(worker), (int)GetValue(worker.Id), (int)sequenceData.GetFloatParseValueY(),
                sequenceId, template, text, GetNextData(sequenceId, parseValueY: true))
            : null;

    /// <summary>The hut of a worker may make him stronger than others of his kind.</summary>
    private int GetStrength(CharacterData worker)
    {
        using var _ = buildingsProvider.GetSetBotDamageFromBuildingLevel(out var huts);
        var hut = huts.Find(hut => hut is { HasProductionResourcesBot: true }
            && hut.ProductionResourcesBot.Data.Character?.Sample.CharacterDataId == worker.Id);
        return (int)(hut?.SetBotDamageFromBuildingLevel.Data.GetDamageValue(hut.BuildingView.BuildingView.Level)
            ?? worker.DamageObjects);
    }
}
