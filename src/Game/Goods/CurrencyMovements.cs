using Game.Online;

namespace Game.Goods;

/// <summary>Tells analytics what comes and goes: a run of additions, or of expenses, of a currency is one event.</summary>
internal sealed class CurrencyMovements(SignalBus signalBus)
{
    private readonly Dictionary<string, CurrencySendAnalyticsEventData> _open = [];

    /// <param name="total">What the player had before.</param>
    public void Report(EResourceMovementType movement, string id, long amount, long total)
    {
        var run = _open.GetValueOrDefault(id);
        if (run.HasData() && !run.HasChangeData(movement, id, ""))
            run.AddAmount(amount);
        else
        {
            Send(run);
            run = new CurrencySendAnalyticsEventData(movement, id, amount, total, "");
        }

        _open[id] = run;
    }

    public void SendAll()
    {
        foreach (var run in _open.Values)
            Send(run);
        _open.Clear();
    }

    public void Send(CurrencySendAnalyticsEventData run)
    {
        if (!run.HasData())
            return;
        signalBus.Report("resource_movement", ("movement", run.Movement.ToString()), ("resource", run.Resource!),
            ("amount", run.Amount), ("amount_total", run.Total), ("source", run.Source ?? ""));
    }
}
