/*
 * Links each market's trigger zone to the exchange window, and switches the zone on or off by
 * building level. Both subscriptions made in Connect end with the building.
 */
using Game.Buildings;
using Game.Goods;
using Game.Tables;
using R3;

namespace Game.Trade;

/// <summary>Opens the market window when the hero enters the zone of a market with the required level.</summary>
public sealed class CurrenciesExchangeSystem(GameContext gameContext, IUIExchangePresenter exchangeWindow,
    GameData gameData) : ABuildingRoleSystem(gameContext, GameMatcher.CurrenciesExchange)
{
    protected override void Connect(GameEntity entity)
    {
        var zone = entity.CurrenciesExchange.triggerZone;
        var building = entity.Building;
        zone.RequireExit = true;
        zone.OnActivate.Subscribe(_ => exchangeWindow.Open(entity)).EndWith(building);
        building.OnLevelChange.Subscribe(_ => ShowZone()).EndWith(building);
        ShowZone();

        // With FullUIFromLevel at 3, levels 1 and 2 keep the zone off. The check against 0 keeps
        // it off for an unbuilt market even if the table says 0.
        void ShowZone() => zone.Object.Active =
            building.Level > 0 && building.Level >= gameData.GetDataBase<ResDisposeData>().FullUIFromLevel;
    }
}
