/*
 * Holds the widgets of the exchange window, which UiExchangePopupPresenter fills and listens to
 * for both sales and purchases.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>The window in which the player exchanges one currency for another.</summary>
public sealed class UiExchangePopupView : UiViewCanvasGroup, IClosableView, IClosableBackgroundView
{
    public Color AvailableColor { get; init; }

    public Color UnavailableColor { get; init; }

    public Image CurrencySrcImg { get; set; } = null!;

    public Image CurrencyDsrImg { get; set; } = null!;

    public Text CurrencySrcName { get; set; } = null!;

    public Text CurrencyDsrName { get; set; } = null!;

    public Text CurrencySrcAmount { get; set; } = null!;

    public Text CurrencyDsrAmount { get; set; } = null!;

    /// <summary>
    /// Its Fill is the fraction to trade, preset to 1 for a sale and 0.5 for a purchase.
    /// </summary>
    public Slider CurrencySrcSlider { get; set; } = null!;

    public Button SellBtn { get; set; } = null!;

    public Button BuyBtn { get; set; } = null!;

    /// <summary>
    /// Takes the place of the slider and the trade buttons. The presenter also reads its active
    /// flag to decide whether a currency change matters.
    /// </summary>
    public Text NotEnoughCurrencyText { get; set; } = null!;

    public Button CloseBtn { get; set; } = null!;

    public Button CloseBackgroundBtn { get; set; } = null!;
}
