using Engine.Drawing;
using Engine.Ui;
using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>Width by height of a picture that has no room for all.</summary>
    private const float NarrowShape = 1.5f;

    /// <summary>There is room for a few goods only. Those that don't matter now share one place.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    /// <summary>Places besides the coins.</summary>
    public int LastResourcesCount { get; init; }

    /// <summary>Fewer where the player's task would lie under them.</summary>
    public int Places => Loop.Module<Screen>().Size is var size && size.X < NarrowShape * size.Y
        ? LastResourcesCount - 2 : LastResourcesCount;

    /// <summary>Seconds for which a change can be seen.</summary>
    public float SecondsInSight { get; init; } = 5;

    /// <summary>Where gains fly to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>For all that has no place of its own. It leads to the bag.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>Shows the first of them, so that nothing seems lost.</summary>
    public IReadOnlyList<Image> IconsOthers { get; set; } = [];

    /// <summary>How many kinds more.</summary>
    public Text TextOthers { get; set; } = null!;

    /// <summary>All of them with their numbers, for who looks there.</summary>
    public UiCollection<UiCurrencyView> CollectionOthers { get; set; } = null!;

    /// <summary>Money, of which the coins are always in sight.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
