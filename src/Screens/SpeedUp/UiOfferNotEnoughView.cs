using Game.Ui;

namespace Game.UiViews;

/// <summary>Tells the player that he can't pay a price, and leads to the shop.</summary>
public sealed class UiOfferNotEnoughView : UiViewCanvasGroup
{
    public Text TextCurrencyNeedCount { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonGetCurrency { get; set; } = null!;
}
