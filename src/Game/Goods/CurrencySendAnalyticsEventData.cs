namespace Game.Goods;

public enum EResourceMovementType
{
    none = 0,
    income = 1,
    outcome = 2,
}

/// <summary>Consecutive changes of one currency in the same direction, which are reported as one analytics event.</summary>
/// <param name="Total">The balance before the first of these changes.</param>
public record struct CurrencySendAnalyticsEventData(
    EResourceMovementType Movement,
    string? Resource,
    long Amount,
    long Total,
    string? Source)
{
    public readonly bool HasData() => !string.IsNullOrEmpty(Resource);

    /// <summary>Whether a change needs an event of its own, since it differs from those in this one.</summary>
    public readonly bool HasChangeData(EResourceMovementType movement, string resource, string? source) =>
        Movement != movement || Resource != resource || Source != source;

    public void AddAmount(long value) => Amount += value;
}
