using Game.World;

namespace Game.Goods;

/// <summary>Says what the hero leaves here, and counts it down.</summary>
public sealed class CanvasDelivery : CanvasTriggerZone
{
    public required UiGoodsLotView Lot { get; init; }

    public Func<GoodsLot>? Find { get; set; }
}
