namespace Game.Units;

/// <summary>Why a stat of a unit has changed.</summary>
public enum ECharacterParamChangeType
{
    /// <summary>The unit has got the stats of its kind.</summary>
    DefaultValue,
    Upgrade,

    /// <summary>A forge has improved the weapon.</summary>
    ForgeZone,

    /// <summary>The hero's equipment has changed.</summary>
    InventoryItems,
}
