using Game.Models.Currency;
using Game.Services.Indicators;
using ProjectContext;
using R3;

namespace Game.Models.Missions;

/// <summary>
/// A level to be bought in a window. The card shows its price or its time, lights lead to the button, and the window's door
/// calls as soon as the player can pay.
/// </summary>
public abstract class LearningMission(IUiIndicatorService indicators, ITimeProvider timeProvider) : CountingMission
{
    public override bool CanShowWay => true;

    protected abstract int Level { get; }

    protected abstract IReadOnlyList<CurrencyAmount> Price { get; }

    /// <summary>Null while nothing is learned.</summary>
    protected abstract (double Left, int Total)? Time { get; }

    // What was learned is the progress.
    public override void SetProgress(float progress)
    {
    }

    public override void Dispose()
    {
        CallToDoor(false);
        base.Dispose();
    }

    protected override int NumberAt => 1;

    protected abstract void CallToDoor(bool canPay);

    /// <param name="changes">A level was learned, or will take its time.</param>
    /// <param name="lights">The buttons on the way.</param>
    protected void Watch(Observable<Unit> changes, params ReadOnlySpan<string> lights)
    {
        foreach (var light in lights)
            indicators.Active(light).AddTo(Disposable);
        changes.Subscribe(_ => Show()).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => Price.Any(price => price.Id == id))
            .Subscribe(_ => CallToDoor(CurrencyController.HasCurrency(Price))).AddTo(Disposable);
        Show();
    }

    private void Show()
    {
        Count = Level;
        Report();
        if (IsComplete)
            return;
        CallToDoor(CurrencyController.HasCurrency(Price));
        if (Time is { Left: > 0 } time)
        {
            HideResources();
            StartTimer(timeProvider.UtcNow.AddSeconds(time.Left), time.Total);
        }
        else
        {
            ShowResources(Price);
        }
    }
}
