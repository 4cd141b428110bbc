using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The reward for a task.</summary>
public sealed class UiMissionDoneView : UiView
{
    /// <summary>What the player has done for it.</summary>
    public Text TextCaption { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    public Button ButtonGetReward { get; set; } = null!;

    public CurrencyAmount? Reward { get; set; }
}
