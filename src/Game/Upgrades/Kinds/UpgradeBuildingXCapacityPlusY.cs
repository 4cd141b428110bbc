using Game.Buildings;
using Game.Tables;
using R3;

namespace Game.Upgrades;

/// <summary>Increases the capacity of a building.</summary>
[Kind("Building_X_capacity_plus_Y", ReferenceKind.Building, ReferenceKind.Number)]
public sealed class UpgradeBuildingXCapacityPlusY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    IBuildingsProvider buildingsProvider)
    : AUpgradeBase(sequenceType, research), IUpgradeBuildingXCapacityPlusY
{
    private readonly Subject<string> _onValueAdd = new();

    public Observable<string> OnValueAdd => _onValueAdd;

    public int GetValue(string buildingId) => Research.GetIntApplyValueYByX(SequenceType, buildingId);

    public int GetUpgradeValue(string buildingId, int value) => value + GetValue(buildingId);

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template) =>
        buildingsProvider.GetBuildingEntityByBuildingDataId(sequenceData.ValueX) is { HasBuildingCollectionZone: true } building
            ? GetTweenerPlus(
                building.BuildingCollectionZone.Data.GetBaseValueResourceAmount(building.BuildingView.BuildingView.Level),
                GetValue(sequenceData.ValueX), sequenceData.GetIntParseValueY(), sequenceId, template, text,
                GetNextData(sequenceId, parseValueY: true))
            : null;

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(sequenceData.ValueX);
}
