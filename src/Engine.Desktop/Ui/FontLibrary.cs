using Engine.Ui.Texts;

namespace Engine.Desktop.Ui;

/// <summary>The fonts in the folder beside the program, by file name.</summary>
public sealed class FontLibrary : IFontMetrics
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Fonts");

    private readonly Dictionary<string, FontFile> _files = [];

    /// <exception cref="IOException">With a sentence for the player.</exception>
    public FontLibrary()
    {
        if (!Directory.Exists(Folder))
            throw new IOException($"The fonts are missing: there is no folder {Folder}. Install the game again.");
    }

    public FontLine GetLine(string font) => Get(font).Line;

    public bool TryGetAdvance(string font, int character, out float advance) =>
        Get(font).TryGetAdvance(character, out advance);

    internal FontFile Get(string font)
    {
        if (!_files.TryGetValue(font, out var file))
            _files.Add(font, file = new FontFile(Path.Combine(Folder, $"{font}.ttf")));
        return file;
    }
}
