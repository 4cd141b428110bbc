using Game.Tables;
using R3;

namespace Game.Goods;

/// <summary>
/// How much of one currency a place has received, out of the maximum that it takes: goods in the stock of a building, or a
/// price that is being paid. Also tracks the items that are flying there. The player's balance is in
/// <see cref="CurrencyController"/>.
/// </summary>
public sealed class CurrencyWallet : ICurrencyWallet
{
    private readonly Subject<float> _onSetProgress = new();
    private bool _hasMaxProgress;

    public Observable<float> OnSetProgress => _onSetProgress;

    public Tween? SpendCurrencyTween { get; set; }

    public string CurrencyId { get; private set; } = "";

    public long Amount { get; private set; }

    public CurrencyAmount? CurrencyAmount { get; private set; }

    public int CompletedLootAnimationCount { get; set; }

    public int ActivatedLootAnimationCount { get; set; }

    /// <summary>Amounts that each trader has reserved.</summary>
    public Dictionary<GameEntity, long> Reserved { get; } = [];

    /// <summary>Amounts that each trader is taking at the moment.</summary>
    public Dictionary<GameEntity, long> InPurchaseProcess { get; } = [];

    public long AccumulatedProgressAmount { get; private set; }

    public long MaxProgress { get; private set; }

    /// <summary>Whether the payment has been processed. Not used yet.</summary>
    public bool IsClaim { get; set; }

    /// <summary>Fraction of the maximum that has arrived. Higher than 1 if too much was paid.</summary>
    public float Progress => MaxProgress > 0 ? (float)AccumulatedProgressAmount / MaxProgress : 0;

    public bool IsFull => _hasMaxProgress && AccumulatedProgressAmount >= MaxProgress;

    public long Remaining => MaxProgress - AccumulatedProgressAmount;

    public void SetCurrencyId(string id) => CurrencyId = id;

    public void SetCurrencyAmount(CurrencyAmount amount)
    {
        CurrencyId = amount.Id;
        Amount = amount.Amount;
        CurrencyAmount = amount;
    }

    public void SetMaxProgress(long value)
    {
        MaxProgress = value;
        _hasMaxProgress = true;
    }

    public void SetAccumulatedProgressAmount(long value) => AccumulatedProgressAmount = value;

    public void IncrementProgress(long value)
    {
        AccumulatedProgressAmount += value;
        _onSetProgress.OnNext(Progress);
    }

    public override string ToString() =>
        $"{nameof(CurrencyId)}: {CurrencyId}, {nameof(AccumulatedProgressAmount)}: {AccumulatedProgressAmount}";
}
