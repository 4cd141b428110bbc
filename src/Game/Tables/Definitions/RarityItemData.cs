namespace Game.Tables;

/// <summary>How items of a rarity are displayed. The rarities are ordered from the lowest to the highest.</summary>
public sealed record RarityItemData
{
    public required string Rarity { get; init; }

    /// <summary>The frame behind the item.</summary>
    public Picture? Skin { get; init; }

    public Color Color { get; init; } = Color.White;
}

/// <param name="Type">The id of the slot.</param>
/// <param name="SortOrder">Its position on the hero's screen.</param>
public sealed record SlotItemData(string Type, int SortOrder);
