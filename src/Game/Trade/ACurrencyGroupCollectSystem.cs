using Game.Buildings;
using Game.Goods;
using Game.Tables;
using Game.Units;
using Game.Workshops;
using Game.World;
using R3;

namespace Game.Trade;

/// <summary>Fills the shelves of shops with goods that the hero and porters bring.</summary>
public abstract class ACurrencyGroupCollectSystem(
    GameContext gameContext,
    Matcher<GameEntity> role,
    StockSaving stockSaving,
    HeroDelivery heroDelivery,
    CarrierDelivery carrierDelivery,
    ShopDisplay shopDisplay,
    ICurrencyController currencyController,
    IUpgradeBuildingXCapacityPlusY capacityUpgrades)
    : ABuildingRoleSystem(gameContext, role), ICurrencyGroupSystem
{
    protected ICurrencyController CurrencyController { get; } = currencyController;

    public void TakeCurrencyAmount(GameEntity entity, CurrencyAmount currencyAmount) =>
        GetShop(entity).Stock.Add(currencyAmount.Id, -currencyAmount.Amount);

    public bool HasAnyCurrencyAmount(GameEntity entity) => GetShop(entity).Stock.Sum > 0;

    protected abstract ICurrencyGroupDataProvider GetShop(GameEntity entity);

    /// <summary>Shows or hides further zones that depend on whether the shop is built.</summary>
    protected virtual void ShowZones(GameEntity entity, bool isVisible)
    {
    }

    /// <summary>Returns goods of the player that the shop will take after its next upgrade.</summary>
    protected virtual IEnumerable<CurrencyData> GetWantedNext(GameEntity entity) => [];

    /// <summary>Returns what customers pay for one piece, without the multiplier of their houses.</summary>
    protected virtual long GetPrice(GameEntity entity, string currencyId) =>
        CurrencyController.GetAmountWithUpgrade(currencyId);

    /// <summary>Called in every frame while a carrier stands at the shop.</summary>
    protected void DropFromCharacterStack(GameEntity entity, CharacterView carrier, UiStorageErrorView? errorView)
    {
        var shop = GetShop(entity);
        if (carrier.IsEmptyStack() || shop.CollectDropPoint is not { } point)
            return;

        var hasNoSpace = !carrierDelivery.Unload(carrier, shop.Stock, point);
        if (errorView is not null && errorView.IsShow() != hasNoSpace)
            errorView.Show(hasNoSpace);
    }

    protected override void Connect(GameEntity entity)
    {
        var shop = GetShop(entity);
        var building = entity.Building;
        SetLevel(entity);
        stockSaving.ConnectShop(building, shop.Stock);

        // SetLevel has shown empty shelves. The goods have been restored since then.
        shopDisplay.Show(shop, GetLevelData(entity));
        shop.Stock.Changed.Subscribe(good => shopDisplay.Refresh(shop, GetLevelData(entity), good)).EndWith(building);
        capacityUpgrades.OnValueAdd.Where(id => id == building.BuildingData.Id)
            .Subscribe(_ => SetLevel(entity)).EndWith(building);
        building.OnLevelChange.Subscribe(_ =>
        {
            SetLevel(entity);
            if (shop.EntityTriggerUiActive)
                ShopDisplay.ShowWantedNext(shop, GetWantedNext(entity));
        }).EndWith(building);

        if (shop.CollectTriggerZone is { } zone)
            ConnectDelivery(entity, shop, zone);

        if (shop.PlayerActivateTriggerZone is not { } uiZone)
            return;

        uiZone.OnActivate.Subscribe(_ => ShowGoodsList(entity, building.Level > 0)).EndWith(uiZone);
        uiZone.OnDeactivate.Subscribe(_ => ShowGoodsList(entity, isNear: false)).EndWith(uiZone);
    }

    /// <summary>Lets the hero deliver goods in this zone.</summary>
    private void ConnectDelivery(GameEntity entity, ICurrencyGroupDataProvider shop, TriggerZone zone)
    {
        var dropPoint = shop.CollectDropPoint ?? zone.Transform;
        var receiver = new StockDelivery(shop.Stock, dropPoint, carrierDelivery, getPrice: id => GetPrice(entity, id))
        {
            IsQuick = true,
        };
        heroDelivery.Connect(zone, receiver);
    }

    /// <summary>Shows the list of the goods over the shop while the hero is near.</summary>
    private void ShowGoodsList(GameEntity entity, bool isNear)
    {
        var shop = GetShop(entity);
        shop.EntityTriggerUiActive = isNear;
        if (isNear)
            ShopDisplay.ShowWantedNext(shop, GetWantedNext(entity));
        else
            ShopDisplay.ShowList(shop);
    }

    /// <summary>Applies the level of the building and its technologies.</summary>
    private void SetLevel(GameEntity entity)
    {
        var shop = GetShop(entity);
        var building = entity.Building;
        var rows = GetLevelData(entity);
        shop.CollectTriggerZone?.Object.Active = building.Level > 0;
        ShowZones(entity, building.Level > 0);

        var capacities = rows.Select(row =>
            (row.Currency, capacityUpgrades.GetUpgradeValue(building.BuildingData.Id, row.MaxCapacity)));
        shop.Stock.SetCapacities(capacities);
        shopDisplay.Show(shop, rows);
    }

    private IReadOnlyList<CurrencyGroupLevelData> GetLevelData(GameEntity entity)
    {
        var building = entity.Building;
        if (building.Level == 0)
            return [];

        if (GetShop(entity).GetCurrencyGroupLevelData(building.Level) is { } rows)
            return rows;

        Log.Error($"[{GetType().Name}] error - not found data for building {building.Object.Name}; level = {building.Level}",
            building);
        return [];
    }
}
