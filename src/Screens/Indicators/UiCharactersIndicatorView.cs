using Game.Ui;

namespace Game.UiViews;

/// <summary>Health bars, numbers and labels that follow units and objects in the level.</summary>
public sealed class UiCharactersIndicatorView : UiView
{
    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicators { get; set; } = null!;

    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicatorsEnemy { get; set; } = null!;

    /// <summary>For bosses.</summary>
    public UiCollection<UiHealthBarIndicatorView> CollectionUiHealthBarIndicatorsEnemyBig { get; set; } = null!;

    /// <summary>Currencies and items that the player has received.</summary>
    public UiCollection<UiResourceIndicatorView> CollectionUiResourceIndicator { get; set; } = null!;

    public UiCollection<UiResourceIndicatorView> CollectionDamageIndicator { get; set; } = null!;

    public UiCollection<UiMaxStackIndicatorView> CollectionUiMaxStackIndicator { get; set; } = null!;

    public UiCollection<UiRequiredLevelIndicatorView> CollectionUiRequiredLevelIndicator { get; set; } = null!;

    /// <summary>Upgrades and tools that the hero lacks.</summary>
    public UiCollection<UiRequiredLevelIndicatorView> CollectionUiRequiredUpgradeLevelIndicator { get; set; } = null!;

    public UiCollection<UiRepairIndicatorView> CollectionUiRepairIndicator { get; set; } = null!;
}
