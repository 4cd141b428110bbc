using Game.Tables;

namespace Game.Rewards;

/// <summary>Settings of the chest that can be opened for an advertisement. Only the first row is used.</summary>
public sealed class RwChestsData : DataContainerBase
{
    public List<RwChestScheme> RwChestsTableData { get; } = [];
}

public sealed record RwChestScheme
{
    [Refers(ReferenceKind.Icon)]
    public string Icon { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Caption { get; init; } = "";

    /// <summary>Whether the contents fall to the ground instead of flying to the hero.</summary>
    public bool DropOnTheGround { get; init; }
}
