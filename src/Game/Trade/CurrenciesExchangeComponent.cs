/*
 * Holds the trigger zone through which CurrenciesExchangeSystem opens the market window.
 */
using Game.World;

namespace Game.Trade;

public sealed class CurrenciesExchangeComponent : IComponent
{
    public TriggerZone triggerZone = null!;

    public override string ToString() => $"CurrenciesExchange: {triggerZone}";
}
