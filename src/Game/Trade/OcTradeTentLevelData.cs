using Game.World;

namespace Game.Trade;

/// <summary>One queue of a shop. A shop has as many as it has levels.</summary>
public sealed class OcTradeTentLevelData
{
    public required CharacterFormation CharacterFormation { get; init; }

    /// <summary>Where the seller of this queue stands.</summary>
    public TriggerZone? TradeTriggerZonePlayer { get; init; }

    public UiTradeProgressView? UiTradeProgressView { get; init; }

    public UiBotOrderView? UiBotOrderView { get; init; }

    public UiStockErrorView? UiStockErrorView { get; init; }

    public UiMarketTradeView? UiMarketTradeView { get; init; }
}
