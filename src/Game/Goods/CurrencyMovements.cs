/*
 * Merges successive changes of a currency into one pending event, which goes out when the
 * direction changes or SendAll flushes the rest.
 */
using Game.Online;

namespace Game.Goods;

/// <summary>
/// Reports changes of currencies to analytics. Consecutive additions of the same currency are combined into one event, and
/// so are consecutive expenses.
/// </summary>
internal sealed class CurrencyMovements(SignalBus signalBus)
{
    private readonly Dictionary<string, CurrencySendAnalyticsEventData> _unsentEvents = [];

    /// <summary>
    /// Incomes of 5 and 3 from a balance of 10 wait as amount 8, total 10, until an outcome sends
    /// them.
    /// </summary>
    public void Report(EResourceMovementType movement, string id, long amount, long previousAmount)
    {
        var data = _unsentEvents.GetValueOrDefault(id);
        if (data.HasData() && !data.HasChangeData(movement, id, ""))
        {
            data.AddAmount(amount);
        }
        else
        {
            Send(data);
            data = new CurrencySendAnalyticsEventData(movement, id, amount, previousAmount, "");
        }

        // The event is a struct, so the changed copy has to be stored back.
        _unsentEvents[id] = data;
    }

    public void SendAll()
    {
        foreach (var data in _unsentEvents.Values)
            Send(data);
        _unsentEvents.Clear();
    }

    public void Send(CurrencySendAnalyticsEventData data)
    {
        // A currency without a pending event arrives here as the default.
        if (!data.HasData())
            return;

        signalBus.Report("resource_movement", ("movement", data.Movement.ToString()), ("resource", data.Resource!),
            ("amount", data.Amount), ("amount_total", data.Total), ("source", data.Source ?? ""));
    }
}
