using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>Something good that the player can have for an advertisement or a ticket.</summary>
public class UiRewardBase : UiViewCanvasGroup
{
    public Text Caption { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    /// <summary>Everything around the offer.</summary>
    public Button ButtonCloseBack { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
