namespace Game.Tables;

/// <summary>The column names something. Names that nothing bears are found when the tables are loaded or tested.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RefersAttribute(To to) : Attribute
{
    public To To => to;
}

public enum To
{
    Currency,
    Building,
    Character,
    Weapon,
    Item,
    Skin,
    Rarity,
    Slot,
    ItemBonus,
    LootCollection,
    RewardColumn,
    Recipe,
    Technology,
    TechnologyKind,
    UpgradeLine,
    MissionType,
    Feature,
    Icon,
    ItemIcon,
    Text,

    /// <summary>No name at all, but a whole number that is written as a text.</summary>
    Number,

    /// <summary>The same with a decimal comma.</summary>
    CommaNumber,
}

/// <summary>No two rows have the same in all columns with this mark. Empty cells don't count.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class UniqueAttribute : Attribute
{
    /// <summary>The page may do without the column: it is one of several lists side by side.</summary>
    public bool IsOptional { get; init; }
}

/// <summary>What a number may be. Without this mark it is 0 or more.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LimitsAttribute(double min, double max = LimitsAttribute.Huge) : Attribute
{
    /// <summary>Nothing in the game is this large; what is larger is a slip of the hand.</summary>
    public const double Huge = 1_000_000_000;

    public double Min => min;

    public double Max => max;
}

/// <summary>
/// The property is a cell, or several, under another name. In a group of columns "#" stands for what tells the groups
/// apart: the number of the group, from 1, or its name. A group without a name has its columns as they are.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(string name) : Attribute
{
    public string Name => name;
}
