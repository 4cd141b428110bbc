using System.Reflection;

namespace Game.UiViews.Console;

/// <summary>
/// Saved games from different stages of the game. They were made by the automatic play-through and are embedded in the
/// assembly.
/// </summary>
public static class BundledSaves
{
    private const string Folder = "Saves/";

    private static readonly Assembly OwnAssembly = typeof(BundledSaves).Assembly;

    public static IEnumerable<string> Names => OwnAssembly.GetManifestResourceNames()
        .Where(static name => name.StartsWith(Folder, StringComparison.Ordinal)).Select(static name => name[Folder.Length..])
        .Order(StringComparer.Ordinal);

    /// <summary>Returns the content of the file.</summary>
    public static byte[] Read(string name)
    {
        using var file = OwnAssembly.GetManifestResourceStream(Folder + name)!;
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }
}
