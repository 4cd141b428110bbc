using Game.Goods;
using Game.Tables;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The reward of a mission that is complete.</summary>
public sealed class UiMissionDoneView : UiView
{
    /// <summary>Description of the mission.</summary>
    public Text TextCaption { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    public Button ButtonGetReward { get; set; } = null!;

    public CurrencyAmount? Reward { get; set; }
}
