using Game.App;
using Game.Guide;
using Game.Tables;
using R3;

namespace Game.Missions;

/// <summary>
/// A mission to buy a level in a window. The card shows the price or the remaining time, and the buttons that lead to the
/// purchase are highlighted. The entrance to the window draws attention as soon as the player can pay.
/// </summary>
public abstract class LearningMission(IUiIndicatorService uiIndicatorService, ITimeProvider timeProvider) : CountingMission
{
    /// <summary>Seconds between two checks whether the learning time is over.</summary>
    private const double EndCheckSeconds = 0.5;

    private TimedCall? _endTimer;

    [Inject]
    private readonly GameLoop _loop = null!;

    public override bool CanShowTarget => true;

    protected abstract int Level { get; }

    protected abstract IReadOnlyList<CurrencyAmount> Price { get; }

    /// <summary>Remaining and total time in seconds. Null while nothing is being learned.</summary>
    protected abstract (double RemainingSeconds, int TotalSeconds)? Time { get; }

    // The progress is the learned level.
    public override void SetProgress(float progress)
    {
    }

    public override void Dispose()
    {
        _endTimer?.Kill();
        AttractToEntrance(false);
        base.Dispose();
    }

    protected override int RequiredParamIndex => 1;

    /// <summary>Starts or stops the effects that draw attention to the entrance of the window.</summary>
    protected abstract void AttractToEntrance(bool isAttracting);

    /// <param name="keys">Keys of the buttons that lead to the purchase.</param>
    protected IDisposable HighlightButtons(params IEnumerable<string> keys) =>
        new CompositeDisposable(keys.Select(uiIndicatorService.Active));

    /// <param name="changes">Raised when a level was learned, or when its timer has started.</param>
    protected void Watch(Observable<Unit> changes)
    {
        changes.Subscribe(_ => Refresh()).AddTo(Disposable);
        CurrencyController.OnCurrencyChange.Where(id => Price.Any(price => price.Id == id))
            .Subscribe(_ => UpdateAttention()).AddTo(Disposable);
        Refresh();
    }

    private void Refresh()
    {
        Count = Level;
        Report();
        if (IsComplete)
            return;

        UpdateAttention();
        _endTimer?.Kill();

        var time = Time;

        // The price has been paid if a level is being learned.
        if (time is null)
            ShowResources(Price);
        else
            HideResources();

        // A timer that is over removes the old one from the card, as the player may have paid to skip the rest.
        StartTimer(timeProvider.UtcNow.AddSeconds(time?.RemainingSeconds ?? 0), time?.TotalSeconds ?? 0);

        // A single call after the remaining time would be late if the window was minimized meanwhile.
        if (time is { RemainingSeconds: > 0 })
            _endTimer = _loop.Timers.EveryUnscaled(EndCheckSeconds, RefreshAtEnd);
    }

    private void RefreshAtEnd()
    {
        if (Time is not { RemainingSeconds: > 0 })
            Refresh();
    }

    private void UpdateAttention()
    {
        var time = Time;
        var isLearned = time is { RemainingSeconds: 0 };
        var canPay = time is null && CurrencyController.HasCurrency(Price);
        AttractToEntrance(isLearned || canPay);
    }
}
