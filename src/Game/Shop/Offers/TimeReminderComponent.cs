namespace Game.Shop;

/// <summary>Whole seconds that the offer has left.</summary>
public sealed class TimeReminderComponent : IComponent
{
    public long Seconds;

    public override string ToString() => $"TimeReminder: {Seconds}";
}
