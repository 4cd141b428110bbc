using Newtonsoft.Json;

namespace Dao;

/// <summary>Writes itself as a whole document.</summary>
public interface IToJson
{
    string ToJson();
}

/// <summary>Writes its name, then itself as an object.</summary>
public interface IToJsonObject
{
    void ToJsonObject(string name, JsonWriter writer);
}

/// <summary>Writes its members only: the caller opens and closes the object.</summary>
public interface IToJsonWithOutObject
{
    void ToJsonWithOutObject(JsonWriter writer);
}
