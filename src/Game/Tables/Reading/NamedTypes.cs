using System.Reflection;

namespace Game.Tables;

/// <summary>A class that tables refer to by a name.</summary>
public sealed record Kind(string Name, IReadOnlyList<ReferenceKind> Parameters, Type Class);

/// <summary>
/// Finds all classes that implement a type, for example all missions, so that they don't have to be registered.
/// </summary>
public static class NamedTypes
{
    /// <summary>Returns the classes with a <see cref="KindAttribute"/> by their names in the tables.</summary>
    public static IReadOnlyDictionary<string, Kind> Of<T>() => Cache<T>.ByName;

    /// <summary>Returns the public classes of this type. Only the assembly that defines the type is searched.</summary>
    public static IReadOnlyList<Type> ClassesOf<T>() => Cache<T>.Classes;

    private static class Cache<T>
    {
        public static readonly IReadOnlyList<Type> Classes = Array.FindAll(typeof(T).Assembly.GetExportedTypes(),
            static type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)));

        public static readonly IReadOnlyDictionary<string, Kind> ByName = Classes
            .Where(static type => type.IsDefined(typeof(KindAttribute), inherit: false))
            .Select(static type => CreateKind(type, type.GetCustomAttribute<KindAttribute>()!))
            .ToDictionary(static kind => kind.Name);

        private static Kind CreateKind(Type type, KindAttribute attribute) =>
            new(attribute.Name, attribute.Parameters, type);
    }
}
