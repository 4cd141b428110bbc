/*
 * Connects buildings that have both production and a collection zone to their signs, deliveries
 * and saved stock. Initialize subscribes once to the events that all buildings share, while
 * Connect adds the subscriptions of one building, which end with that building or its workshop. A
 * level change and the start of an upgrade timer both lead to Show, which brings zones, views and
 * signs in line with the current state. Material is used up here, in reaction to a completed
 * product, and not in the production system itself. Hero and carriers are both kept from
 * delivering while the pile of products is full.
 */
using Game.Buildings;
using Game.Goods;
using Game.Online;
using Game.Rewards;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.Workshops;

/// <inheritdoc/>
public sealed class ProductionCurrencyAddedReactiveSystem(
    GameContext gameContext,
    SignalBus signalBus,
    IProductionCurrencyExecuteSystem production,
    IUpgradeTriggerZoneAddedReactiveSystem upgradeZones,
    ICurrencyController currencyController,
    IAdController adController,
    StockSaving stockSaving,
    HeroDelivery heroDelivery,
    CarrierDelivery carrierDelivery,
    ProductionSigns productionSigns)
    : ABuildingRoleSystem(gameContext, GameMatcher.AllOf(GameMatcher.ProductionCurrency, GameMatcher.BuildingCollectionZone)),
    IProductionCurrencyAddedReactiveSystem, IInitializeSystem
{
    public void Initialize()
    {
        // The event is raised for all kinds of producers, but only those with a workshop have
        // material to use up. Without this subscription, workshops would produce without using
        // any.
        production.OnProduceComplete.Subscribe(entity =>
        {
            if (entity.HasResourceConverter)
                WorkshopInput.Consume(entity);
        });
        production.OnProduceUpdate.Subscribe(productionSigns.ShowProgress);
        upgradeZones.OnStartTimer.Where(static start => start.Entity.HasProductionCurrency)
            .Subscribe(start => Show(start.Entity));
    }

    /// <summary>
    /// Puts saved amounts of material back into the stock. The capacities for the current level are
    /// set first, then the amounts are restored. A building without a workshop ignores the call.
    /// </summary>
    public void SetAccumulatedResourceConverterProgressAmount(GameEntity entity,
        IReadOnlyDictionary<string, long> amounts)
    {
        if (!entity.HasResourceConverter)
            return;

        WorkshopInput.SetCapacities(entity);
        entity.ResourceConverter.Data.Stock.Restore(amounts);
    }

    /// <summary>
    /// Unloads nothing while the pile of products is full, the same condition under which the
    /// hero's delivery is closed.
    /// </summary>
    public void DropFromStack(OcResourceConverter resourceConverter, CharacterView character)
    {
        if (!production.IsFull(resourceConverter.Entity))
            carrierDelivery.Unload(character, resourceConverter.Stock, GetDropPoint(resourceConverter));
    }

    protected override void Connect(GameEntity entity)
    {
        var building = entity.Building;
        building.OnLevelChange.Subscribe(_ => Show(entity)).EndWith(building);
        // The pile of products can change without a level change, for example when goods are
        // collected, and the sign for a full pile has to follow. A building without a stock zone
        // or formation gets no subscription.
        entity.ProductionCurrency.Data.CollectionZone.StockZone?.StockFormation?.Changed
            .Subscribe(_ => productionSigns.Refresh(entity)).EndWith(building);
        if (entity.HasResourceConverter)
            ConnectWorkshop(entity);

        // Sets the first state explicitly, so that it doesn't depend on a later change of level or
        // stock.
        Show(entity);
    }

    private void ConnectWorkshop(GameEntity entity)
    {
        var workshop = entity.ResourceConverter.Data;
        stockSaving.ConnectWorkshop(entity.Building, workshop.Stock);
        workshop.Stock.Changed.Subscribe(_ =>
        {
            productionSigns.Refresh(entity);
            productionSigns.ShowMaterial(entity);
        }).EndWith(workshop);

        if (workshop.DropTriggerZone is { } zone)
        {
            // The condition is passed as a function, so it is evaluated against the pile at the
            // time of the delivery and not just once when connecting.
            var receiver = new StockDelivery(workshop.Stock, GetDropPoint(workshop), carrierDelivery,
                isOpen: () => !production.IsFull(entity));
            heroDelivery.Connect(zone, receiver);
        }

        if (workshop.UiCurrencyConverterView is { } view)
            OfferSpeed(entity, view);
    }

    private void OfferSpeed(GameEntity entity, UiCurrencyConverterView view)
    {
        // The button starts hidden. ProductionSigns decides later, with each progress update,
        // whether a speed-up can be offered.
        view.ShowSpeedUpButton(isVisible: false, hasTickets: false);
        var offer = new RewardOffer(AdPlacement.AdRewardedMegaSpeed, adController, signalBus);
        var rewardButtons = new RewardButtons(offer, currencyController, view.ButtonSpeedup, view.ButtonTickets,
            RewardOffer.IfEarned(() => production.AddSpeedMultiplier(entity)))
        {
            IsReusable = true,
        };
        // Each offer begins the same reward buttons again, which is why they are marked as
        // reusable. The speed-up itself starts in the reward callback.
        view.Offered = () => rewardButtons.Begin();
    }

    /// <summary>
    /// Safe to repeat at every change, because it sets states instead of toggling them. The
    /// capacities are updated before ShowMaterial, which reads the progress of the stock. The zone
    /// for the arrow depends only on a level above 0, whereas the workshop's zone and view also
    /// follow IsAtWork.
    /// </summary>
    private void Show(GameEntity entity)
    {
        var building = entity.Building;
        entity.ProductionCurrency.Data.ActivateUiTriggerZone?.Object.Active = building.Level > 0;
        if (entity.HasResourceConverter)
        {
            WorkshopInput.SetCapacities(entity);
            ShowWorkshop(entity, building.IsAtWork);
            productionSigns.ShowMaterial(entity);
        }

        productionSigns.Refresh(entity);
    }

    /// <summary>
    /// Prefers the explicit drop point, then the delivery zone, and finally the workshop itself, so
    /// there is a target even if neither is set.
    /// </summary>
    private static Transform GetDropPoint(OcResourceConverter workshop) =>
        workshop.DropPoint ?? workshop.DropTriggerZone?.Transform ?? workshop.Transform;

    private static void ShowWorkshop(GameEntity entity, bool isOpen)
    {
        var workshop = entity.ResourceConverter.Data;
        workshop.DropTriggerZone?.Object.Active = isOpen;
        if (workshop.UiCurrencyConverterView is not { } view)
            return;

        view.Object.Active = isOpen;
        if (isOpen)
            ShowRecipe(entity, view);
    }

    private static void ShowRecipe(GameEntity entity, UiCurrencyConverterView view)
    {
        var level = entity.Building.Level;
        var materialItems = view.ConverterOnView.CollectionCurrencyView;
        // Show runs repeatedly, so the old items have to go first, or the materials of earlier
        // levels would add up in the list.
        materialItems.Clear();
        foreach (var material in entity.ResourceConverter.Data.GetDataByBuildingLevel(level)?.RequiredCurrency ?? [])
            ShowAmount(materialItems.AddItem(), material.RequiredCurrency);

        if (entity.ProductionCurrency.Data.ProduceValue(level) is { } product)
            ShowAmount(view.UiCurrencyViewBaseOut, product);
    }

    /// <summary>
    /// Shows the recipe amount, such as "x3" for 3, and hides the caption for the count, which a
    /// recipe doesn't need.
    /// </summary>
    private static void ShowAmount(UiCurrencyConverterItem item, CurrencyAmount amount)
    {
        item.Icon.Picture = amount.Currency?.Icon;
        item.TextCaptionRecipe.Value = $"x{amount.Amount}";
        item.TextCaptionCount.Object.Active = false;
    }
}
