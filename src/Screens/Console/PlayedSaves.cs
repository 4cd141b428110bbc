using System.Reflection;

namespace Game.UiViews.Console;

/// <summary>Saved games that the play-through has made on its way, to begin anywhere.</summary>
public static class PlayedSaves
{
    private const string Folder = "Saves/";

    private static readonly Assembly Here = typeof(PlayedSaves).Assembly;

    public static IEnumerable<string> Names => Here.GetManifestResourceNames()
        .Where(static name => name.StartsWith(Folder, StringComparison.Ordinal)).Select(static name => name[Folder.Length..])
        .Order(StringComparer.Ordinal);

    /// <summary>The file as the game has written it.</summary>
    public static byte[] Read(string name)
    {
        using var file = Here.GetManifestResourceStream(Folder + name)!;
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }
}
