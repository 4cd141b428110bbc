using Game.Ui;

namespace Game.UiViews;

/// <summary>The window of the offer that is open.</summary>
public sealed class UiOfferPopupContainerView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiOfferView Offer { get; set; } = null!;
}
