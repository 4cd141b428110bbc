using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

public sealed class UiRateUsView : UiViewCanvasGroup
{
    public const float DelayShow = 1;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Leads on to where others can read it.</summary>
    public Button RateBtn { get; set; } = null!;

    public Button ButtonReward { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBase { get; set; } = null!;

    public UiCurrencyView UiCurrencyViewBaseButtonReward { get; set; } = null!;

    public Text TextRate { get; set; } = null!;

    public Text TextThank { get; set; } = null!;

    public List<ItemButtonIndex> Stars { get; } = [];
}

/// <summary>One star of several.</summary>
public sealed class ItemButtonIndex : UiView
{
    public Button Button { get; set; } = null!;

    /// <summary>Seen when this star or a later one was chosen.</summary>
    public Image Lit { get; set; } = null!;
}
