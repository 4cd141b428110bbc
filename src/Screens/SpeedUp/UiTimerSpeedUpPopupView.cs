using Game.Goods;
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The time that something still needs, and ways to shorten it.</summary>
public sealed class UiTimerSpeedUpPopupView : UiViewCanvasGroup
{
    public Text TextTimer { get; set; } = null!;

    /// <summary>Time that is saved by paying with the currency.</summary>
    public Text TextSkipCountCurrency { get; set; } = null!;

    /// <summary>Time that is saved by an advertisement or a ticket.</summary>
    public Text TextSkipCountRw { get; set; } = null!;

    public Slider ImageSlider { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCurrencyClaim { get; set; } = null!;

    /// <summary>Parent of the buttons for an advertisement and for a ticket. Hidden if neither is offered.</summary>
    public SceneObject RootRewards { get; set; } = null!;

    public ButtonRewardSmart ButtonRewardClaim { get; set; } = null!;

    public Button ButtonTicketsClaim { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewButtonCurrencyClaim { get; set; } = null!;
}
