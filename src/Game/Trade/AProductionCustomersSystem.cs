using Game.Buildings;
using Game.Units;
using Game.World;
using R3;

namespace Game.Trade;

/// <summary>People move into their house, as many as it has room for. Nobody ever moves out.</summary>
public abstract class AProductionCustomersSystem(GameContext context, Matcher<GameEntity> role, SignalBus signalBus,
    ICharactersController charactersController) : ABuildingRoleSystem(context, role), IInitializeSystem
{
    public void Initialize() => signalBus.Subscribe<SignalLevelStart>(() =>
    {
        using var _ = GetHouses(out var houses);
        houses.ForEach(Fill);
    });

    protected abstract ListLease<GameEntity> GetHouses(out List<GameEntity> houses);

    protected abstract BotCreatorBase HouseOf(GameEntity entity);

    /// <summary>All who live there at this level.</summary>
    protected abstract CharacterSpawnLevelData? GetPeople(GameEntity entity, int level);

    /// <summary>Tells him where he may shop.</summary>
    protected abstract void Settle(GameEntity entity, CharacterView bot, Transform home);

    protected override void Connect(GameEntity entity)
    {
        var building = entity.BuildingView.BuildingView;
        building.OnLevelChange.Subscribe(_ => Fill(entity)).EndWith(building);
    }

    private void Fill(GameEntity entity)
    {
        var house = HouseOf(entity);
        var people = GetPeople(entity, entity.BuildingView.BuildingView.Level)?.CharacterSpawnData ?? [];
        foreach (var one in people.Skip(house.ExpectedBots).ToArray())
        {
            var home = one.SpawnPoint ?? house.Transform;
            house.Expect(charactersController, one.Character.Sample.CharacterData!.Id, home, bot => Settle(entity, bot, home));
        }
    }
}
