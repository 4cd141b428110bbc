using Content.Places;
using Content.Screens;
using Game.Goods;
using Game.Tables;
using Game.Workshops;
using Game.World;

namespace Content.Buildings;

/// <summary>Piles of goods beside buildings.</summary>
internal static class Piles
{
    /// <summary>Positions for products: as many as the largest visible amount in the balance tables.</summary>
    private static readonly (int Across, int Deep, int High) Goods = (5, 2, 4);

    /// <summary>Positions for material: just enough to show whether there is a lot or little.</summary>
    private static readonly (int Across, int Deep, int High) Material = (3, 1, 3);

    /// <summary>Offset of a pile from the centre of its zone.</summary>
    private static readonly Vector3 PileOffset = new(0, 0, 1.75f);

    private const float Spacing = 0.42f;
    private const float LayerHeight = 0.3f;

    /// <summary>
    /// Distance by which the zone is extended behind its pile, in world units, so that the hero can also take goods from
    /// there.
    /// </summary>
    private const float ZoneExtension = 1.2f;

    /// <summary>Adds a pile with products and the zone in which the hero takes them.</summary>
    /// <param name="zonePosition">Position of the zone, relative to the building.</param>
    /// <param name="goods">Icon of the goods that are shown first.</param>
    /// <param name="isTill">Whether it holds the money of a shop, which only sells while there is space left in it.</param>
    /// <param name="money">Currency of a till whose capacity grows with the player's level.</param>
    /// <param name="capacity">Capacity of that till for each level of the building, in half minutes of trade.</param>
    public static OcCollectionZone Add(BuildingPlan plan, Vector3 zonePosition, Picture goods, bool isTill = false,
        CurrencyData? money = null, IReadOnlyList<float>? capacity = null)
    {
        var zone = ZoneKinds.Collect();
        zone.Transform.LocalPosition = zonePosition;
        zone.BoxCollider!.Size += new Vector3(0, 0, ZoneExtension);
        zone.BoxCollider.Center += new Vector3(0, 0, ZoneExtension / 2);
        zone.Object.Active = false;
        if (zone.CanvasTriggerZone is CanvasCollect canvas)
            canvas.View.ImageIcon.Picture = goods;

        var stock = CreateStock(zonePosition, Goods);
        var sign = WorldSigns.Mark(0, isVisibleFromAfar: isTill);

        // On the stone, where nothing else is visible from a distance.
        sign.Transform.LocalPosition = zonePosition + new Vector3(0, 0.85f, -0.4f);
        var fullWarning = (isTill ? WorldSigns.FullTill : WorldSigns.FullPile).Build(sign.Object);
        fullWarning.Object.Active = false;
        plan.Parts.AddRange([zone.Object, stock.Object, sign.Object]);
        var pile = new OcCollectionZone
        {
            CollectTriggerZone = zone,
            StockZone = stock,
            UiBuildingFullWarningView = fullWarning,
            ShouldOverrideMaxResourceAmount = money is not null,
            CurrencyDataForCalculateMaxResourceAmount = money,
            MaximumAmountMultLevelData = capacity ?? [],
        };
        plan.Roles.Add(pile);
        return pile;
    }

    /// <summary>Adds a pile with material, behind the zone in which it is delivered.</summary>
    public static StockZone AddMaterial(BuildingPlan plan, Vector3 zonePosition)
    {
        // Further from the door than the zone. Otherwise the zone's sign would be hard to see in front of it.
        var stock = CreateStock(zonePosition + new Vector3(-Spacing, 0, 0), Material);
        plan.Parts.Add(stock.Object);
        return stock;
    }

    private static StockZone CreateStock(Vector3 zonePosition, (int Across, int Deep, int High) size)
    {
        var stock = new StockZone { StockFormation = CreatePositions(size) };
        stock.StockFormation.Object.Add(stock);
        stock.Transform.LocalPosition = zonePosition + PileOffset;

        // Units walk around the pile.
        stock.Object.Add(new NavigationObstacle
        {
            Center = new Vector3(0, 0, (size.Deep - 1) * Spacing / 2),
            Size = new Vector2((size.Across - 0.5f) * Spacing, 0.5f),
        });
        return stock;
    }

    /// <summary>Creates the positions layer by layer, each starting at the front.</summary>
    private static StockFormation CreatePositions((int Across, int Deep, int High) size)
    {
        var pile = new StockFormation();
        var root = new SceneObject("Pile") { Components = { pile } };
        for (var i = 0; i < size.Across * size.Deep * size.High; i++)
        {
            var column = i % size.Across;
            var stackNumber = i / size.Across;
            var row = stackNumber % size.Deep;
            var layer = stackNumber / size.Deep;
            root.Children.Add(new SceneObject("Place")
            {
                Transform =
                {
                    LocalPosition = new Vector3(
                        (column - (size.Across - 1) / 2f) * Spacing, layer * LayerHeight, row * Spacing),
                },
            });
        }

        return pile;
    }
}
