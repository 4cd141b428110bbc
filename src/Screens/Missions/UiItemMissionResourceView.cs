using Game.Goods;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>Something that a mission still needs. Pressed, it shows where that comes from.</summary>
public sealed class UiItemMissionResourceView : UiView
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    /// <summary>How much of it the player has, while that isn't enough. What he sees in his purse has none.</summary>
    public Text? TextHeld { get; set; }

    /// <summary>Shown when all of it has been brought. Has the clips "done" and "doned".</summary>
    public ZindleAnimator ClaimMark { get; set; } = null!;

    /// <summary>Says that the button has something to show.</summary>
    public Image SearchMark { get; set; } = null!;
}
