using Game.Goods;
using Game.Ui;

namespace Game.UiViews;

/// <summary>The soldiers that can be trained for a rally point.</summary>
public sealed class UiSquadSelectView : UiView
{
    public UiCollection<UiCharacterSelectItem> CollectionCharacterSelectItem { get; set; } = null!;
}

/// <summary>A barracks and the soldier that it trains.</summary>
public sealed class UiCharacterSelectItem : UiView
{
    public GameEntity Entity { get; set; } = null!;

    public Image ImageIconCharacter { get; set; } = null!;

    public Text TextLevel { get; set; } = null!;

    /// <summary>Number of soldiers ordered that haven't arrived yet.</summary>
    public Text TextCount { get; set; } = null!;

    /// <summary>Parent of the number and its background.</summary>
    public SceneObject Orders { get; set; } = null!;

    public UiCurrencyView Price { get; set; } = null!;

    public Button ButtonSelect { get; set; } = null!;

    /// <summary>Progress of the soldier in training.</summary>
    public Slider Slider { get; set; } = null!;
}
