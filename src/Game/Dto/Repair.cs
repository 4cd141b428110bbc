/*
 * Turns a missing collection into an empty one and removes null entries from lists and maps. This
 * happens in place: callers get a new instance only if theirs was null.
 */
namespace Game.Dto;

/// <summary>Mends collections of a save that was edited by hand: one that is null, or has nulls in it.</summary>
internal static class Repair
{
    public static List<T> Present<T>(List<T>? list)
    {
        list?.RemoveAll(static item => item is null);
        return list ?? [];
    }

    public static HashSet<T> Present<T>(HashSet<T>? set) => set ?? [];

    public static Dictionary<TKey, TValue> Present<TKey, TValue>(Dictionary<TKey, TValue>? map) where TKey : notnull =>
        WithoutNulls<TKey, TValue, Dictionary<TKey, TValue>>(map);

    public static OrderedDictionary<TKey, TValue> Present<TKey, TValue>(OrderedDictionary<TKey, TValue>? map)
        where TKey : notnull => WithoutNulls<TKey, TValue, OrderedDictionary<TKey, TValue>>(map);

    private static TMap WithoutNulls<TKey, TValue, TMap>(TMap? map) where TMap : class, IDictionary<TKey, TValue>, new()
    {
        if (map is null)
            return new TMap();
        // Walks over a snapshot, because an ordered dictionary throws if entries are removed while
        // it is being enumerated.
        foreach (var (key, value) in map.ToArray())
        {
            if (value is null)
                map.Remove(key);
        }

        return map;
    }
}
