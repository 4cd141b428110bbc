using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The page of the market that sells goods.</summary>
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

    public void SetLocked(bool value)
    {
        LockedView.Active = value;
        ActiveView.Active = !value;
    }

    public void SetAvailable(bool value) => SourceCurrencyRateText.Color = value ? AvailableColor : UnavailableColor;
}
