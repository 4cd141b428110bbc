namespace Engine.Ui.Texts;

/// <summary>Vertical metrics of a font at size 1.</summary>
/// <param name="Descent">Below the baseline, as a positive number.</param>
/// <param name="CapHeight">Height of a capital letter, by which texts are centred.</param>
public readonly record struct FontLine(float Ascent, float Descent, float CapHeight);

/// <summary>Font metrics. They are available without a window, so that layouts can be tested.</summary>
public interface IFontMetrics
{
    FontLine GetLine(string font);

    /// <summary>The advance width at size 1. False if the font doesn't contain the character.</summary>
    bool TryGetAdvance(string font, int character, out float advance);
}
