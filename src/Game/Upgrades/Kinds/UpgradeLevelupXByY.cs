/*
 * Offers building upgrades as technologies, where the second value of each row is the building
 * level it leads to. CanActivate moves the recorded level to the row for the building's next
 * level, completion is judged by the building itself, and applying a row only fires the signal
 * that starts the upgrade.
 */
using Game.Buildings;
using Game.Tables;

namespace Game.Upgrades;

/// <summary>Upgrades a building. The level of the technology is derived from the level of the building.</summary>
[Kind("Levelup_X_by_Y", ReferenceKind.Building, ReferenceKind.Number)]
public sealed class UpgradeLevelupXByY(string sequenceType, IUpgradeTechnologiesSequenceController research,
    IBuildingsProvider buildingsProvider, SignalBus signalBus)
    : AUpgradeBase(sequenceType, research), IUpgradeLevelupXByY
{
    /// <summary>
    /// True only if a technology has a row for exactly this building and level, the town hall
    /// allows it and it isn't done.
    /// </summary>
    public bool HasActiveSequences(string buildingId, int level)
    {
        var id = Research.GetUniqIdSequence(SequenceType, buildingId, level);
        return id.Length > 0 && Research.IsUnlockedByTownHallLevel(id)
            && !Research.IsDone(Research.GetOrCreateUpgradeSequenceDto(id));
    }

    public override bool CanActivate(string sequenceId)
    {
        var rows = Research.GetTechnologiesDataProvider().GetTechnoSequencesData()[sequenceId];
        for (var i = 0; i < rows.Length; i++)
        {
            if (buildingsProvider.GetBuildingViewById(rows[i].ValueX) is not { } building)
                return false;
            if (rows[i].GetIntParseValueY() != building.Level + 1)
                continue;

            // This check also writes the record. With rows for levels 2, 3 and 4 and a building at
            // level 3, the row for 4 matches and the level becomes 2.
            Research.GetOrCreateUpgradeSequenceDto(sequenceId).level = i;
            return true;
        }

        return false;
    }

    public override bool CheckAdditionComplete(string sequenceId, out bool result)
    {
        var lastLevel = Research.GetTechnologiesDataProvider().GetTechnoSequencesData()[sequenceId][^1];
        // Compares the building, not the recorded level, with the last row. A building that isn't
        // found counts as incomplete.
        result = buildingsProvider.GetBuildingViewById(lastLevel.ValueX) is { } building
            && building.Level >= lastLevel.GetIntParseValueY();
        return true;
    }

    public override void ApplyUpgrade(TechnoSequencesData sequenceData, bool disableEffects)
    {
        if (buildingsProvider.GetBuildingEntityByBuildingDataId(sequenceData.ValueX) is { } entity)
            signalBus.Fire(new SignalStartBuildingUpgrade(entity, disableEffects));
    }
}
