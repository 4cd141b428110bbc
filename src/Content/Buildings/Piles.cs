using System.Numerics;
using Content.Places;
using Content.Screens;
using Engine.Drawing;
using Engine.Navigation;
using Engine.Scenes;
using Game.Goods;
using Game.Workshops;
using Game.World;

namespace Content.Buildings;

/// <summary>Where buildings put their goods.</summary>
internal static class Piles
{
    /// <summary>The most that any table shows, and a little more.</summary>
    private static readonly (int Across, int Deep, int High) Size = (5, 2, 4);

    private const float Gap = 0.42f;
    private const float LayerHeight = 0.3f;

    /// <summary>Units by which the zone reaches round its pile: whoever comes from behind needn't go round it.</summary>
    private const float Behind = 1.2f;

    /// <summary>A pile beside the zone that gives it out.</summary>
    /// <param name="place">Of the zone, seen from the building.</param>
    /// <param name="goods">What lies there first.</param>
    public static OcCollectionZone Add(Site site, Vector3 place, Picture goods)
    {
        var zone = ZoneKinds.Collect();
        zone.Transform.LocalPosition = place;
        zone.BoxCollider!.Size += new Vector3(0, 0, Behind);
        zone.BoxCollider.Center += new Vector3(0, 0, Behind / 2);
        zone.Object.Active = false;
        if (zone.CanvasTriggerZone is CanvasCollect writing)
            writing.View.ImageIcon.Picture = goods;
        var stock = new StockZone { StockFormation = Places() };
        stock.StockFormation!.Object.Add(stock);
        stock.Transform.LocalPosition = place + new Vector3(0, 0, 1.75f);
        // Nobody wades through it.
        stock.Object.Add(new NavigationObstacle { Center = new Vector3(0, 0, Gap / 2), Size = new Vector2(1.9f, 0.5f) });
        var board = WorldSigns.Mark(0);
        // On the stone, where nothing else is to be seen from afar.
        board.Transform.LocalPosition = place + new Vector3(0, 0.85f, -0.4f);
        var full = WorldSigns.Full.Build(board.Object);
        full.Object.Active = false;
        site.Parts.AddRange([zone.Object, stock.Object, board.Object]);
        var pile = new OcCollectionZone
        {
            CollectTriggerZone = zone,
            StockZone = stock,
            UiBuildingFullWarningView = full,
        };
        site.Roles.Add(pile);
        return pile;
    }

    /// <summary>Layer upon layer, the front first.</summary>
    public static StockFormation Places()
    {
        var pile = new StockFormation();
        var root = new SceneObject("Pile") { Components = { pile } };
        for (var i = 0; i < Size.Across * Size.Deep * Size.High; i++)
        {
            var (column, rest) = (i % Size.Across, i / Size.Across);
            var (row, layer) = (rest % Size.Deep, rest / Size.Deep);
            root.Children.Add(new SceneObject("Place")
            {
                Transform =
                {
                    LocalPosition = new Vector3(
                        (column - (Size.Across - 1) / 2f) * Gap, layer * LayerHeight, row * Gap),
                },
            });
        }

        return pile;
    }
}
