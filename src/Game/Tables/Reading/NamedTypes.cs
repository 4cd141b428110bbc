using System.Reflection;

namespace Game.Tables;

public sealed record Kind(string Name, IReadOnlyList<ReferenceKind> Parameters, Type Class);

/// <summary>
/// Finds all classes that implement a type, for example all missions, so that they don't have to be registered.
/// </summary>
public static class NamedTypes
{
    /// <summary>Returns the classes with a <see cref="KindAttribute"/> by their names in the tables.</summary>
    public static IReadOnlyDictionary<string, Kind> Of<T>() => Known<T>.ByName;

    public static IReadOnlyList<Type> ClassesOf<T>() => Known<T>.Classes;

    private static class Known<T>
    {
        public static readonly IReadOnlyList<Type> Classes = Array.FindAll(typeof(T).Assembly.GetExportedTypes(),
            static type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)));

        public static readonly IReadOnlyDictionary<string, Kind> ByName = Classes
            .Select(static type => (type, kind: type.GetCustomAttribute<KindAttribute>()))
            .Where(static found => found.kind is not null)
            .ToDictionary(static found => found.kind!.Name,
                static found => new Kind(found.kind!.Name, found.kind.Parameters, found.type));
    }
}
