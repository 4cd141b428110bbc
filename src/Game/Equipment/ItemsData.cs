using Game.Tables;

namespace Game.Equipment;

/// <summary>The hero's equipment, and the prices of its levels.</summary>
public sealed class ItemsData : DataContainerBase
{
    public List<ItemsScheme> TableData { get; } = [];

    public List<ItemsUpgradeScheme> TableDataItemUpgrade { get; } = [];
}

/// <summary>A row of the items. Following rows without an id contain further stats and bonuses of the same item.</summary>
public sealed record ItemsScheme
{
    public string ItemType { get; init; } = "";

    [Unique]
    public string ItemID { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Name { get; init; } = "";

    [Refers(ReferenceKind.ItemIcon)]
    public string Icon { get; init; } = "";

    [Refers(ReferenceKind.Rarity)]
    public string Rarity { get; init; } = "";

    [Refers(ReferenceKind.Slot)]
    public string Slot { get; init; } = "";

    /// <summary>The weapon that the hero holds when the item is equipped.</summary>
    [Refers(ReferenceKind.Weapon)]
    public string WeaponVariant { get; init; } = "";

    [Refers(ReferenceKind.UpgradeLine)]
    public string Stats { get; init; } = "";

    public float StatsValue { get; init; }

    public float UpgradeValue { get; init; }

    [Refers(ReferenceKind.ItemBonus)]
    public string BonusStat { get; init; } = "";

    public float BonusStatValue { get; init; }

    public int UpgradeMaxLv { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string UpgradeCurrency { get; init; } = "";

    /// <summary>Number of items that are merged into one <see cref="MergeResult"/>.</summary>
    public int MergeCount { get; init; }

    /// <summary>What merged items must have in common besides their rarity: Item, Slot or Rarity.</summary>
    public string MergeTarget { get; init; } = "";

    [Refers(ReferenceKind.Item)]
    public string MergeResult { get; init; } = "";
}

public sealed record ItemsUpgradeScheme
{
    [Unique]
    public int Level { get; init; }

    public int Currency1_Value { get; init; }

    public int Currency2_Value { get; init; }
}
