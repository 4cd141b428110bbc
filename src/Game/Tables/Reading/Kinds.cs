using System.Reflection;

namespace Game.Tables;

public sealed record Kind(string Name, IReadOnlyList<To> Parameters, Type Class);

/// <summary>Finds the classes that fill a gap of the rules, so that no list of them has to be kept.</summary>
public static class Kinds
{
    /// <summary>Those that the tables name, by their names.</summary>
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
