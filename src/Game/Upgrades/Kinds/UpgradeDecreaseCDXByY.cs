/*
 * Adds up the seconds by which the learned levels shorten a building's respawn time, and announces
 * the building's id when a level is applied. Both the activation check and the description start
 * from the time without technologies, which exists only for an unlocked, built building that
 * overrides its interactive objects.
 */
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

    /// <summary>Whether some time would be left if the effect of the first level were applied once more.</summary>
    public override bool CanActivate(string sequenceId)
    {
        var firstLevel = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, 0);
        // With 60 seconds, 40 learned and a first level of 20, nothing is left and the result is
        // false; with a first level of 19, one second is left and it is true. A building without a
        // base time also gives false.
        return GetBaseSeconds(firstLevel.ValueX) is { } seconds
            && seconds - GetValue(firstLevel.ValueX) - firstLevel.GetIntParseValueY() > 0;
    }

    public override Tween? GetTemplateTweener(Text text, TechnoSequencesData sequenceData, string sequenceId,
        string template)
    {
        if (GetBaseSeconds(sequenceData.ValueX) is not { } seconds)
            return null;

        return GetTweenerMinus(seconds, GetValue(sequenceData.ValueX), sequenceData.GetIntParseValueY(), sequenceId,
            template, text, GetNextData(sequenceId, parseValueY: true));
    }

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects) =>
        _onValueAdd.OnNext(sequenceData.ValueX);

    /// <summary>Returns the respawn time without technologies, or null if the building doesn't exist yet.</summary>
    private int? GetBaseSeconds(string buildingId)
    {
        var entity = buildingsProvider.GetBuildingEntityByBuildingDataId(buildingId);
        if (entity is not { HasOverrideInteractiveObjects: true })
            return null;

        var building = entity.Building;
        // The time is looked up by building level, so a locked building or one at level 0 has
        // none. Fractions of a second are cut off.
        return building is { IsLocked: false, Level: > 0 }
            ? (int)entity.OverrideInteractiveObjects.Data.GetRepairTimeBase(building.Level)
            : null;
    }
}
