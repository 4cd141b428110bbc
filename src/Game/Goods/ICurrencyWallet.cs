namespace Game.Goods;

/// <summary>Progress of a gradual payment: counts the flying items and the amount that has arrived.</summary>
public interface ICurrencyWallet
{
    void SetMaxProgress(long value);

    long Remaining { get; }

    Tween? SpendCurrencyTween { get; set; }

    string CurrencyId { get; }

    /// <summary>Number of items that have landed.</summary>
    int CompletedLootAnimationCount { get; set; }

    /// <summary>Number of items that have started.</summary>
    int ActivatedLootAnimationCount { get; set; }

    /// <summary>Starts counting the items again.</summary>
    void ResetIsComplete()
    {
        ActivatedLootAnimationCount = 0;
        CompletedLootAnimationCount = 0;
    }

    long AccumulatedProgressAmount { get; }

    void IncrementProgress(long value);
}
