using Game.Tables;

namespace Game.Rewards;

/// <summary>The chest that stands on the map for who watches an advertisement. Only the first row counts.</summary>
public sealed class RwChestsData : DataContainerBase
{
    public List<RwChestScheme> RwChestsTableData { get; } = [];
}

public sealed record RwChestScheme
{
    [Refers(To.Icon)]
    public string Icon { get; init; } = "";

    [Refers(To.Text)]
    public string Caption { get; init; } = "";

    /// <summary>The content falls to the ground instead of flying to the hero.</summary>
    public bool DropOnTheGround { get; init; }
}
