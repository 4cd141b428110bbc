/*
 * Runs a single trade, either a sale or a purchase, in one shared window. Open stores the type and
 * the goods, and each move of the slider evaluates a new operation from them. The trade button
 * invokes the operation evaluated last, so the player gets the amounts that were on display. After
 * a successful trade the window stays open until the collect animation has ended.
 */
using Game.Goods;
using Game.Tables;
using Game.Trade;
using Game.Ui;
using R3;

namespace Game.UiViews;

/// <summary>Lets the player choose the amount to sell or buy.</summary>
public sealed class UiExchangePopupPresenter(IExchangeService exchangeService, ICurrencyController currencyController,
    GameData gameData, UiFxViewPresenter fx) : UiWindowPresenter<UiExchangePopupView>
{
    private EExchangeType _exchangeType;
    private string _currencyId = "";
    private ExchangeOperation _exchangeOperation;
    /// <summary>
    /// Number of times the window was opened, by which a finished animation recognises whether it
    /// still belongs to the current trade.
    /// </summary>
    private int _openCount;

    public override void Initialize()
    {
        base.Initialize();
        _view.CurrencySrcSlider.Changed.Subscribe(_ => Evaluate()).AddTo(Disposables);
        On(_view.BuyBtn, () => Exchange(_view.BuyBtn));
        On(_view.SellBtn, () => Exchange(_view.SellBtn));

        // The player may receive the missing currency while the window is open.
        currencyController.OnCurrencyChange.Where(_ => IsShow() && _view.NotEnoughCurrencyText.Object.Active)
            .Subscribe(_ => UpdateButtons()).AddTo(Disposables);
    }

    /// <param name="currencyId">The goods that are sold or bought.</param>
    public void Open(EExchangeType exchangeType, string currencyId)
    {
        _exchangeType = exchangeType;
        _currencyId = currencyId;

        var info = exchangeService.GetInfo(exchangeType, currencyId);
        ShowCurrency(info.SourceCurrency, _view.CurrencySrcImg, _view.CurrencySrcName);
        ShowCurrency(info.DesiredCurrency, _view.CurrencyDsrImg, _view.CurrencyDsrName);

        // Exchange leaves the buttons disabled, so each opening has to enable them again.
        SetButtonsInteractable(true);

        // At first, the whole stock is selected for a sale, and half of the possible amount for a purchase.
        _view.CurrencySrcSlider.Fill = exchangeType == EExchangeType.Buy ? 0.5f : 1;
        // Ends with an evaluation, so an operation for the new goods exists even if setting the
        // slider has raised no change.
        UpdateButtons();

        _openCount++;
        ShowWithAnimation();
    }

    private void UpdateButtons()
    {
        var info = exchangeService.GetInfo(_exchangeType, _currencyId);
        // Tests for the source currency of one rate, whatever the slider says. If even that is
        // missing, the slider and both trade buttons give way to the notice.
        var canPay = currencyController.HasCurrency(info.SourceCurrency, info.SourceCurrencyRate);
        _view.CurrencySrcAmount.Color = canPay ? _view.AvailableColor : _view.UnavailableColor;
        _view.NotEnoughCurrencyText.Object.Active = !canPay;
        _view.CurrencySrcSlider.Object.Active = canPay;

        _view.BuyBtn.Object.Active = canPay && _exchangeType == EExchangeType.Buy;
        _view.SellBtn.Object.Active = canPay && _exchangeType == EExchangeType.Sell;
        Evaluate();
    }

    private void SetButtonsInteractable(bool areInteractable)
    {
        _view.SellBtn.Interactable = areInteractable;
        _view.BuyBtn.Interactable = areInteractable;
    }

    private void ShowCurrency(string currencyId, Image icon, Text name)
    {
        var currency = gameData.GetCurrencyData(currencyId)!;
        icon.Picture = currency.Icon;
        name.Value = currencyController.GetCaptionLocalize(currency);
    }

    private void Evaluate()
    {
        // The slider may report a change before the first Open, when there are no goods to
        // evaluate yet.
        if (_currencyId.Length == 0)
            return;

        _exchangeOperation = exchangeService.Evaluate(_exchangeType, _currencyId, _view.CurrencySrcSlider.Fill);
        _view.CurrencySrcAmount.Value = _exchangeOperation.SourceCurrencyRequired.ToFormatNumber();
        _view.CurrencyDsrAmount.Value = _exchangeOperation.DesiredCurrencyAmount.ToFormatNumber();
    }

    private void Exchange(Button button)
    {
        // Ignores a second click while the first trade is still being carried out or animated.
        if (!button.Interactable)
            return;

        SetButtonsInteractable(false);

        // The currency may have been spent while the window was open.
        if (!_exchangeOperation.Invoke())
        {
            HideWithAnimation();
            return;
        }

        // If this trade belongs to opening 3 and the player has reopened the window meanwhile, the
        // field holds 4 and the new window stays open.
        var openCount = _openCount;
        var icon = gameData.GetCurrencyData(_exchangeOperation.Info.DesiredCurrency)?.Icon;
        fx.ShowCollectAdvanceAnimation(_exchangeOperation.DesiredCurrencyAmount, icon, button.Rect,
            complete: () =>
            {
                // The player may have closed the window and opened it again for another trade.
                if (_openCount == openCount)
                    HideWithAnimation();
            });
    }
}
