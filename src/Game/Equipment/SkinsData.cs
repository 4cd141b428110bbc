using Game.Tables;

namespace Game.Equipment;

/// <summary>The hero's skins.</summary>
public sealed class SkinsData : DataContainerBase
{
    public List<SkinsScheme> TableData { get; } = [];
}

public sealed record SkinsScheme
{
    [Unique]
    public string SkinID { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Name { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string Description { get; init; } = "";

    [Refers(ReferenceKind.Text)]
    public string LockedDescription { get; init; } = "";

    [Refers(ReferenceKind.Icon)]
    public string Icon { get; init; } = "";

    /// <summary>Name of the hero's template for this skin.</summary>
    public string Model { get; init; } = "";

    /// <summary>Number of advertisements that unlock the skin.</summary>
    public int UnlockRW { get; init; }

    [Refers(ReferenceKind.Currency)]
    public string UnlockCurrency { get; init; } = "";

    public int UnlockCurrencyValue { get; init; }
}
