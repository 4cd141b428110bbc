/*
 * Groups one offer view with its two close buttons, and leaves all behavior to other classes.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>The window of an offer.</summary>
public sealed class UiOfferPopupContainerView : UiViewCanvasGroup
{
    public Button ButtonClose { get; set; } = null!;

    public Button ButtonCloseBack { get; set; } = null!;

    public UiOfferView Offer { get; set; } = null!;
}
