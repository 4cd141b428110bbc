using Engine.Ui;
using Libs.OpenUI;

namespace Game.UiViews;

/// <summary>Says where missing goods come from.</summary>
public sealed class UiCanvasResourcesMarketInfoItem : UiView
{
    public Button Button { get; set; } = null!;

    public Image Icon { get; set; } = null!;
}
