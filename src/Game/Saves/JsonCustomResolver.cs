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
        if (contract.DictionaryKeyType is { IsEnum: true } keyType)
            contract.DictionaryKeyResolver = name => ((Enum)Enum.Parse(keyType, name)).ToString("D");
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
        if (collection is IDictionary dictionary)
        {
            foreach (var key in dictionary.Keys.Cast<object>().Where(key => dictionary[key] is null).ToArray())
                dictionary.Remove(key);
        }
        else if (collection is IList { IsFixedSize: false } list)
        {
            while (list.Contains(null))
                list.Remove(null);
        }
    }
}
