using Game.Ui;

namespace Game.UiViews;

/// <summary>A bundle with its price: in its own window, or in the shop.</summary>
public sealed class UiOfferView : UiView
{
    public Text TextTitle { get; set; } = null!;

    public Text? TextDescription { get; set; }

    public Button ButtonBuy { get; set; } = null!;

    public Text TextPriceReal { get; set; } = null!;

    /// <summary>What the offer is said to cost otherwise, crossed out.</summary>
    public SceneObject RootDiscountPrice { get; set; } = null!;

    public Text TextPriceFull { get; set; } = null!;

    public SceneObject RootDiscountMark { get; set; } = null!;

    public Text TextDiscount { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public SceneObject RootLargeItem { get; set; } = null!;

    /// <summary>The name of the first thing, in offers whose picture shows it.</summary>
    public Text TextLargeItem { get; set; } = null!;

    /// <summary>Only offers for a while have it.</summary>
    public SceneObject RootTimer { get; set; } = null!;

    public Text TextTimer { get; set; } = null!;

    public UiCollection<UiProductItemView> ProductCollection { get; set; } = null!;
}

/// <summary>Something that is in the bundle.</summary>
public sealed class UiProductItemView : UiView
{
    public SlotRewardCommonView Slot { get; set; } = null!;

    public Text? NameText { get; set; }
}
