using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The goods that the hero has.</summary>
public sealed class UiTabResourcesView : UiView
{
    public SceneObject RootFrameNoResources { get; set; } = null!;

    public UiCollection<UiCurrencyView> CollectionSlotCurrencyView { get; set; } = null!;
}
