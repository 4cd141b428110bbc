using Game.Tables;

namespace Game.Workshops;

/// <summary>What buildings produce, from what, and how fast.</summary>
public sealed class ConvertersData : DataContainerBase
{
    public List<ConvertersDataVo> Data { get; } = [];

    /// <summary>A level that has no row works like the building's last one.</summary>
    public ConvertersDataVo? GetConvertersDataVo(string id, int level)
    {
        // PERF: every pile asks in every frame, and a search by delegate would be new memory each time.
        ConvertersDataVo? last = null;
        foreach (var row in Data)
        {
            if (row.Id != id)
                continue;
            if (row.Level == level)
                return row;
            last = row;
        }

        return last;
    }

    /// <summary>The first level that makes this good.</summary>
    public ConvertersDataVo? GetConvertersDataVoByOutCurrency(string id, string currencyId) =>
        Data.Find(row => row.Id == id && row.OutCurrency == currencyId);
}

public sealed record ConvertersDataVo
{
    [Unique]
    [Column("id")]
    [Refers(To.Building)]
    public string Id { get; init; } = "";

    [Unique]
    [Column("level")]
    public int Level { get; init; }

    /// <summary>Empty: it makes something out of nothing, like an orchard.</summary>
    [Column("inCurrency")]
    [Refers(To.Currency)]
    public string InCurrency { get; init; } = "";

    [Column("inAmount")]
    public int InAmount { get; init; }

    [Column("inCapacity")]
    public int InCapacity { get; init; }

    [Column("prodTime")]
    public float ProdTime { get; init; }

    [Column("outCurrency")]
    [Refers(To.Currency)]
    public string OutCurrency { get; init; } = "";

    [Column("outAmount")]
    public int OutAmount { get; init; }

    [Column("outCapacity")]
    public int OutCapacity { get; init; }

    /// <summary>The most that lies in the pile to be seen; the rest is counted.</summary>
    [Column("outVisCapacity")]
    public int OutVisCapacity { get; init; }
}
