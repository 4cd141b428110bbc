using Game.Ui;

namespace Game.UiViews;

/// <summary>A price that the player can't pay, and the way to more.</summary>
public sealed class UiOfferNotEnoughView : UiViewCanvasGroup
{
    public Text TextCurrencyNeedCount { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonGetCurrency { get; set; } = null!;
}
