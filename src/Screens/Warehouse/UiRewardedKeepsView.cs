/*
 * Holds the controls of the warehouse window and the rows that show how full each pile is. The
 * presenter calls Show once for a new row and ShowFullness at every refresh.
 */
using Game.Rewards;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The window with the piles of all buildings.</summary>
public sealed class UiRewardedKeepsView : UiViewCanvasGroup
{
    public Button ButtonCloseBack { get; set; } = null!;

    public Button ButtonClose { get; set; } = null!;

    public Button ButtonTickets { get; set; } = null!;

    public ButtonRewardSmart ButtonReward { get; set; } = null!;

    public UiCollection<UiRewardedKeepsItemView> CollectionRewardedKeepsItem { get; set; } = null!;
}

/// <summary>The pile of one building.</summary>
public sealed class UiRewardedKeepsItemView : UiView
{
    public Image IconResource { get; set; } = null!;

    public Text TextCaption { get; set; } = null!;

    public Slider SliderResFullness { get; set; } = null!;

    public Text TextProgress { get; set; } = null!;

    public SceneObject RootIsFull { get; set; } = null!;

    public Slider SliderResFullnessFull { get; set; } = null!;

    public Text TextProgressFull { get; set; } = null!;

    public void Show(Picture? icon, string caption)
    {
        IconResource.Picture = icon;
        TextCaption.Value = caption;
    }

    /// <summary>
    /// Only the slider for the current state is visible and updated. 30 of 50 fills the regular one
    /// to 0.6, while 50 of 50 switches to the full one.
    /// </summary>
    public void ShowFullness(long amount, int capacity)
    {
        var isFull = amount >= capacity;
        RootIsFull.Active = isFull;
        SliderResFullnessFull.Object.Active = isFull;
        SliderResFullness.Object.Active = !isFull;

        var visibleSlider = isFull ? SliderResFullnessFull : SliderResFullness;
        var visibleText = isFull ? TextProgressFull : TextProgress;
        // The cast avoids an integer division, which would give 0 for a partly filled pile. A
        // capacity of 0 skips the division and shows a full slider, in line with isFull.
        visibleSlider.Fill = capacity > 0 ? (float)amount / capacity : 1;
        visibleText.Value = $"{amount}/{capacity}";
    }
}
