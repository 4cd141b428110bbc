using Game.Entities;

namespace Game.Trade;

/// <summary>Opens the market window when the hero enters its zone.</summary>
public sealed class OcCurrenciesExchange : ObjectComponent<CurrenciesExchangeComponent>;
