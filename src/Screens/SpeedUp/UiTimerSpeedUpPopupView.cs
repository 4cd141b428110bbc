using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>A wait, and the ways of making it shorter.</summary>
public sealed class UiTimerSpeedUpPopupView : UiViewCanvasGroup
{
    public Text TextTimer { get; set; } = null!;

    /// <summary>What the currency saves.</summary>
    public Text TextSkipCountCurrency { get; set; } = null!;

    /// <summary>What an advertisement or a ticket saves.</summary>
    public Text TextSkipCountRw { get; set; } = null!;

    public Slider ImageSlider { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCurrencyClaim { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardClaim { get; set; } = null!;

    public Button ButtonTicketsClaim { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonCurrencyClaim { get; set; } = null!;
}
