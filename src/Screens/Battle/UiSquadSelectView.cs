using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The soldiers that can be ordered for a gathering ground.</summary>
public sealed class UiSquadSelectView : UiView
{
    public UiCollection<UiCharacterSelectItem> CollectionCharacterSelectItem { get; set; } = null!;
}

/// <summary>One barracks and its soldier.</summary>
public sealed class UiCharacterSelectItem : UiView
{
    public GameEntity Entity { get; set; } = null!;

    public Image ImageIconCharacter { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    /// <summary>Ordered, and not yet here.</summary>
    public Text TextCount { get; set; } = null!;

    /// <summary>The number with its plate.</summary>
    public SceneObject Orders { get; set; } = null!;

    public UiCurrencyView Price { get; set; } = null!;

    public Button ButtonSelect { get; set; } = null!;

    /// <summary>Of the soldier who is in training.</summary>
    public Slider Slider { get; set; } = null!;
}
