/*
 * Ties a building to the technology that unlocks it, matching them by the building's id in the
 * technology's levels. A technology can be activated only while its building is locked, and
 * applying it sends a signal with the building.
 */
using Game.Buildings;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Unlocks a building, which is then built automatically.</summary>
[Kind("Building_X_Unlock", ReferenceKind.Building)]
public sealed class UpgradeBuildingXUnlock(string sequenceType, IUpgradeTechnologiesSequenceController research,
    IBuildingsProvider buildingsProvider, SignalBus signalBus)
    : AUpgradeBase(sequenceType, research), IUpgradeBuildingXUnlock
{
    public bool HasSequences(string buildingId, out bool isDone)
    {
        // The id is empty if no technology unlocks this building; isDone is then false and no
        // record is created.
        var id = Research.GetUniqIdSequence(SequenceType, buildingId);
        isDone = id.Length > 0 && Research.IsDone(Research.GetOrCreateUpgradeSequenceDto(id));
        return id.Length > 0;
    }

    public string? GetLabel(string buildingId) =>
        Research.GetTechnoUnlockOrderData(Research.GetUniqIdSequence(SequenceType, buildingId))?.Label;

    public override bool CanActivate(string sequenceId)
    {
        var row = Research.GetTechnologiesDataProvider().GetTechnoSequencesDataById(sequenceId, 0);
        return buildingsProvider.GetBuildingViewById(row.ValueX) is { IsLocked: true };
    }

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects)
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(sequenceData.ValueX) is not { } entity)
            return;

        // Set before the signal is fired, so that its handlers already find the building set to
        // build itself.
        if (entity.HasBuildTrigger)
            entity.BuildTrigger.Data.SetAutoBuild();
        signalBus.Fire(new SignalUnlockBuilding(entity.Building));
    }
}
