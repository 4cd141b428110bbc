using Engine.Ui;
using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>What the player owns.</summary>
public sealed class UiPlayerResourcesView : UiView
{
    /// <summary>There is room only for the goods that changed last.</summary>
    public bool ShouldUseLastResourcesCount { get; init; }

    /// <summary>Besides the coins.</summary>
    public int LastResourcesCount { get; init; }

    /// <summary>Seconds for which a change can be seen.</summary>
    public float SecondsInSight { get; init; } = 5;

    /// <summary>The player wants to know what he owns.</summary>
    public Func<bool> IsLookedFor { get; init; } = static () => false;

    /// <summary>Where gains fly to.</summary>
    public RectTransform CollectPoint { get; set; } = null!;

    public UiCollection<UiResourceItemView> CollectionResourceItems { get; set; } = null!;

    /// <summary>Leads to the goods for which there is no room.</summary>
    public Button ButtonOthers { get; set; } = null!;

    /// <summary>How many kinds more.</summary>
    public Text TextOthers { get; set; } = null!;

    /// <summary>Money, of which the coins are always in sight.</summary>
    public UiCollection<UiResourceItemView> CollectionImportantResourceItems { get; set; } = null!;
}
