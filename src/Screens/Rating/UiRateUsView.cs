using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

public sealed class UiRateUsView : UiViewCanvasGroup
{
    public const float DelayShow = 1;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Opens the public rating of the store.</summary>
    public Button RateBtn { get; set; } = null!;

    public Button ButtonReward { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBase { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBaseButtonReward { get; set; } = null!;

    public Text TextRate { get; set; } = null!;

    public Text TextThank { get; set; } = null!;

    public List<ItemButtonIndex> Stars { get; } = [];
}

/// <summary>A star that can be clicked.</summary>
public sealed class ItemButtonIndex : UiView
{
    public Button Button { get; set; } = null!;

    /// <summary>Shown if this star or a later one was selected.</summary>
    public Image Lit { get; set; } = null!;
}
