/*
 * Finds exhibits by reflection and opens them as scenes of a stage. All creates the list, Print
 * writes it to the console, and Get looks up a name in it, ignoring case. Open registers an
 * exhibit with the stage on first use and then loads it by name, so names must be unique.
 */
using Content.Islands;
using Showcase.Levels;

namespace Showcase;

public static class ExhibitCatalog
{
    /// <summary>Language of the screens.</summary>
    public static string Language { get; set; } = "English";

    /// <summary>Creates all exhibits, sorted by group and name.</summary>
    public static IReadOnlyList<Exhibit> All() =>
    [
        .. typeof(ExhibitCatalog).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Exhibit)) && !type.IsAbstract && type != typeof(IslandView))
            .Select(static type => (Exhibit)Activator.CreateInstance(type)!)
            .Concat(Island.All().Select(static island => new IslandView(island)))
            .OrderBy(exhibit => exhibit.Group, StringComparer.Ordinal)
            .ThenBy(exhibit => exhibit.Name, StringComparer.Ordinal),
    ];

    public static void Print()
    {
        foreach (var exhibit in All())
            Console.WriteLine($"{exhibit.Group,-16}{exhibit.Name}");
    }

    /// <exception cref="FormatException">There is no such exhibit. The message is for the user.</exception>
    public static Exhibit Get(string name)
    {
        // All creates new instances on each call, so two calls of Get return different objects for
        // one name.
        var all = All();
        if (all.FirstOrDefault(candidate => candidate.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } exhibit)
            return exhibit;

        // Mistakes are rare in the first letters.
        var firstLetters = name[..Math.Min(4, name.Length)];
        // For "Housse", the text searched for is "Hous", which may occur anywhere in a name. Names
        // shorter than four letters are used whole.
        var similarNames = all.Select(static candidate => candidate.Name)
            .Where(candidate => candidate.Contains(firstLetters, StringComparison.OrdinalIgnoreCase)).ToArray();
        var hint = similarNames.Length > 0 ? $" Similar names: {string.Join(", ", similarNames)}." : "";
        throw new FormatException($"There is no exhibit '{name}'; --list shows all exhibits.{hint}");
    }

    /// <summary>Replaces the current scene by the exhibit.</summary>
    public static void Open(this Exhibit exhibit, Stage stage)
    {
        // The registered scene keeps the exhibit instance that was opened first under this name,
        // because the lambda captures it.
        if (!stage.Catalog.Contains(exhibit.Name))
        {
            stage.Catalog.Add(exhibit.Name, scene =>
            {
                exhibit.Build(scene);
                scene.Add(new SceneObject(nameof(VisualTestScene)) { Components = { new VisualTestScene() } });
            });
        }

        stage.Load(exhibit.Name);
    }
}
