using Game.Tables;
using Game.Ui;
using Zindle.Animator;

namespace Game.Goods;

/// <summary>Shows an amount, or a price and how much of it has been paid.</summary>
public sealed class UiCurrencyView : UiCurrencyViewBase
{
    private Tween? _punchTween;

    public ZindleAnimator? ZindleAnimator { get; set; }

    public Text? TextMaximum { get; set; }

    public Text? TextSlash { get; set; }

    /// <summary>The amount that the player has, next to a price.</summary>
    public Text? TextOwned { get; set; }

    /// <summary>Name of the currency.</summary>
    public Text? TextCaption { get; set; }

    /// <summary>Tells what the currency is used for.</summary>
    public Text? TextUse { get; set; }

    public Image? ImageProgress { get; set; }

    public Button? Button { get; set; }

    /// <summary>Returns whether the player can't afford the rest of the price. Null for amounts that aren't prices.</summary>
    public Func<bool>? IsUnaffordable { get; set; }

    /// <summary>The displayed amount, or the displayed price and how much of it has been paid.</summary>
    public CurrencyWallet Wallet { get; } = new();

    public string CurrencyId => Wallet.CurrencyId;

    public void SetProgress(float value) => ImageProgress?.Fill = value;

    public void SetCurrencyAmount(CurrencyAmount amount, bool addPlus = false)
    {
        Wallet.SetCurrencyAmount(amount);
        Set(amount.Currency?.Icon, (addPlus ? "+" : "") + amount.Amount.ToFormatNumber());
    }

    /// <param name="owned">Amount that the player has. If it is null, only the price is shown.</param>
    public void SetPrice(CurrencyAmount price, long? owned = null)
    {
        Set(price.Currency?.Icon, price.Amount.ToFormatNumber());
        TextOwned?.Value = owned is { } amount ? $"/{amount.ToFormatNumber()}" : "";
    }

    /// <summary>Shows the part of a price that still has to be paid.</summary>
    public void ShowRemaining(CurrencyWallet payment)
    {
        Wallet.SetMaxProgress(payment.MaxProgress);
        Wallet.SetAccumulatedProgressAmount(payment.AccumulatedProgressAmount);
        SetProgress(payment.Progress);
        UpdateAmount(payment.Remaining);
    }

    /// <summary>Changes the number, with a short animation of the icon.</summary>
    /// <param name="owned">For prices: the amount that the player has. It is shown if it isn't enough, as in "12/40".</param>
    public void UpdateAmount(long value, long? owned = null)
    {
        var ownedText = owned < value ? $"{owned.Value.ToFormatNumber()}/" : "";
        var text = ownedText + value.ToFormatNumber();
        if (TextAmount.Value == text)
            return;

        TextAmount.Value = text;
        _punchTween?.Kill();
        Icon.Transform.LocalScale = Vector3.One;
        _punchTween = Icon.Transform.PunchScale(0.1f, 0.1f);
    }
}
