using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Base class of the popups that offer a reward for an advertisement or a ticket.</summary>
public class UiRewardBase : UiViewCanvasGroup
{
    public Text Caption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Covers the screen around the offer.</summary>
    public Button ButtonCloseBack { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
