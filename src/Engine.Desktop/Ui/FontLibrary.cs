/*
 * Loads the program's fonts from its embedded resources on first use and keeps them, so that
 * measuring and drawing share one FontFile for each name.
 */
using Engine.Ui.Texts;

namespace Engine.Desktop.Ui;

/// <summary>The fonts that are embedded in the program, by file name without extension.</summary>
public sealed class FontLibrary : IFontMetrics
{
    private readonly Dictionary<string, FontFile> _files = [];

    public FontLine GetLine(string font) => Get(font).Line;

    public bool TryGetAdvance(string font, int character, out float advance) =>
        Get(font).TryGetAdvance(character, out advance);

    internal FontFile Get(string font)
    {
        if (_files.TryGetValue(font, out var file))
            return file;

        // "title" is read from the resource "Fonts/title.ttf". The font is stored only after it
        // has been parsed, so a failure is repeated at the next request.
        file = new FontFile(Read($"Fonts/{font}.ttf"));
        _files.Add(font, file);
        return file;
    }

    private static byte[] Read(string name)
    {
        using var stream = typeof(FontLibrary).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"[{nameof(FontLibrary)}] there is no font file '{name}'");
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        return data;
    }
}
