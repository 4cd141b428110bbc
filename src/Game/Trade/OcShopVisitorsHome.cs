using Game.Buildings;

namespace Game.Trade;

/// <summary>Whoever lives here goes to these shops.</summary>
public abstract class OcShopVisitorsHome : BotCreatorBase
{
    public IReadOnlyList<OcTradeTent> TradeTents { get; init; } = [];

    public IReadOnlyList<OcCounter> Counters { get; init; } = [];

    public IReadOnlyList<OcCashier> Cashiers { get; init; } = [];
}
