using Game.Ui;

namespace Game.UiViews;

/// <summary>Everything that follows units and things of the world on the screen.</summary>
public sealed class UiCharactersIndicatorView : UiView
{
    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicators { get; set; } = null!;

    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicatorsEnemy { get; set; } = null!;

    /// <summary>For captains, and for buildings that matter.</summary>
    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicatorsEnemyBig { get; set; } = null!;

    /// <summary>What the player has got.</summary>
    public UiCollection<UiResourceIndicatorView> CollectionUiResourceIndicator { get; set; } = null!;

    public UiCollection<UiResourceIndicatorView> CollectionDamageIndicator { get; set; } = null!;

    public UiCollection<UiMaxStackIndicatorView> CollectionUiMaxStackIndicator { get; set; } = null!;

    public UiCollection<UiRequiredLevelIndicatorView> CollectionUiRequiredLevelIndicator { get; set; } = null!;

    /// <summary>The same for what the hero could learn.</summary>
    public UiCollection<UiRequiredLevelIndicatorView> CollectionUiRequiredUpgradeLevelIndicator { get; set; } = null!;

    public UiCollection<UiRepairIndicatorView> CollectionUiRepairIndicator { get; set; } = null!;
}
