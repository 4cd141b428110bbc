using Game.Goods;
using Game.Ui;
using Game.World;

namespace Game.Buildings;

/// <summary>Shows the prices of a building or of its next level.</summary>
public sealed class CanvasBuild : CanvasTriggerZone
{
    public UiCollection<UiCurrencyView>? CollectionCurrencyView { get; init; }

    /// <summary>Hints for resources that are only sold at the market.</summary>
    public UiCollection<UiCanvasResourcesMarketInfoItem>? CollectionCanvasResourcesMarketInfo { get; init; }

    /// <summary>Buttons that offer goods that the player lacks to pay the price.</summary>
    public UiCollection<UiCanvasResourcesButtonRwItem>? CollectionUiCanvasResourcesButton { get; init; }

    /// <summary>The displayed prices by currency id.</summary>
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
