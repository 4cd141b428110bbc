namespace Game.Equipment;

/// <summary>A number of items or skins as a reward.</summary>
public sealed class ItemAmount
{
    public string Name { get; init; } = "";

    public int Amount { get; init; } = 1;

    public bool AutoEquip { get; init; }

    public bool PlayEquipAnimation { get; init; }

    public KeyValuePair<string, int> ToKvP() => new(Name, Amount);
}
