using Engine.Entities;

namespace Game.Ecs.Offers.Components;

/// <summary>Whole seconds that the offer has left.</summary>
public sealed class TimeReminderComponent : IComponent
{
    public long Seconds;

    public override string ToString() => $"TimeReminder: {Seconds}";
}
