namespace Game.Shop;

/// <summary>Remaining time of the offer, in whole seconds.</summary>
public sealed class TimeReminderComponent : IComponent
{
    public long Seconds;

    public override string ToString() => $"TimeReminder: {Seconds}";
}
