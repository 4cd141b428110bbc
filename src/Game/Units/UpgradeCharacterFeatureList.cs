using Game.Ui;

namespace Game.Units;

/// <summary>Features of the hero's equipment window. The window is available if any of them is unlocked.</summary>
public static class UpgradeCharacterFeatureList
{
    public static readonly IReadOnlyList<EFeatureUnlockType> FeaturesList =
    [
        EFeatureUnlockType.Customization, EFeatureUnlockType.Equipment, EFeatureUnlockType.Tools,
        EFeatureUnlockType.Inventory,
    ];
}
