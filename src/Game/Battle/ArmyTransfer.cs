using Game.App;
using Game.Buildings;
using Game.Saves;

namespace Game.Battle;

/// <summary>
/// Takes the player's army to an island: records the squads and building levels at home, and creates the squads on the
/// island.
/// </summary>
public sealed class ArmyTransfer(IBuildingsProvider buildingsProvider, IGameDataController gameDataController,
    ISceneController sceneController, IProductionAdvanceCharacterExecuteSystem squadTraining)
{
    /// <summary>The army at home now, or on an island, the one that came along.</summary>
    private List<ArmyTransferVo> Records =>
        sceneController.IsTravelLevel ? gameDataController.CurrentGameData.ArmyTransfer : CreateRecords();

    public void Write()
    {
        gameDataController.CurrentGameData.ArmyTransfer = CreateRecords();
        gameDataController.Save();
    }

    /// <summary>Returns the id of each soldier who comes along, or on an island, of each who came along.</summary>
    public IEnumerable<string> Soldiers() => Records.SelectMany(static record => record.Characters ?? []);

    /// <summary>Returns the ids of the barracks from which they come.</summary>
    public IEnumerable<string> Barracks() =>
        Records.Where(static record => record.Characters is not null).Select(static record => record.BuildingId);

    private List<ArmyTransferVo> CreateRecords()
    {
        var records = new List<ArmyTransferVo>();
        AddBuildingLevels(records);
        AddSquads(records);
        return records;
    }

    private void AddBuildingLevels(List<ArmyTransferVo> records)
    {
        using var _ = buildingsProvider.GetAllBuildings(out var buildings);
        foreach (var building in buildings.Select(static entity => entity.Building))
        {
            if (building is { NeedTransferLevel: true, Level: > 0 })
                records.Add(new ArmyTransferVo { BuildingId = building.BuildingData.Id, Level = building.Level });
        }
    }

    private void AddSquads(List<ArmyTransferVo> records)
    {
        using var _ = buildingsProvider.GetProductionsAdvanceCharacter(out var barracks);
        foreach (var entity in barracks)
        {
            if (entity.Building.Level == 0 || entity.HasHireRecruits
                || entity.ProductionAdvancedCharacter.Data.GetSquadFormation() is not { } formation)
            {
                continue;
            }

            records.Add(new ArmyTransferVo
            {
                BuildingId = entity.Building.BuildingData.Id,
                Characters =
                [
                    .. formation.CharactersIndicators.Select(static indicator => indicator.Character?.CharacterData?.Id)
                        .OfType<string>(),
                ],
                SquadIndex = entity.ProductionAdvancedCharacter.Data.GetSquadFormationIndex(formation),
            });
        }
    }

    /// <summary>Creates the recorded squads in front of their barracks, where they wait for the battle.</summary>
    public void CreateSquads()
    {
        foreach (var record in gameDataController.CurrentGameData.ArmyTransfer)
        {
            // The records of other buildings only hold a level, and not every island has these buildings.
            if (record.Characters is not { } squad)
                continue;

            if (buildingsProvider.GetBuildingViewById(record.BuildingId)?.Entity is not { } entity)
            {
                Log.Error($"[BattleController] CheckArmyTransfer error data in level {sceneController.GetLastLevelName}; "
                    + $"building not found id : {record.BuildingId}");
                continue;
            }

            if (!entity.HasProductionAdvancedCharacter || entity.HasHireRecruits)
                continue;

            var formation = entity.ProductionAdvancedCharacter.Data.GetSquadFormationByIndex(record.SquadIndex);
            formation.Object.Active = true;
            formation.SetMaxCountIndicators(squad.Count);
            foreach (var character in squad)
                squadTraining.ProduceFromTransferData(entity, character, formation);
        }
    }
}
