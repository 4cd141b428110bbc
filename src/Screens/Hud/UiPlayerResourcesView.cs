using Engine.Ui;
using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>Only the currencies that changed last are in sight.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    public int LastResourcesCount { get; init; }

    /// <summary>Seconds for which goods that have run out stay in sight; 0 is for ever.</summary>
    public float SecondsInSight { get; init; }

    /// <summary>Where gains fly to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>Always in sight.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
