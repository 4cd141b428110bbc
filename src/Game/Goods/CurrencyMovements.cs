using Game.Online;

namespace Game.Goods;

/// <summary>
/// Reports changes of currencies to analytics. Consecutive additions of the same currency are combined into one event, and
/// so are consecutive expenses.
/// </summary>
internal sealed class CurrencyMovements(SignalBus signalBus)
{
    private readonly Dictionary<string, CurrencySendAnalyticsEventData> _unsent = [];

    /// <param name="total">Amount before the change.</param>
    public void Report(EResourceMovementType movement, string id, long amount, long total)
    {
        var run = _unsent.GetValueOrDefault(id);
        if (run.HasData() && !run.HasChangeData(movement, id, ""))
        {
            run.AddAmount(amount);
        }
        else
        {
            Send(run);
            run = new CurrencySendAnalyticsEventData(movement, id, amount, total, "");
        }

        _unsent[id] = run;
    }

    public void SendAll()
    {
        foreach (var run in _unsent.Values)
            Send(run);
        _unsent.Clear();
    }

    public void Send(CurrencySendAnalyticsEventData run)
    {
        if (!run.HasData())
            return;

        signalBus.Report("resource_movement", ("movement", run.Movement.ToString()), ("resource", run.Resource!),
            ("amount", run.Amount), ("amount_total", run.Total), ("source", run.Source ?? ""));
    }
}
