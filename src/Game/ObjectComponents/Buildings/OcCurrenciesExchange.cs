using Game.Ecs.Game.Features.TriggerZones.Components;

namespace Game.ObjectComponents.Buildings;

/// <summary>The market opens in its zone.</summary>
public sealed class OcCurrenciesExchange : ObjectComponent<CurrenciesExchangeComponent>;
