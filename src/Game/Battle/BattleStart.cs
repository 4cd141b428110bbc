using Game.App;
using Game.Buildings;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.Battle;

/// <summary>Starts the battle for the hero's companions, the enemies and the squads of the barracks.</summary>
public sealed class BattleStart(
    ICharactersController charactersController,
    IBuildingsProvider buildingsProvider,
    IGameDataController gameDataController,
    ISceneController sceneController,
    SignalBus signalBus,
    GameData gameData,
    GameLoop loop)
{
    public void Begin()
    {
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBattleStart));
        charactersController.ActivatePlayersBattleNonSquadFormation();
        charactersController.ActivateAllEnemies();

        // The units who waited in these camps have just been activated.
        loop.Stage.FindAll<AutoStartBattleTriggerZone>().ForEach(static camp => camp.TriggerZone.Show(false));
        ActivateAssemblyAreas();
        ActivateBarracks();
    }

    private void ActivateAssemblyAreas()
    {
        using var _ = buildingsProvider.GetProduceZones(out var zones);
        foreach (var entity in zones)
        {
            var zone = entity.ProduceZone.Data;
            if (entity.Building.Level > 0 && zone.GetSquadFormation() is { } formation)
                charactersController.ActivatePlayersBattleInSquadFormation(formation, OcProduce.SquadRadius);
        }
    }

    private void ActivateBarracks()
    {
        using var _ = buildingsProvider.GetProductionsAdvanceCharacter(out var barracks);
        foreach (var entity in barracks)
        {
            if (!entity.HasHireRecruits && GetSquad(entity) is { } squad)
            {
                charactersController.ActivatePlayersBattleInSquadFormation(squad.SquadFormation,
                    ProductionAdvanceCharacterData.SquadRadius);
            }
        }
    }

    /// <summary>
    /// Returns the current squad of the barracks. On an island, that is the one that came along, whatever the level of the
    /// barracks.
    /// </summary>
    private ProductionAdvanceCharacterData? GetSquad(GameEntity entity)
    {
        var barracks = entity.ProductionAdvancedCharacter.Data;
        if (!sceneController.IsTravelLevel)
            return barracks.GetCurrentProductionAdvancedCharacterData;

        var id = entity.Building.BuildingData.Id;
        if (gameDataController.CurrentGameData.ArmyTransfer.Find(record => record.BuildingId == id) is not { } transfer)
            return null;

        return barracks.ProductionAdvanceCharacterData.ElementAtOrDefault(transfer.SquadIndex);
    }
}
