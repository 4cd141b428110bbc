/*
 * Displays an amount with its icon and an optional progress bar, while the wallet that it owns
 * keeps the numbers. The wallet's members are forwarded, so code that works with an
 * ICurrencyWallet can take the view itself. Progress that is changed through the view also moves
 * the bar, but a change made directly on Wallet doesn't.
 */
using Engine.Tweens;
using Engine.Ui;
using Game.Models.Currency;
using Libs.OpenUI;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A price, and what has been paid of it.</summary>
public sealed class UiCurrencyView : UiCurrencyViewBase, ICurrencyWallet
{
    public ZindleAnimator? ZindleAnimator { get; set; }

    public Text? TextMaximum { get; set; }

    public Text? TextSlash { get; set; }

    public Image? ImageProgress { get; set; }

    public Button? Button { get; set; }

    public CurrencyWallet Wallet { get; } = new();

    public Tween? SpendCurrencyTween
    {
        get => Wallet.SpendCurrencyTween;
        set => Wallet.SpendCurrencyTween = value;
    }

    public Tween? PunchScaleTween
    {
        get => Wallet.PunchScaleTween;
        set => Wallet.PunchScaleTween = value;
    }

    public string CurrencyId => Wallet.CurrencyId;

    public int CompletedLootAnimationCount
    {
        get => Wallet.CompletedLootAnimationCount;
        set => Wallet.CompletedLootAnimationCount = value;
    }

    public int ActivatedLootAnimationCount
    {
        get => Wallet.ActivatedLootAnimationCount;
        set => Wallet.ActivatedLootAnimationCount = value;
    }

    public long AccumulatedProgressAmount => Wallet.AccumulatedProgressAmount;

    public long Remaining => Wallet.Remaining;

    public bool IsFull => Wallet.IsFull;

    public void SetMaxProgress(long value) => Wallet.SetMaxProgress(value);

    public void IncrementProgress(long value)
    {
        Wallet.IncrementProgress(value);
        ShowProgress(Wallet.Progress);
    }

    public void SetProgress(float value)
    {
        ShowProgress(value);
        Wallet.SetProgress(value);
    }

    /// <summary>
    /// Icon and text are only replaced if the wallet returns true.
    /// </summary>
    public void SetCurrencyAmount(CurrencyAmount amount, bool addPlus = false)
    {
        if (Wallet.SetCurrencyAmount(amount))
            Set(amount.Currency?.Icon, (addPlus ? "+" : "") + amount.Amount.ToFormatNumber());
    }

    public void Reset()
    {
        Wallet.Reset();
        ShowProgress(0);
    }

    /// <summary>What is still to be paid of a price.</summary>
    public void ShowLeft(CurrencyWallet paid)
    {
        Wallet.SetMaxProgress(paid.MaxProgress);
        Wallet.SetAccumulatedProgressAmount(paid.AccumulatedProgressAmount);
        // Moves the bar too, which the two calls before it don't do.
        SetProgress(paid.Progress);
        // Changes only the displayed number, not the wallet.
        UpdateAmount(paid.Remaining);
    }

    /// <summary>Another number, which can't be missed.</summary>
    public void UpdateAmount(long value)
    {
        var text = value.ToFormatNumber();
        // Compares the formatted texts, so a change that the format doesn't show causes no
        // animation.
        if (TextAmount.Value == text)
            return;
        TextAmount.Value = text;
        PunchScaleTween?.Kill();
        // A punch that is stopped halfway leaves the icon at a different scale, and the next one
        // would start from there.
        Icon.Transform.LocalScale = System.Numerics.Vector3.One;
        PunchScaleTween = Icon.Transform.PunchScale(0.1f, 0.1f);
    }

    private void ShowProgress(float value)
    {
        // Without a bar, the progress is still kept in the wallet.
        if (ImageProgress is not null)
            ImageProgress.Fill = value;
    }
}
