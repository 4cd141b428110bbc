/*
 * Rebuilds the transfer list from the buildings as they stand: first the levels of marked
 * buildings, then the squads of barracks. A barracks that is marked too gets two records with the
 * same BuildingId, one with Level and one with Characters.
 */
using Game.Dao;
using Game.Dto;
using Game.Providers;

namespace Game.Controllers.Levels;

/// <summary>Writes down who and what comes along to the islands.</summary>
public sealed class ArmyTransfer(IBuildingsProvider buildingsProvider, IGameDataController gameDataController)
{
    public void Write()
    {
        // A new list each time, so repeated calls don't pile up records.
        var records = gameDataController.CurrentGameData.ArmyTransfer = [];
        using var _ = buildingsProvider.GetAllBuildings(out var buildings);
        foreach (var building in buildings.Select(static entity => entity.BuildingView.BuildingView))
        {
            if (building is { NedTransferLevel: true, Level: > 0 })
                records.Add(new ArmyTransferVo { BuildingId = building.BuildingData.Id, Level = building.Level });
        }

        using var __ = buildingsProvider.GetProductionsAdvanceCharacter(out var barracks);
        foreach (var entity in barracks)
        {
            // Skips barracks that aren't built, have HasHireRecruits set or have no squad
            // formation.
            if (entity.BuildingView.BuildingView.Level == 0 || entity.HasHireRecruits
                || entity.ProductionAdvancedCharacter.Data.GetSquadFormation() is not { } formation)
                continue;
            // Empty places are dropped, so Characters may be shorter than the formation.
            records.Add(new ArmyTransferVo
            {
                BuildingId = entity.BuildingView.BuildingView.BuildingData.Id,
                Characters = [.. formation.CharactersIndicators.Select(static place => place.Character?.CharacterData?.Id).OfType<string>()],
                SquadIndex = entity.ProductionAdvancedCharacter.Data.GetSquadFormationIndex(formation),
            });
        }
    }
}
