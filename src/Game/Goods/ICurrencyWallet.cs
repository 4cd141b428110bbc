namespace Game.Goods;

/// <summary>Something that is paid bit by bit: it counts the items on their way and what has arrived.</summary>
public interface ICurrencyWallet
{
    void SetMaxProgress(long value);

    long Remaining { get; }

    Tween? SpendCurrencyTween { get; set; }

    string CurrencyId { get; }

    /// <summary>Items that have landed.</summary>
    int CompletedLootAnimationCount { get; set; }

    /// <summary>Items that have started.</summary>
    int ActivatedLootAnimationCount { get; set; }

    long AccumulatedProgressAmount { get; }

    void IncrementProgress(long value);
}
