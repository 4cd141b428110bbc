namespace Engine.Ui.Texts;

/// <summary>Placeholder until fonts are loaded: all letters have the same width.</summary>
internal sealed class PlainMetrics : IFontMetrics
{
    public FontLine GetLine(string font) => new(1.07f, 0.29f, 0.71f);

    public bool TryGetAdvance(string font, int character, out float advance)
    {
        advance = character == ' ' ? 0.26f : 0.6f;
        return true;
    }
}
