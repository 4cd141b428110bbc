using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The page with the goods that the player owns.</summary>
public sealed class UiTabResourcesView : UiView
{
    public SceneObject RootFrameNoResources { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionSlotCurrencyView { get; set; } = null!;
}
