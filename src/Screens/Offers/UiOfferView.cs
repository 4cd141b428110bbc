using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>An offer with its products and its price, in a window or in the shop.</summary>
public sealed class UiOfferView : ALinkableOfferView
{
    public Text TextTitle { get; set; } = null!;

    public Text? TextDescription { get; set; }

    public Button ButtonBuy { get; set; } = null!;

    /// <inheritdoc cref="UiShopItemsView.ButtonSmart"/>
    public ButtonSmart ButtonSmart { get; set; } = null!;

    public Text TextPriceReal { get; set; } = null!;

    /// <summary>Parent of the full price, which is crossed out.</summary>
    public SceneObject RootDiscountPrice { get; set; } = null!;

    public Text TextPriceFull { get; set; } = null!;

    public SceneObject RootDiscountMark { get; set; } = null!;

    public Text TextDiscount { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public SceneObject RootLargeItem { get; set; } = null!;

    /// <summary>Name of the first product, for offers whose image shows it.</summary>
    public Text TextLargeItem { get; set; } = null!;

    public Text TextTimer { get; set; } = null!;

    public UiCollection<UiProductItemView> ProductCollection { get; set; } = null!;

    protected override Text TimeLeft => TextTimer;
}

/// <summary>A product of an offer.</summary>
public sealed class UiProductItemView : UiView
{
    public SlotRewardCommonView Slot { get; set; } = null!;

    public Text? NameText { get; set; }
}
