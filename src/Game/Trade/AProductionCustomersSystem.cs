using Game.Buildings;
using Game.Units;
using Game.World;
using R3;

namespace Game.Trade;

/// <summary>Spawns the residents of houses. Each level of a house can add more, and none ever leave.</summary>
public abstract class AProductionCustomersSystem(GameContext gameContext, Matcher<GameEntity> role, SignalBus signalBus,
    ICharactersController charactersController) : ABuildingRoleSystem(gameContext, role), IInitializeSystem
{
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        using var _ = GetHouses(out var houses);
        houses.ForEach(SpawnResidents);
    });

    protected abstract ListLease<GameEntity> GetHouses(out List<GameEntity> houses);

    protected abstract BotCreatorBase GetHouse(GameEntity entity);

    /// <summary>Returns all residents of a house at this level.</summary>
    protected abstract CharacterSpawnLevelData? GetResidents(GameEntity entity, int level);

    /// <summary>Called for each new resident, to set the shops that they use.</summary>
    protected abstract void AssignShops(GameEntity entity, CharacterView bot, Transform home);

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => SpawnResidents(entity)).EndWith(building);
    }

    /// <summary>Spawns the residents that the house doesn't have yet.</summary>
    private void SpawnResidents(GameEntity entity)
    {
        var house = GetHouse(entity);
        var residents = GetResidents(entity, entity.Building.Level)?.CharacterSpawnData ?? [];
        foreach (var resident in residents.Skip(house.ExpectedBots).ToArray())
        {
            var home = resident.SpawnPoint ?? house.Transform;
            var characterId = resident.Character.Sample.CharacterData!.Id;
            house.SpawnBot(charactersController, characterId, home, bot => AssignShops(entity, bot, home));
        }
    }
}
