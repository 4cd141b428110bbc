namespace Game.Tables;

/// <summary>
/// Marks a column whose cells refer to something by name. Names that don't exist are reported when the tables are loaded or
/// tested.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RefersAttribute(ReferenceKind to) : Attribute
{
    public ReferenceKind To => to;
}

public enum ReferenceKind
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

    /// <summary>An integer that is written as text, instead of a name.</summary>
    Number,

    /// <summary>A number with a decimal comma that is written as text, instead of a name.</summary>
    CommaNumber,
}

/// <summary>
/// Marks columns that identify a row: two rows can't have the same values in all of them. Rows with an empty cell in one of
/// these columns are ignored.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class UniqueAttribute : Attribute
{
    /// <summary>Whether the column can be missing, since the page consists of several lists side by side.</summary>
    public bool IsOptional { get; init; }
}

/// <summary>Range of valid numbers. Without this attribute, they can't be negative.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LimitsAttribute(double min, double max = LimitsAttribute.Huge) : Attribute
{
    /// <summary>No number in the game is this large. Anything above is a typing error.</summary>
    public const double Huge = 1_000_000_000;

    public double Min => min;

    public double Max => max;
}

/// <summary>
/// Gives the property's column another name. Properties without a setter are groups of columns. In the column names of a
/// group, "#" is replaced by the name of the group, or by its number from 1 if the property is a list. Without a "#", this
/// is appended.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(string name) : Attribute
{
    public string Name => name;
}
