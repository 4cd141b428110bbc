using Content.Places;
using Content.Screens;
using Content.Theme;
using Game.Goods;
using Game.Trade;
using Game.Workshops;
using Game.World;

namespace Content.Buildings;

/// <summary>Buildings that make something of what the hero brings: goods, or money.</summary>
internal static class Makers
{
    /// <summary>Where he gets something, beside the zone before the door.</summary>
    private static readonly Vector3 Out = new(2.7f, 0, -4.2f);

    /// <summary>Where he gives something.</summary>
    private static readonly Vector3 In = Out with { X = -2.7f };

    /// <summary>Before the roof of a kitchen: in the sky above it nobody would know whose sign it is.</summary>
    private static readonly Vector3 Sign = new(0, 3.2f, -2.4f);

    private static readonly Vector3 Gate = new(0, 0.9f, -2);

    /// <param name="goods">What it makes.</param>
    public static Site Workshop(string id, Picture goods)
    {
        var site = new Site(id);
        var pile = Piles.Add(site, Out, goods);
        var board = new Box();
        var material = Piles.AddMaterial(site, In);
        site.Roles.Add(new OcProductionCurrency { CollectionZone = pile, SpawnPointProduct = Exit(site, Gate) });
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

    /// <summary>Whoever comes near can look into the pot.</summary>
    public static Site Kitchen(string id)
    {
        var site = new Site(id);
        var board = WorldSigns.Board(Sign.Y);
        board.Transform.LocalPosition = Sign;
        site.Parts.Add(board.Object);
        site.Roles.Add(new OcResourceRecipes
        {
            ActivateUiTriggerZone = Zone(site, ZoneKinds.Range(9, 9, "Recipes"), site.Door),
            Canvas = board.Object,
            UiCraftProgressViewTemplate = WorldSigns.Craft,
            IndicatorYOffset = 0,
        });
        return site;
    }

    /// <param name="piles">What it looks after.</param>
    public static Site Warehouse(string id, IReadOnlyList<OcCollectionZone> piles)
    {
        var site = new Site(id) { HasUpgradeWindow = true };
        site.Roles.Add(new OcWarehouse
        {
            ActivateTriggerZone = Zone(site, ZoneKinds.Of(Signs.Bag, Tone.Reward, "All piles")),
            CollectionZones = piles,
        });
        return site;
    }

    public static Site Scales(string id)
    {
        var site = new Site(id);
        var prices = WorldSigns.Prices.Build();
        var sale = Zone(site, ZoneKinds.Deliver("Sale", new Box().With(prices), isSale: true));
        var market = Zone(site, ZoneKinds.Of(Signs.Bag, Tone.Reward, "Market"));
        // What he has on his back can be sold here as well.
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

    /// <summary>Whatever is made leaves the building there.</summary>
    public static Transform Exit(Site site, Vector3 place)
    {
        var exit = new SceneObject("Exit") { Transform = { LocalPosition = place } };
        site.Parts.Add(exit);
        return exit.Transform;
    }

    private static TriggerZone Zone(Site site, TriggerZone zone, Vector3? place = null)
    {
        zone.Transform.LocalPosition = place ?? In;
        zone.Object.Active = false;
        site.Parts.Add(zone.Object);
        return zone;
    }
}
