namespace Showcase;

public static class ExhibitCatalog
{
    /// <summary>One new instance of every exhibit, by group and name.</summary>
    public static IReadOnlyList<Exhibit> All() =>
    [
        .. typeof(ExhibitCatalog).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract)
            .Select(type => (Exhibit)Activator.CreateInstance(type)!)
            .OrderBy(exhibit => exhibit.Group, StringComparer.Ordinal)
            .ThenBy(exhibit => exhibit.Name, StringComparer.Ordinal),
    ];
}
