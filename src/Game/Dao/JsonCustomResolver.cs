using Newtonsoft.Json.Serialization;

namespace Game.Dao;

/// <summary>Writes keys of an enumeration as numbers, so that renaming a member loses nobody's data.</summary>
public sealed class JsonCustomResolver : DefaultContractResolver
{
    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        var contract = base.CreateDictionaryContract(objectType);
        if (contract.DictionaryKeyType is { IsEnum: true } keys)
            contract.DictionaryKeyResolver = name => ((Enum)Enum.Parse(keys, name)).ToString("D");
        return contract;
    }
}
