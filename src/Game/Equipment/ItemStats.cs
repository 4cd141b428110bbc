namespace Game.Equipment;

/// <param name="StatsValue">At level 1.</param>
/// <param name="UpgradeValue">What each further level adds.</param>
public readonly record struct StatValue(float StatsValue, float UpgradeValue);

/// <summary>A bonus as it is shown: in the colour of the rarity that brings it.</summary>
/// <param name="Value">Percent.</param>
public readonly record struct StatsBonusItem(string Stat, float Value, Color Color);

/// <summary>A place on a screen that shows an item of the inventory.</summary>
public interface IInventoryCell
{
    string Id { get; }

    string Guid { get; }

    /// <summary>Marked as something worth a look.</summary>
    bool IsMarked { set; }
}
