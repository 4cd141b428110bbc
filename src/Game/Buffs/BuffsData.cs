/*
 * Turns table rows into the BuffVo objects that BuffDatabase searches. ApplyData rebuilds the list
 * from TableData, and each row packs its named parameters into a JSON string that
 * BuffVo.GetVariables parses later.
 */
using Game.Saves;
using Game.Tables;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Buffs;

/// <summary>The table of buffs.</summary>
public sealed class BuffsData : DataContainerBase
{
    public List<BuffScheme> TableData { get; } = [];

    public List<BuffVo> Buffs { get; } = [];

    public override void ApplyData()
    {
        Buffs.Clear();
        Buffs.AddRange(TableData.Select(static row => row.ToBuff()));
    }
}

public sealed record BuffScheme
{
    [Unique]
    public EBuffType BuffType { get; init; }

    public bool IsUnique { get; init; }

    [Column("Params")]
    public BuffParam[] Params { get; } = [new(), new(), new(), new()];

    public BuffVo ToBuff()
    {
        var variables = new JObject();
        // Slots without a name are skipped, and a repeated name keeps the last value. Text that
        // parses as a number becomes a JSON number: DamagePercent with 0.5 gives
        // {"DamagePercent":0.5}.
        foreach (var param in Params.Where(static param => param.Name.Length > 0))
            variables[param.Name] = Utilities.TryParseFloat(param.Value, out var number) ? (decimal)number : param.Value;
        return new BuffVo { Type = BuffType, IsUnique = IsUnique, Variables = variables.ToString(Formatting.None) };
    }
}

public sealed record BuffParam
{
    [Column("ParamName#")]
    public string Name { get; init; } = "";

    [Column("ParamVar#")]
    public string Value { get; init; } = "";
}
