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

    /// <summary>Seconds for which goods that have run out stay in sight.</summary>
    public float SecondsInSight { get; init; }

    /// <summary>Where gains fly to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>Leads to the goods for which there is no room.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>How many kinds they are.</summary>
    public Text TextOthers { get; set; } = null!;

    /// <summary>Always in sight.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
