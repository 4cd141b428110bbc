using Game.Ui;

namespace Game.UiViews;

/// <summary>
/// The page with the player's goods. Goods that aren't needed any more are listed separately, and can be sold all at once.
/// </summary>
public sealed class SellExchangeTabView : UiView
{
    public SceneObject UnusedItemsRoot { get; set; } = null!;

    /// <summary>Shown if the player has nothing to sell.</summary>
    public SceneObject ItemExchangeNothingRoot { get; set; } = null!;

    public UiCollection<SellCurrencyItemView> UsedItemsCollection { get; set; } = null!;

    public UiCollection<SellCurrencyItemView> UnusedItemsCollection { get; set; } = null!;

    public Text TotalSoldRevenueText { get; set; } = null!;

    public Button SellAllUnusedBtn { get; set; } = null!;
}

/// <summary>Goods of the player, with the revenue per unit.</summary>
public sealed class SellCurrencyItemView : UiView
{
    public Image CurrencySrcBigImg { get; set; } = null!;

    public Image CurrencyDsrSmallImg { get; set; } = null!;

    public Text CurrencySrcName { get; set; } = null!;

    public Text CurrencySrcAmount { get; set; } = null!;

    public Text CurrencyDsrAmount { get; set; } = null!;

    public Button SellBtn { get; set; } = null!;

    public string CurrencyId { get; set; } = "";
}
