/*
 * Adds up the learned levels for one building, and announces the building's id when a level is
 * applied so that subscribers can ask for the total. The animated description starts from the
 * capacity that the building's collection zone has at its current level.
 */
using Game.Buildings;
using Game.Tables;
using Game.Ui;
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

    /// <summary>
    /// The bonus is a flat amount, not a percentage: with 20 learned, 50 becomes 70.
    /// </summary>
    public int GetUpgradeValue(string buildingId, int value) => value + GetValue(buildingId);

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        // A building that isn't found and one without a collection zone both give null, as there
        // is no base capacity to start from.
        var entity = buildingsProvider.GetBuildingEntityByBuildingDataId(sequenceData.ValueX);
        if (entity is not { HasBuildingCollectionZone: true })
            return null;

        var baseCapacity = entity.BuildingCollectionZone.Data.GetBaseValueResourceAmount(entity.Building.Level);
        return GetTweenerPlus(baseCapacity, GetValue(sequenceData.ValueX), sequenceData.GetIntParseValueY(), sequenceId,
            template, text, GetNextData(sequenceId, parseValueY: true));
    }

    /// <summary>
    /// Returns the description with only the increase. Used for shops, which have a capacity for each of their goods.
    /// </summary>
    public override string GetTemplateValue(TechnoSequencesData sequenceData, string sequenceId, string template) =>
        Fill(template, $"<size=25>{sequenceData.GetIntParseValueY().ToFormatPlus(GetTemplateColor(sequenceId))}</size>");

    /// <summary>
    /// Carries only the id, not the increase, so a subscriber has to read the total with GetValue.
    /// </summary>
    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(sequenceData.ValueX);
}
