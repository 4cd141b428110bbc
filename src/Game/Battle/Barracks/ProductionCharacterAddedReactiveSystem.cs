using Game.Buildings;
using R3;

namespace Game.Battle;

/// <summary>
/// A barracks that rises has room for more: its gathering ground is laid out anew. Who waits there makes way for better
/// soldiers.
/// </summary>
public sealed class ProductionCharacterAddedReactiveSystem(GameContext context,
    IProduceZoneAddedReactiveSystem produceZones, SoldierTraining training)
    : ABuildingRoleSystem(context, GameMatcher.ProductionCharacter)
{
    protected override void Connect(GameEntity entity)
    {
        ShowFormation(entity);
        var building = entity.BuildingView.BuildingView;
        building.OnLevelUp.Subscribe(_ => ShowFormation(entity)).EndWith(building);
        entity.ProductionCharacter.Data.OnUpgradeUnits.Subscribe(_ => MakeRoom(entity)).EndWith(building);
    }

    private void MakeRoom(GameEntity entity)
    {
        if (entity.ProductionCharacter.Data.ProduceZone?.GetSquadFormation() is { } formation)
            training.SendHome(formation);
    }

    private void ShowFormation(GameEntity entity)
    {
        if (entity.ProductionCharacter.Data.ProduceZone is { HasEntity: true } zone)
            produceZones.ShowSquadFormation(zone.Entity);
    }
}
