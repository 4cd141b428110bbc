namespace Game.Equipment;

/// <param name="StatsValue">Value at level 1.</param>
/// <param name="UpgradeValue">Value that each further level adds.</param>
public readonly record struct StatValue(float StatsValue, float UpgradeValue);

/// <summary>A bonus as it is displayed, in the colour of the rarity that adds it.</summary>
/// <param name="Value">Percent.</param>
public readonly record struct StatsBonusItem(string Stat, float Value, Color Color);

/// <summary>A cell on a screen that shows an item of the inventory.</summary>
public interface IInventoryCell
{
    string Id { get; }

    string Guid { get; }

    /// <summary>Whether the cell is highlighted.</summary>
    bool IsMarked { set; }
}
