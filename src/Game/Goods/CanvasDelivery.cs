using Game.World;

namespace Game.Goods;

/// <summary>The sign of a zone where the hero delivers goods. It shows which ones, and how many are left.</summary>
public sealed class CanvasDelivery : CanvasTriggerZone
{
    public required UiGoodsLotView Lot { get; init; }

    public Func<DeliverableGoods>? FindGoods { get; set; }
}
