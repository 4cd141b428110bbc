using System.Collections;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Game.Saves;

/// <summary>
/// Writes keys of an enumeration as numbers, so that renaming a member loses nobody's data. Collections are read without
/// the nulls that somebody may have written into a saved game.
/// </summary>
public sealed class JsonCustomResolver : PlainContracts
{
    /// <summary>Where somebody has written a null, the value that a new game has stays.</summary>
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
