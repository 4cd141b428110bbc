using Game.Buildings;
using Game.Effects;
using Game.Saves;
using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Battle;

/// <summary>Sends everybody into battle: the hero's companions, the enemy, and the squads from the barracks.</summary>
public sealed class BattleStart(ICharactersController charactersController, IBuildingsProvider buildingsProvider,
    IGameDataController gameDataController, ISceneController sceneController, SignalBus signalBus,
    GameData gameData, GameLoop loop)
{
    public void Begin()
    {
        signalBus.Fire(new SignalPlaySoundFx(gameData.Sounds.SoundBattleStart));
        charactersController.ActivatePlayersBattleNonSquadFormation();
        charactersController.ActivateAllEnemies();
        // Those who waited there come along by themselves.
        loop.Stage.FindAll<AutoStartBattleTriggerZone>().ForEach(static camp => camp.TriggerZone.Show(false));
        SendGatheringGrounds();
        SendBarracks();
    }

    private void SendGatheringGrounds()
    {
        using var _ = buildingsProvider.GetProduceZones(out var zones);
        foreach (var entity in zones)
        {
            var zone = entity.ProduceZone.Data;
            if (entity.BuildingView.BuildingView.Level > 0 && zone.GetSquadFormation() is { } formation)
                charactersController.ActivatePlayersBattleInSquadFormation(formation, OcProduce.SquadRadius);
        }
    }

    private void SendBarracks()
    {
        using var _ = buildingsProvider.GetProductionsAdvanceCharacter(out var barracks);
        foreach (var entity in barracks)
        {
            if (!entity.HasHireRecruits && SquadOf(entity) is { } squad)
                charactersController.ActivatePlayersBattleInSquadFormation(squad.SquadFormation,
                    ProductionAdvanceCharacterData.SquadRadius);
        }
    }

    /// <summary>On an island only the squads that came along are there, whatever the barracks' level.</summary>
    private ProductionAdvanceCharacterData? SquadOf(GameEntity entity)
    {
        var barracks = entity.ProductionAdvancedCharacter.Data;
        if (!sceneController.IsTravelLevel)
            return barracks.GetCurrentProductionAdvancedCharacterData;
        var id = entity.BuildingView.BuildingView.BuildingData.Id;
        return gameDataController.CurrentGameData.ArmyTransfer.Find(record => record.BuildingId == id) is { } record
            ? barracks.ProductionAdvanceCharacterData.ElementAtOrDefault(record.SquadIndex)
            : null;
    }
}
