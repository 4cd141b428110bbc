using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The page of the market where the player buys goods.</summary>
public sealed class BuyExchangeTabView : UiView
{
    public UiCollection<BuyCurrencyItemView> ItemCollection { get; set; } = null!;
}

/// <summary>Goods with their unit price, or with the market level that unlocks them.</summary>
public sealed class BuyCurrencyItemView : UiView
{
    public Color AvailableColor { get; init; }

    public Color UnavailableColor { get; init; }

    public Image DesiredCurrencyIconImg { get; set; } = null!;

    public Text DesiredCurrencyName { get; set; } = null!;

    public Image SourceCurrencyIconImg { get; set; } = null!;

    public Text SourceCurrencyRateText { get; set; } = null!;

    public Text LockedLevelText { get; set; } = null!;

    public Button BuyBtn { get; set; } = null!;

    public SceneObject ActiveView { get; set; } = null!;

    public SceneObject LockedView { get; set; } = null!;

    /// <summary>Price of one unit, or null if the goods are locked.</summary>
    public CurrencyAmount? Price { get; set; }

    public void SetLocked(bool isLocked)
    {
        LockedView.Active = isLocked;
        ActiveView.Active = !isLocked;
    }

    /// <param name="canPay">Whether the player can pay the price.</param>
    public void SetAvailable(bool canPay) => SourceCurrencyRateText.Color = canPay ? AvailableColor : UnavailableColor;
}
