using Game.Goods;
using Game.World;

namespace Game.Trade;

/// <summary>A queue of a shop and what belongs to it. A shop has one for each of its levels.</summary>
public sealed class OcTradeTentLevelData
{
    public required CharacterFormation CharacterFormation { get; init; }

    /// <summary>The zone in which the seller of this queue stands.</summary>
    public TriggerZone? TradeTriggerZonePlayer { get; init; }

    public UiTradeProgressView? UiTradeProgressView { get; init; }

    public UiBotOrderView? UiBotOrderView { get; init; }

    public UiStockErrorView? UiStockErrorView { get; init; }

    public UiMarketTradeView? UiMarketTradeView { get; init; }
}
