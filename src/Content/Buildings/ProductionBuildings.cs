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

    private static readonly Vector3 ExitPosition = new(0, 0.9f, -2);

    /// <param name="goods">Icon of the goods that it produces.</param>
    public static BuildingPlan Workshop(string id, Picture goods)
    {
        var site = new BuildingPlan(id);
        var pile = Piles.Add(site, CollectPosition, goods);
        var board = new Box();
        var material = Piles.AddMaterial(site, DeliverPosition);
        site.Roles.Add(new OcProductionCurrency { CollectionZone = pile, SpawnPointProduct = Exit(site, ExitPosition) });
        site.Roles.Add(new OcResourceConverter
        {
            DropTriggerZone = Zone(site, ZoneKinds.Deliver("Material", board, isSale: false)),
            StockZoneDrop = material,
            DropPoint = material.Transform,
            Canvas = board.Object,
            UiCurrencyConverterViewTemplate = WorldSigns.Workshop,
        });
        return site;
    }

    /// <summary>Creates a kitchen, which shows what is being cooked when the hero is near.</summary>
    public static BuildingPlan Kitchen(string id)
    {
        var site = new BuildingPlan(id);
        var board = WorldSigns.Board(SignPosition.Y);
        board.Transform.LocalPosition = SignPosition;
        site.Parts.Add(board.Object);
        site.Roles.Add(new OcResourceRecipes
        {
            // Arrows point to its middle, so it is in front of the door.
            ActivateUiTriggerZone = Zone(site, ZoneKinds.Range(9, 9, "Recipes"), DeliverPosition with { X = 0 }),
            Canvas = board.Object,
            UiCraftProgressViewTemplate = WorldSigns.Craft,
            IndicatorYOffset = 0,
        });
        return site;
    }

    /// <param name="piles">Piles that the warehouse manages.</param>
    public static BuildingPlan Warehouse(string id, IReadOnlyList<OcCollectionZone> piles)
    {
        var site = new BuildingPlan(id) { HasUpgradeWindow = true };
        site.Roles.Add(new OcWarehouse
        {
            ActivateTriggerZone = Zone(site, ZoneKinds.Of(UiIcons.Bag, Tone.Reward, "All piles")),
            CollectionZones = piles,
        });
        return site;
    }

    public static BuildingPlan Scales(string id)
    {
        var site = new BuildingPlan(id);
        var prices = WorldSigns.Prices.Build();
        var sale = Zone(site, ZoneKinds.Deliver("Sale", new Box().With(prices), isSale: true));
        var market = Zone(site, ZoneKinds.Of(UiIcons.Bag, Tone.Reward, "Market",
            board: new Box().With(prices.RootFullUIFromLevel.Get<Image>()!)));

        // The hero can also sell what he is carrying.
        foreach (var zone in new[] { sale, market })
            zone.Object.Add(new CurrenciesDropTriggerZone { TriggerZone = zone });
        site.Roles.Add(new OcResourcesDispose
        {
            DropTriggerZone = sale,
            ActivateUiTriggerZone = Zone(site, ZoneKinds.Range(6, 6, "Prices")),
            UiResourcesDisposeView = prices,
        });
        site.Roles.Add(new OcResourceExchanger());
        site.Roles.Add(new OcCurrenciesExchange
        {
            Component = new() { triggerZone = market },
        });
        return site;
    }

    /// <summary>Adds the position at which products leave the building.</summary>
    public static Transform Exit(BuildingPlan site, Vector3 place)
    {
        var exit = new SceneObject("Exit") { Transform = { LocalPosition = place } };
        site.Parts.Add(exit);
        return exit.Transform;
    }

    private static TriggerZone Zone(BuildingPlan site, TriggerZone zone, Vector3? place = null)
    {
        zone.Transform.LocalPosition = place ?? DeliverPosition;
        zone.Object.Active = false;
        site.Parts.Add(zone.Object);
        return zone;
    }
}
