using Game.Tables;

namespace Game.Workshops;

/// <summary>Table of what buildings produce, from which material and how fast.</summary>
public sealed class ConvertersData : DataContainerBase
{
    public List<ConvertersDataVo> Data { get; } = [];

    /// <summary>Returns the data of a level or, if it is missing, the last row of the building.</summary>
    public ConvertersDataVo? GetConvertersDataVo(string id, int level)
    {
        // PERF: called for every pile in every frame, where a search with a delegate would allocate.
        ConvertersDataVo? lastRow = null;
        foreach (var row in Data)
        {
            if (row.Id != id)
                continue;

            if (row.Level == level)
                return row;

            lastRow = row;
        }

        return lastRow;
    }

    /// <summary>Returns the data of the first level at which the building uses this material.</summary>
    public ConvertersDataVo? GetConvertersDataVoByInCurrency(string id, string currencyId) =>
        Data.Find(row => row.Id == id && row.InCurrency == currencyId);

    /// <summary>Returns the data of the first level at which the building makes these goods.</summary>
    public ConvertersDataVo? GetConvertersDataVoByOutCurrency(string id, string currencyId) =>
        Data.Find(row => row.Id == id && row.OutCurrency == currencyId);
}

public sealed record ConvertersDataVo
{
    [Unique]
    [Column("id")]
    [Refers(ReferenceKind.Building)]
    public string Id { get; init; } = "";

    [Unique]
    [Column("level")]
    public int Level { get; init; }

    /// <summary>Empty for buildings that need no material, such as an orchard.</summary>
    [Column("inCurrency")]
    [Refers(ReferenceKind.Currency)]
    public string InCurrency { get; init; } = "";

    [Column("inAmount")]
    public int InAmount { get; init; }

    [Column("inCapacity")]
    public int InCapacity { get; init; }

    /// <summary>Time for one product, in seconds.</summary>
    [Column("prodTime")]
    public float ProdTime { get; init; }

    [Column("outCurrency")]
    [Refers(ReferenceKind.Currency)]
    public string OutCurrency { get; init; } = "";

    [Column("outAmount")]
    public int OutAmount { get; init; }

    /// <summary>0 for a till whose capacity grows with the player's level.</summary>
    [Column("outCapacity")]
    public int OutCapacity { get; init; }

    /// <summary>Maximum number of pieces that are seen on the pile. The rest is only counted.</summary>
    [Column("outVisCapacity")]
    public int OutVisCapacity { get; init; }
}
