using Game.Goods;
using Game.Guide;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>The prices of a building or of its next level.</summary>
public sealed class CanvasBuild : CanvasTriggerZone
{
    /// <summary>Prices lie low.</summary>
    public override float Height => 0.5f;

    /// <summary>A row for each currency.</summary>
    public UiCollection<UiCurrencyView>? CollectionCurrencyView { get; init; }

    /// <summary>What whoever stands there has to know beside the numbers.</summary>
    public UiView? Advice { get; init; }

    /// <summary>The way to the market, for what only that sells.</summary>
    public UiCollection<UiCanvasResourcesMarketInfoItem>? CollectionCanvasResourcesMarketInfo { get; init; }

    /// <summary>Missing goods for a watched advertisement.</summary>
    public UiCollection<UiCanvasResourcesButtonRwItem>? CollectionUiCanvasResourcesButton { get; init; }

    /// <summary>The rows in use, by the id of their currency.</summary>
    public Dictionary<string, UiCurrencyView> Currencies { get; } = [];

    public TimedCall? HideTween { get; set; }

    public const string TriggerHide = "hide";

    public void InjectParts(Container container)
    {
        object?[] parts =
            [CollectionCurrencyView, CollectionCanvasResourcesMarketInfo, CollectionUiCanvasResourcesButton];
        foreach (var part in parts.OfType<object>())
            container.Inject(part);
    }
}
