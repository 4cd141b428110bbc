using Game.Goods;
using Game.Tables;
using Game.Ui;

namespace Game.Trade;

/// <summary>Sign over a customer that shows the order and its progress, or which goods are missing.</summary>
public class UiMarketTradeView : UiViewCanvasParent
{
    public SceneObject? IsOkRoot { get; set; }

    public Image? ImageProgress { get; set; }

    /// <summary>Shown while there is no one to serve the customer.</summary>
    public SceneObject? WaitingRoot { get; set; }

    public UiCurrencyView? CurrencyView { get; set; }

    public SceneObject? IsErrorRoot { get; set; }

    /// <summary>The missing goods.</summary>
    public UiCurrencyView? CurrencyViewError { get; set; }

    public void ShowOrder(CurrencyAmount order, bool isMissing = false)
    {
        ShowProgress(0);
        ShowWaiting(false);
        CurrencyView?.Set(order.Currency, order.Amount);
        CurrencyViewError?.Set(order.Currency, order.Amount);
        IsOkRoot?.Active = !isMissing;
        IsErrorRoot?.Active = isMissing;
    }

    /// <param name="progress">From 0 to 1.</param>
    public void ShowProgress(float progress) => ImageProgress?.Fill = progress;

    public void ShowWaiting(bool isWaiting) => WaitingRoot?.Active = isWaiting;

    public void HideStates()
    {
        IsOkRoot?.Active = false;
        IsErrorRoot?.Active = false;
    }
}
