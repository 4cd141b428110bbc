/*
 * Holds the buttons of the bar; UiBottomButtonsViewPresenter pairs each with a window and controls
 * when it appears, its badge and its highlight.
 */
using Game.Ui;

namespace Game.UiViews;

/// <summary>The buttons that open the large windows.</summary>
public sealed class UiBottomButtonsView : UiView
{
    public UiActivityButtonView ButtonCastle { get; set; } = null!;

    public UiActivityButtonView ButtonTools { get; set; } = null!;

    public UiActivityButtonView ButtonShop { get; set; } = null!;

    public UiActivityButtonView ButtonInventory { get; set; } = null!;
}
