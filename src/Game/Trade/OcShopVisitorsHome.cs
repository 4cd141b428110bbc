using Game.Buildings;

namespace Game.Trade;

/// <summary>Base class of houses whose residents go to these shops.</summary>
public abstract class OcShopVisitorsHome : BotCreatorBase
{
    public IReadOnlyList<OcTradeTent> TradeTents { get; init; } = [];

    public IReadOnlyList<OcCounter> Counters { get; init; } = [];

    public IReadOnlyList<OcCashier> Cashiers { get; init; } = [];
}
