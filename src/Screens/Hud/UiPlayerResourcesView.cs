using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>Width by height of a picture that has no room for all.</summary>
    private const float NarrowShape = 1.5f;

    /// <summary>There is room for a few goods only, those that changed last. The others share one place.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    /// <summary>Places besides those that are always in sight.</summary>
    public int LastResourcesCount { get; init; }

    /// <summary>Fewer where the player's task would lie under them.</summary>
    public int Places => Loop.Module<Screen>().Size is var size && size.X < NarrowShape * size.Y
        ? LastResourcesCount - 3 : LastResourcesCount;

    /// <summary>Where gains fly to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>For all that has no place of its own. It leads to the bag.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>How many kinds there are.</summary>
    public Text? TextOthers { get; set; }

    /// <summary>All of them with their numbers and names, for who looks there.</summary>
    public UiCollection<UiCurrencyView> CollectionOthers { get; set; } = null!;

    /// <summary>Always in sight.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
