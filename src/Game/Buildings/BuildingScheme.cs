using Game.Tables;

namespace Game.Buildings;

public sealed record BuildingScheme
{
    [Unique]
    [Refers(ReferenceKind.Building)]
    public string BuildingID { get; init; } = "";

    /// <summary>
    /// The level that this row is about. With 1 the building is built, and higher ones are upgrades from the level below.
    /// </summary>
    [Unique]
    public int BuildLV { get; init; }

    [Column("Prices")]
    public BuildingPrice[] Prices { get; } = [new(), new(), new(), new()];

    /// <summary>Seconds until the level is finished. With 0 it is finished at once.</summary>
    public int BuildTime { get; init; }

    [Column("Requirements")]
    public BuildingRequirement[] Requirements { get; } = [new(), new(), new(), new()];

    [Column("Rewards")]
    public BuildingReward[] Rewards { get; } = [new(), new()];

    /// <summary>Replaces the building's usual name at this level. The level number and description below belong to it.</summary>
    [Refers(ReferenceKind.Text)]
    public string OverrideDisplayName { get; init; } = "";

    public int OverrideDisplayLv { get; init; }

    [Refers(ReferenceKind.Text)]
    public string OverrideDescription { get; init; } = "";

    /// <summary>Whether reaching this level opens the window that presents the building.</summary>
    public bool ShowInfo { get; init; }
}

public abstract record BuildingAmount
{
    public abstract string Currency { get; init; }

    public abstract int Value { get; init; }
}

public sealed record BuildingPrice : BuildingAmount
{
    [Column("PriceCurrency#")]
    [Refers(ReferenceKind.Currency)]
    public override string Currency { get; init; } = "";

    [Column("PriceValue#")]
    public override int Value { get; init; }
}

public sealed record BuildingReward : BuildingAmount
{
    [Column("AddCurrency#")]
    [Refers(ReferenceKind.Currency)]
    public override string Currency { get; init; } = "";

    [Column("AddValue#")]
    public override int Value { get; init; }
}

public sealed record BuildingRequirement
{
    [Column("ReqBuilding#")]
    [Refers(ReferenceKind.Building)]
    public string Building { get; init; } = "";

    /// <summary>The required level, or -1 for no requirement.</summary>
    [Column("ReqLV#")]
    [Limits(-1)]
    public int Level { get; init; }
}
