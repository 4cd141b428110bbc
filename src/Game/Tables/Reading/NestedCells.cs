namespace Game.Tables;

/// <summary>Columns for an amount of a currency within a row.</summary>
internal sealed record AmountCells
{
    [Column("_id")]
    public string Id { get; init; } = "";

    [Column("amount")]
    public int Amount { get; init; }

    public static AmountCells Of(CurrencyAmount amount) => new() { Id = amount.Id, Amount = (int)amount.Amount };

    public CurrencyAmount? ToAmount() => Id.Length > 0 ? CurrencyAmount.OfId(Id, Amount) : null;
}

/// <summary>Columns for a required building within a row.</summary>
internal sealed record RequirementCells
{
    [Column("_id")]
    public string Id { get; init; } = "";

    /// <summary>The required level, or -1 for no requirement.</summary>
    [Limits(-1)]
    public int Level { get; init; }

    public static RequirementCells Of(RequiredBuildingData building) =>
        new() { Id = building.BuildingId, Level = building.Level };

    public RequiredBuildingData ToRequirement() => new() { BuildingId = Id, Level = Level };
}
