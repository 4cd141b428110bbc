using Newtonsoft.Json;

namespace Dao;

/// <summary>An object that writes itself as a complete JSON document.</summary>
public interface IToJson
{
    string ToJson();
}

/// <summary>An object that writes itself as a member with this name.</summary>
public interface IToJsonObject
{
    void ToJsonObject(string name, JsonWriter writer);
}

/// <summary>An object that only writes its members. The caller writes the braces.</summary>
public interface IToJsonWithOutObject
{
    void ToJsonWithOutObject(JsonWriter writer);
}
