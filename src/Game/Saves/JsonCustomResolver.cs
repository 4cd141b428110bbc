using System.Collections;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.Saves;

/// <summary>
/// Writes enumeration keys as numbers, so that members can be renamed without losing saved data. Nulls in collections are
/// removed when reading, as they can only come from edited files.
/// </summary>
public sealed class JsonCustomResolver : PlainContracts
{
    /// <summary>Nulls in edited files are ignored, so the properties keep the values of a new game.</summary>
    public static JsonSerializerSettings Settings { get; } = new()
    {
        ContractResolver = new JsonCustomResolver(),
        NullValueHandling = NullValueHandling.Ignore,
    };

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        var contract = base.CreateDictionaryContract(objectType);
        if (contract.DictionaryKeyType is { IsEnum: true } keys)
            contract.DictionaryKeyResolver = name => ((Enum)Enum.Parse(keys, name)).ToString("D");
        if (contract.DictionaryValueType is { IsValueType: false })
            contract.OnDeserializedCallbacks.Add(DropNulls);
        return contract;
    }

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        var contract = base.CreateArrayContract(objectType);
        if (contract.CollectionItemType is { IsValueType: false })
            contract.OnDeserializedCallbacks.Add(DropNulls);
        return contract;
    }

    private static void DropNulls(object collection, StreamingContext context)
    {
        if (collection is IDictionary map)
        {
            foreach (var key in map.Keys.Cast<object>().Where(key => map[key] is null).ToArray())
                map.Remove(key);
        }
        else if (collection is IList { IsFixedSize: false } list)
        {
            while (list.Contains(null))
                list.Remove(null);
        }
    }
}
