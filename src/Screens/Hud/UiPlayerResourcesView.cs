using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The currencies that the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>Aspect ratio of the screen below which fewer currencies are shown.</summary>
    private const float NarrowAspectRatio = 1.5f;

    /// <summary>Whether only the currencies that changed most recently have their own place. The others are combined.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    /// <summary>Number of these places. Important currencies don't count.</summary>
    public int LastResourcesCount { get; init; }

    /// <summary>Number of places on the current screen. Narrow screens have fewer, since they would cover the mission.</summary>
    public int Places => Loop.Module<Screen>().Size is var size && size.X < NarrowAspectRatio * size.Y
        ? LastResourcesCount - 3 : LastResourcesCount;

    /// <summary>Target of the animation for gains.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>Stands for all currencies without their own place. It opens the inventory.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>Number of these currencies.</summary>
    public Text? TextOthers { get; set; }

    /// <summary>The icons, amounts and names of these currencies.</summary>
    public UiCollection<UiCurrencyView> CollectionOthers { get; set; } = null!;

    /// <summary>Currencies that are always visible.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
