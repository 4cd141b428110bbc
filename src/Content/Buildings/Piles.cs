using Content.Places;
using Content.Screens;
using Game.Goods;
using Game.Workshops;
using Game.World;

namespace Content.Buildings;

/// <summary>Where buildings put their goods.</summary>
internal static class Piles
{
    /// <summary>The most that any table shows, and a little more.</summary>
    private static readonly (int Across, int Deep, int High) Goods = (5, 2, 4);

    /// <summary>Enough to see whether there is much or little.</summary>
    private static readonly (int Across, int Deep, int High) Material = (3, 1, 3);

    /// <summary>From the middle of a zone to what lies behind it.</summary>
    private static readonly Vector3 Beyond = new(0, 0, 1.75f);

    private const float Gap = 0.42f;
    private const float LayerHeight = 0.3f;

    /// <summary>Units by which the zone reaches round its pile: whoever comes from behind needn't go round it.</summary>
    private const float Behind = 1.2f;

    /// <summary>A pile beside the zone that gives it out.</summary>
    /// <param name="place">Of the zone, seen from the building.</param>
    /// <param name="goods">What lies there first.</param>
    /// <param name="isTill">The building only sells while there is room in it.</param>
    public static OcCollectionZone Add(Site site, Vector3 place, Picture goods, bool isTill = false)
    {
        var zone = ZoneKinds.Collect();
        zone.Transform.LocalPosition = place;
        zone.BoxCollider!.Size += new Vector3(0, 0, Behind);
        zone.BoxCollider.Center += new Vector3(0, 0, Behind / 2);
        zone.Object.Active = false;
        if (zone.CanvasTriggerZone is CanvasCollect writing)
            writing.View.ImageIcon.Picture = goods;
        var stock = Heap(place, Goods);
        var board = WorldSigns.Mark(0, isFarSeen: isTill);
        // On the stone, where nothing else is to be seen from afar.
        board.Transform.LocalPosition = place + new Vector3(0, 0.85f, -0.4f);
        var full = (isTill ? WorldSigns.FullTill : WorldSigns.Full).Build(board.Object);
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

    /// <summary>What waits to be used lies behind the zone in which it is brought.</summary>
    public static StockZone AddMaterial(Site site, Vector3 place)
    {
        // Farther from the door than the zone, whose sign would else be lost before it.
        var heap = Heap(place + new Vector3(-Gap, 0, 0), Material);
        site.Parts.Add(heap.Object);
        return heap;
    }

    private static StockZone Heap(Vector3 place, (int Across, int Deep, int High) size)
    {
        var heap = new StockZone { StockFormation = Places(size) };
        heap.StockFormation.Object.Add(heap);
        heap.Transform.LocalPosition = place + Beyond;
        // Nobody wades through it.
        heap.Object.Add(new NavigationObstacle
        {
            Center = new Vector3(0, 0, (size.Deep - 1) * Gap / 2),
            Size = new Vector2((size.Across - 0.5f) * Gap, 0.5f),
        });
        return heap;
    }

    /// <summary>Layer upon layer, the front first.</summary>
    private static StockFormation Places((int Across, int Deep, int High) size)
    {
        var pile = new StockFormation();
        var root = new SceneObject("Pile") { Components = { pile } };
        for (var i = 0; i < size.Across * size.Deep * size.High; i++)
        {
            var (column, rest) = (i % size.Across, i / size.Across);
            var (row, layer) = (rest % size.Deep, rest / size.Deep);
            root.Children.Add(new SceneObject("Place")
            {
                Transform =
                {
                    LocalPosition = new Vector3(
                        (column - (size.Across - 1) / 2f) * Gap, layer * LayerHeight, row * Gap),
                },
            });
        }

        return pile;
    }
}
