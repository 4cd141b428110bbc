/*
 * Holds two texts, set by whoever creates the view; the base class animates it.
 */
using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>A new building, in words.</summary>
public sealed class UiUnlockBuildingView : UiViewCanvasGroup
{
    public Text TextBuildingName { get; set; } = null!;

    public Text TextDescription { get; set; } = null!;
}
