using Content.Places;
using Content.Screens;
using Content.Theme;
using Game.Goods;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Content.Buildings;

/// <summary>Buildings that turn what the hero brings into goods or money.</summary>
internal static class ProductionBuildings
{
    /// <summary>Position of the zone in which the hero takes something, beside the zone in front of the door.</summary>
    private static readonly Vector3 CollectPosition = new(3.1f, 0, -4.2f);

    /// <summary>Position of the zone in which the hero delivers something.</summary>
    private static readonly Vector3 DeliverPosition = CollectPosition with { X = -2.7f };

    /// <summary>
    /// Position of the sign of a kitchen, in front of its roof. Above the roof, it wouldn't be clear what it belongs to.
    /// </summary>
    private static readonly Vector3 SignPosition = new(0, 3.2f, -2.4f);

    /// <summary>Position at which products leave a workshop.</summary>
    private static readonly Vector3 ExitPosition = new(0, 0.9f, -2);

    /// <param name="goods">Icon of the goods that it produces.</param>
    public static BuildingPlan CreateWorkshop(string id, Picture goods)
    {
        var plan = new BuildingPlan(id);
        var pile = Piles.Add(plan, CollectPosition, goods);
        var sign = new Box();
        var materialPile = Piles.AddMaterial(plan, DeliverPosition);

        plan.Roles.Add(new OcProductionCurrency { CollectionZone = pile, SpawnPointProduct = AddExit(plan, ExitPosition) });
        plan.Roles.Add(new OcResourceConverter
        {
            DropTriggerZone = AddZone(plan, ZoneKinds.Deliver("Material", sign, isSale: false)),
            StockZoneDrop = materialPile,
            DropPoint = materialPile.Transform,
            Canvas = sign.Object,
            UiCurrencyConverterViewTemplate = WorldSigns.Workshop,
        });
        return plan;
    }

    /// <summary>Creates a kitchen, which shows what is being cooked when the hero is near.</summary>
    public static BuildingPlan CreateKitchen(string id)
    {
        var plan = new BuildingPlan(id);
        var sign = WorldSigns.Board(SignPosition.Y);
        sign.Transform.LocalPosition = SignPosition;
        plan.Parts.Add(sign.Object);
        plan.Roles.Add(new OcResourceRecipes
        {
            // Arrows point to its middle, so it is in front of the door.
            ActivateUiTriggerZone = AddZone(plan, ZoneKinds.Range(9, 9, "Recipes"), DeliverPosition with { X = 0 }),
            Canvas = sign.Object,
            UiCraftProgressViewTemplate = WorldSigns.Craft,
            IndicatorYOffset = 0,
        });
        return plan;
    }

    /// <param name="piles">Piles that the warehouse manages.</param>
    public static BuildingPlan CreateWarehouse(string id, IReadOnlyList<OcCollectionZone> piles)
    {
        var plan = new BuildingPlan(id) { HasUpgradeWindow = true };
        plan.Roles.Add(new OcWarehouse
        {
            ActivateTriggerZone = AddZone(plan, ZoneKinds.Of(UiIcons.Bag, Tone.Reward, "All piles")),
            CollectionZones = piles,
        });
        return plan;
    }

    public static BuildingPlan CreateScales(string id)
    {
        var plan = new BuildingPlan(id);
        var prices = WorldSigns.Prices.Build();
        var sale = AddZone(plan, ZoneKinds.Deliver("Sale", new Box().With(prices), isSale: true));
        var market = AddZone(plan, ZoneKinds.Of(UiIcons.Bag, Tone.Reward, "Market",
            board: new Box().With(prices.RootFullUIFromLevel.Get<Image>()!)));

        // The hero can also sell what he is carrying.
        foreach (var zone in new[] { sale, market })
            zone.Object.Add(new CurrenciesDropTriggerZone { TriggerZone = zone });
        plan.Roles.Add(new OcResourcesDispose
        {
            DropTriggerZone = sale,
            ActivateUiTriggerZone = AddZone(plan, ZoneKinds.Range(6, 6, "Prices")),
            UiResourcesDisposeView = prices,
        });
        plan.Roles.Add(new OcResourceExchanger());
        plan.Roles.Add(new OcCurrenciesExchange
        {
            Component = new() { triggerZone = market },
        });
        return plan;
    }

    /// <summary>Adds the position at which products leave the building.</summary>
    public static Transform AddExit(BuildingPlan plan, Vector3 position)
    {
        var exit = new SceneObject("Exit") { Transform = { LocalPosition = position } };
        plan.Parts.Add(exit);
        return exit.Transform;
    }

    private static TriggerZone AddZone(BuildingPlan plan, TriggerZone zone, Vector3? position = null)
    {
        zone.Transform.LocalPosition = position ?? DeliverPosition;
        zone.Object.Active = false;
        plan.Parts.Add(zone.Object);
        return zone;
    }
}
