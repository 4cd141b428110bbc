using Game.Goods;
using Game.Guide;
using Game.World;
using R3;

namespace Game.Missions;

/// <summary>
/// A level to be bought in a window. The card shows its price or its time, and lights lead to the button. The window's door
/// calls as soon as the player can pay.
/// </summary>
public abstract class LearningMission(IUiIndicatorService indicators, ITimeProvider timeProvider) : CountingMission
{
    private TimedCall? _end;

    [Inject]
    private readonly GameLoop _loop = null!;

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
        _end?.Kill();
        CallToDoor(false);
        base.Dispose();
    }

    protected override int NumberAt => 1;

    protected abstract void CallToDoor(bool canPay);

    /// <param name="buttons">Those on the way.</param>
    protected IDisposable Light(params IEnumerable<string> buttons) => new CompositeDisposable(buttons.Select(indicators.Active));

    /// <param name="changes">A level was learned, or will take its time.</param>
    protected void Watch(Observable<Unit> changes)
    {
        changes.Subscribe(_ => Show()).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => Price.Any(price => price.Id == id))
            .Subscribe(_ => Call()).AddTo(Disposable);
        Show();
    }

    private void Show()
    {
        Count = Level;
        Report();
        if (IsComplete)
            return;
        Call();
        _end?.Kill();
        var time = Time;
        // What he has begun to learn is paid.
        if (time is null)
            ShowResources(Price);
        else
            HideResources();
        // One that is over takes the old one off the card: the player may have paid for the rest of his lesson.
        StartTimer(timeProvider.UtcNow.AddSeconds(time?.Left ?? 0), time?.Total ?? 0);
        if (time is { Left: > 0 } running)
            _end = _loop.Timers.AfterUnscaled(running.Left, Show);
    }

    private void Call() =>
        CallToDoor(Time is { Left: 0 } || (Time is null && CurrencyController.HasCurrency(Price)));
}
