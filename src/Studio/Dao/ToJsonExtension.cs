/*
 * Writes values and collections as named members into a JSON object that the caller has already
 * opened on the writer. The public overloads only choose how an item is written: as a plain value,
 * a record in braces or a nested collection. WriteArray and WriteDictionary then add the name and
 * the brackets and call that choice for each item. The writer is the only shared state, so members
 * appear in the order of the calls.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Dao;

/// <summary>
/// Methods that write a member of a saved record. Single values are always written. Collections that are null are left out.
/// </summary>
public static class ToJsonExtension
{
    /// <summary>
    /// A nullable type doesn't meet the struct constraint of the general overload, so this one is
    /// needed. Null is written as a JSON null and the member stays.
    /// </summary>
    public static void ToJson(this float? value, string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteValue(value);
    }

    /// <summary>
    /// Called on 5 with the name "Level", this writes "Level":5. An enum is written as its number.
    /// </summary>
    public static void ToJson<T>(this T value, string name, JsonWriter writer) where T : struct
    {
        writer.WritePropertyName(name);
        WritePlain(value, writer);
    }

    public static void ToJson(this string? value, string name, JsonWriter writer)
    {
        writer.WritePropertyName(name);
        writer.WriteValue(value);
    }

    public static void ToJson<T>(this List<T>? value, string name, JsonWriter writer) where T : struct =>
        WriteArray(value, name, writer, WritePlain);

    /// <summary>
    /// Items follow the enumeration of the set, which has no guaranteed order.
    /// </summary>
    public static void ToJson<T>(this HashSet<T>? value, string name, JsonWriter writer) where T : struct =>
        WriteArray(value, name, writer, WritePlain);

    public static void ToJsonAsArray<T>(this IEnumerable<T>? value, string name, JsonWriter writer)
        where T : IToJsonWithOutObject => WriteArray(value, name, writer, WriteRecord);

    public static void ToJsonAsList<T>(this List<T>? value, string name, JsonWriter writer)
        where T : IToJsonWithOutObject => WriteArray(value, name, writer, WriteRecord);

    public static void ToJson(this List<string>? value, string name, JsonWriter writer) =>
        WriteArray(value, name, writer, static (item, writer) => writer.WriteValue(item));

    /// <summary>
    /// An enum key is written as its number, so a key with the value 2 and the item 10 gives
    /// {"2":10}.
    /// </summary>
    public static void ToJson<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? value, string name,
        JsonWriter writer) where TKey : struct where TValue : struct =>
        WriteDictionary(value, name, writer, WritePlain);

    public static void ToJsonStringKey<TValue>(this IReadOnlyDictionary<string, TValue>? value, string name,
        JsonWriter writer) where TValue : struct =>
        WriteDictionary(value, name, writer, WritePlain);

    public static void ToJsonIntKey<T>(this IReadOnlyDictionary<int, T>? value, string name, JsonWriter writer)
        where T : struct => WriteDictionary(value, name, writer, WritePlain);

    public static void ToJsonIntKeyString(this IReadOnlyDictionary<int, string>? value, string name,
        JsonWriter writer) => WriteDictionary(value, name, writer, static (item, writer) => writer.WriteValue(item));

    public static void ToJsonStringKeyClass<T>(this IReadOnlyDictionary<string, T>? value, string name,
        JsonWriter writer) where T : IToJsonWithOutObject => WriteDictionary(value, name, writer, WriteRecord);

    public static void ToJsonIntKeyClass<T>(this IReadOnlyDictionary<int, T>? value, string name, JsonWriter writer)
        where T : IToJsonWithOutObject => WriteDictionary(value, name, writer, WriteRecord);

    /// <summary>
    /// Only the outer dictionary may be null. A null inner one throws in the loop, when part of the
    /// output is already written.
    /// </summary>
    public static void ToJsonStringKeyDictionaryStringKey<T>(
        this IReadOnlyDictionary<string, Dictionary<string, T>>? value, string name, JsonWriter writer)
        where T : struct =>
        WriteDictionary(value, name, writer, static (inner, writer) =>
        {
            writer.WriteStartObject();
            foreach (var (key, item) in inner)
            {
                writer.WritePropertyName(key);
                WritePlain(item, writer);
            }

            writer.WriteEndObject();
        });

    /// <summary>
    /// Each key holds an array of records, such as {"a":[{...},{...}]}. An empty list gives [], but
    /// a null one throws.
    /// </summary>
    public static void ToJsonStringKeyDictionaryStringKeyList<T>(this IReadOnlyDictionary<string, List<T>>? value,
        string name, JsonWriter writer) where T : IToJsonWithOutObject =>
        WriteDictionary(value, name, writer, static (inner, writer) =>
        {
            writer.WriteStartArray();
            foreach (var item in inner)
                WriteRecord(item, writer);
            writer.WriteEndArray();
        });

    /// <summary>
    /// Enums, floats and other structs reach the last branch, where the writer finds the type at
    /// run time and throws if it doesn't support it.
    /// </summary>
    private static void WritePlain<T>(T value, JsonWriter writer) where T : struct
    {
        // PERF: the compiler only keeps one of the branches for each type. The general overload would box every value.
        if (value is int number)
            writer.WriteValue(number);
        else if (value is long large)
            writer.WriteValue(large);
        else if (value is bool flag)
            writer.WriteValue(flag);
        else
            writer.WriteValue(value);
    }

    /// <summary>
    /// The record writes only its members, so the braces must be added here, around the call.
    /// </summary>
    private static void WriteRecord<T>(T record, JsonWriter writer) where T : IToJsonWithOutObject
    {
        writer.WriteStartObject();
        record.ToJsonWithOutObject(writer);
        writer.WriteEndObject();
    }

    private static void WriteArray<T>(IEnumerable<T>? value, string name, JsonWriter writer, Action<T, JsonWriter> write)
    {
        // This check must come before the name is written, since a name can't be taken back. Null
        // therefore leaves no trace, while an empty collection gives [].
        if (value is null)
            return;

        writer.WritePropertyName(name);
        writer.WriteStartArray();
        foreach (var item in value)
            write(item, writer);
        writer.WriteEndArray();
    }

    private static void WriteDictionary<TKey, TValue>(IReadOnlyDictionary<TKey, TValue>? value, string name,
        JsonWriter writer, Action<TValue, JsonWriter> write)
    {
        // As with arrays, null leaves out the member and an empty dictionary gives {}.
        if (value is null)
            return;

        writer.WritePropertyName(name);
        writer.WriteStartObject();
        foreach (var (key, item) in value)
        {
            // JSON names must be text. Enum keys use their number, so renaming an enum member
            // doesn't change the saved key, but renumbering it does. Other keys use the invariant
            // culture, so that -5 is written the same way whatever the language of the system.
            writer.WritePropertyName(key switch
            {
                string text => text,
                Enum number => number.ToString("D"),
                _ => Convert.ToString(key, CultureInfo.InvariantCulture)!,
            });
            write(item, writer);
        }

        writer.WriteEndObject();
    }
}
