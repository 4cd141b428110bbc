using System.Reflection;

namespace Game.Tables;

/// <summary>A table row with the name and the value of a setting.</summary>
public sealed record ConfigScheme
{
    public string Key { get; init; } = "";

    public string Value { get; init; } = "";
}

/// <summary>Sets the name of a property in the tables. Public fields have the same name there.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SettingAttribute(string key) : Attribute
{
    public string Key => key;
}

/// <summary>
/// Marks settings that enable developer tools or select online services. A remote configuration can't change them.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShippedOnlyAttribute : Attribute;

/// <summary>Finds and sets the settings of a type by name.</summary>
public static class SettingNames
{
    private static readonly Dictionary<Type, Dictionary<string, MemberInfo>> ByType = [];

    /// <summary>Sets the fields and properties whose names are in the rows.</summary>
    public static void Apply(object target, IEnumerable<ConfigScheme> rows)
    {
        var settings = Of(target.GetType());
        foreach (var row in rows)
        {
            if (!settings.TryGetValue(row.Key, out var member))
            {
                Log.Warning($"ConfigSchemeApplyData ApplyData error : not found field {row.Key}; "
                    + $"target : {target.GetType().Name}");
            }
            else if (member is FieldInfo field)
            {
                field.SetValue(target, Utilities.Parse(row.Value, field.FieldType));
            }
            else if (member is PropertyInfo property)
            {
                property.SetValue(target, Utilities.Parse(row.Value, property.PropertyType));
            }
        }
    }

    public static bool IsShippedOnly(Type type, string key) =>
        Of(type).GetValueOrDefault(key)?.GetCustomAttribute<ShippedOnlyAttribute>() is not null;

    /// <summary>Returns the settings of a type by their names in the tables.</summary>
    public static IReadOnlyDictionary<string, MemberInfo> Of(Type type)
    {
        if (ByType.TryGetValue(type, out var cachedSettings))
            return cachedSettings;

        var settings = type.GetFields().Where(static field => !field.IsStatic && !field.IsInitOnly)
            .ToDictionary(static field => field.Name, static MemberInfo (field) => field);
        foreach (var property in type.GetProperties())
        {
            if (property.GetCustomAttribute<SettingAttribute>() is { } setting)
                settings.Add(setting.Key, property);
        }

        ByType[type] = settings;
        return settings;
    }
}
