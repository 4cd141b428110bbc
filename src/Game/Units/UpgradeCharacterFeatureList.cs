using Game.World;

namespace Game.Units;

/// <summary>What the window of the hero's equipment is for. Any of it opens the window.</summary>
public static class UpgradeCharacterFeatureList
{
    public static readonly IReadOnlyList<EFeatureUnlockType> FeaturesList =
    [
        EFeatureUnlockType.Customization, EFeatureUnlockType.Equipment, EFeatureUnlockType.Tools,
        EFeatureUnlockType.Inventory,
    ];
}
