using Game.Entities;

namespace Game.Trade;

/// <summary>The market opens in its zone.</summary>
public sealed class OcCurrenciesExchange : ObjectComponent<CurrenciesExchangeComponent>;
