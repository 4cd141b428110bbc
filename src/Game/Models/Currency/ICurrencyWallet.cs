using Engine.Tweens;

namespace Game.Models.Currency;

/// <summary>Something that is paid bit by bit: it counts the items on their way and what has arrived.</summary>
public interface ICurrencyWallet
{
    void SetMaxProgress(long value);

    long Remaining { get; }

    Tween? SpendCurrencyTween { get; set; }

    Tween? PunchScaleTween { get; set; }

    string CurrencyId { get; }

    /// <summary>Items that have landed.</summary>
    int CompletedLootAnimationCount { get; set; }

    /// <summary>Items that have started.</summary>
    int ActivatedLootAnimationCount { get; set; }

    /// <summary>What those that have started carry together.</summary>
    long AccumulatedItemCount { get; set; }

    long AccumulatedProgressAmount { get; }

    /// <summary>What one item carries.</summary>
    long ItemCount { get; set; }

    void IncrementProgress(long value);
}
