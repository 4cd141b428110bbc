using Game.Buildings;
using Game.Goods;
using R3;

namespace Game.Battle;

/// <summary>
/// Enlarges the formation in the assembly area when a barracks gets a new level, and replaces the soldiers there when better
/// ones can be trained. Connects the zone in which the hero pays for soldiers.
/// </summary>
public sealed class ProductionCharacterAddedReactiveSystem(
    GameContext gameContext,
    IProduceZoneAddedReactiveSystem assemblyAreas,
    SoldierTraining soldierTraining,
    ICurrencyController currencyController,
    HeroDelivery heroDelivery)
    : ABuildingRoleSystem(gameContext, GameMatcher.ProductionCharacter)
{
    protected override void Connect(GameEntity entity)
    {
        ShowFormation(entity);
        var building = entity.Building;
        building.OnLevelUp.Subscribe(_ => ShowFormation(entity)).EndWith(building);
        var barracks = entity.ProductionCharacter.Data;
        barracks.OnUpgradeUnits.Subscribe(_ => soldierTraining.Replace(barracks)).EndWith(building);
        if (barracks is not { PayZone: { } zone, Price: { } price })
            return;

        zone.IsUseful = () => currencyController.HasCurrency(price);
        heroDelivery.ConnectPayButton(zone);
    }

    private void ShowFormation(GameEntity entity)
    {
        if (entity.ProductionCharacter.Data.ProduceZone is { HasEntity: true } zone)
            assemblyAreas.ShowSquadFormation(zone.Entity);
    }
}
