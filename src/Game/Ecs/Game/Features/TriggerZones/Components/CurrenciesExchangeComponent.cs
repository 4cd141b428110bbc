/*
 * Links an entity to the trigger zone of a currency exchange; the zone is null until it is
 * assigned.
 */
using Engine.Entities;
using Game.Models.GameZones;

namespace Game.Ecs.Game.Features.TriggerZones.Components;

public sealed class CurrenciesExchangeComponent : IComponent
{
    public TriggerZone triggerZone = null!;

    public override string ToString() => $"CurrenciesExchange: {triggerZone}";
}
