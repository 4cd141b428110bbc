using Game.Buildings;
using Game.Tables;
using R3;

namespace Game.Upgrades;

/// <summary>Lets the resources around a building respawn sooner.</summary>
[Kind("DecreaseCD_X_by_Y", ReferenceKind.Building, ReferenceKind.Number)]
public sealed class UpgradeDecreaseCDXByY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    IBuildingsProvider buildingsProvider)
    : AUpgradeBase(sequenceType, research), IRespawnTimeReduction
{
    private readonly Subject<string> _onValueAdd = new();

    public Observable<string> OnValueAdd => _onValueAdd;

    public int GetValue(string buildingId) => Research.GetIntApplyValueYByX(SequenceType, buildingId);

    /// <summary>Whether there would still be some time left after the next level.</summary>
    public override bool CanActivate(string sequenceId)
    {
        var first = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, 0);
        return GetBase(first.ValueX) is { } seconds && seconds - GetValue(first.ValueX) - first.GetIntParseValueY() > 0;
    }

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template) => GetBase(sequenceData.ValueX) is { } seconds
            ? GetTweenerMinus(seconds, GetValue(sequenceData.ValueX), sequenceData.GetIntParseValueY(), sequenceId,
                template, text, GetNextData(sequenceId, parseValueY: true))
            : null;

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(sequenceData.ValueX);

    private int? GetBase(string buildingId) =>
        buildingsProvider.GetBuildingEntityByBuildingDataId(buildingId) is { HasOverrideInteractiveObjects: true } building
        && building.BuildingView.BuildingView is { IsLocked: false, Level: > 0 and var level }
            ? (int)building.OverrideInteractiveObjects.Data.GetRepairTimeBase(level)
            : null;
}
