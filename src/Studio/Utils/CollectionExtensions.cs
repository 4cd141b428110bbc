/*
 * Offers stateless helpers; the searches for scene objects go through the sequence in order and
 * return the first match, or null if there is none.
 */
using System.Text;

namespace Utils;

/// <summary>Shorthands for lists and texts, and searches for objects by name.</summary>
public static class CollectionExtensions
{
    /// <summary>
    /// Encodes the UTF-8 bytes of the text, which Base64Decode turns back.
    /// </summary>
    public static string Base64Encode(this string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Throws a FormatException if the text isn't valid Base64.
    /// </summary>
    public static string Base64Decode(this string text) => Encoding.UTF8.GetString(Convert.FromBase64String(text));

    /// <summary>
    /// Compares by the rules of the invariant culture, whereas GetWithName compares ordinally.
    /// </summary>
    public static bool ContainsIgnoreCase(this IEnumerable<string> list, string element) =>
        list.Contains(element, StringComparer.InvariantCultureIgnoreCase);

    /// <summary>
    /// Builds a new array and leaves both inputs unchanged: [1, 2] and [3] give [1, 2, 3].
    /// </summary>
    public static T[] AddAndReturn<T>(this T[] array, T[] addition) => [.. array, .. addition];

    /// <returns>Whether the element was added.</returns>
    public static bool AddIfNotPresent<T>(this ICollection<T> list, T element)
    {
        // In a list this is a linear search, so adding many elements one by one takes quadratic
        // time.
        if (list.Contains(element))
            return false;

        list.Add(element);
        return true;
    }

    public static bool ContainsName(this IEnumerable<SceneObject> list, string name) => list.GetByName(name) is not null;

    public static SceneObject? GetByName(this IEnumerable<SceneObject> list, string name) =>
        list.FirstOrDefault(candidate => candidate.Name == name);

    /// <summary>Finds an object by its name, ignoring upper and lower case.</summary>
    public static SceneObject? GetWithName(this IEnumerable<SceneObject> list, string name) =>
        list.FirstOrDefault(candidate => candidate.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Case matters here, unlike in GetWithName, and an empty name matches the first object.
    /// </summary>
    public static SceneObject? GetWithNameContaining(this IEnumerable<SceneObject> list, string name) =>
        list.FirstOrDefault(candidate => candidate.Name.Contains(name));

    /// <param name="map">Its keys have to be in lower case.</param>
    public static T? GetWithCaseInsensitiveNameOrNull<T>(this IReadOnlyDictionary<string, T> map, string name)
        where T : class => map.GetValueOrDefault(name.ToLowerInvariant());

    public static T? GetFirstInactiveOrNull<T>(this IEnumerable<T> list) where T : SceneComponent =>
        list.FirstOrDefault(static component => !component.Object.Active);
}
