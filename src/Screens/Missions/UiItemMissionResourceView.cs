using Game.Goods;
using Game.Ui;
using Zindle.Animator;

namespace Game.UiViews;

/// <summary>A currency that a mission still needs. A click shows where to get it.</summary>
public sealed class UiItemMissionResourceView : UiView
{
    public Button Button { get; set; } = null!;

    public UiCurrencyView UiCurrencyView { get; set; } = null!;

    /// <summary>
    /// The amount that the player has, shown while it isn't sufficient. Unused for currencies that are always visible in the
    /// HUD.
    /// </summary>
    public Text? TextHeld { get; set; }

    /// <summary>Check mark for a currency that was delivered. Needs the clips "done" and "doned".</summary>
    public ZindleAnimator ClaimMark { get; set; } = null!;

    /// <summary>Shown while a click has something to show.</summary>
    public Image SearchMark { get; set; } = null!;
}
