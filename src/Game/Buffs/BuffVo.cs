using Game.Saves;
using Game.Tables;
using Newtonsoft.Json;

namespace Game.Buffs;

/// <summary>The definition of a buff. The <see cref="IBuff"/> of its type defines what the variables mean.</summary>
public sealed class BuffVo
{
    private object? _parsedVariables;

    [Unique]
    [Column("type")]
    public EBuffType Type { get; init; }

    /// <summary>Whether a new buff of this type replaces the running one.</summary>
    [Column("isUnique")]
    public bool IsUnique { get; init; }

    [Column("variables")]
    public string Variables { get; init; } = "";

    public T? GetVariables<T>() where T : class
    {
        try
        {
            _parsedVariables ??= JsonConvert.DeserializeObject<T>(Variables);
        }
        catch (JsonException exception)
        {
            Log.Error($"the variables of the buff {Type} can't be read: {exception.Message}");
        }

        return _parsedVariables as T;
    }
}
