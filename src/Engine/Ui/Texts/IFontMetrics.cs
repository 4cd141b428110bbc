namespace Engine.Ui.Texts;

/// <summary>Heights of a font, for a size of 1.</summary>
/// <param name="Descent">Below the baseline, as a positive number.</param>
/// <param name="CapHeight">Of a capital letter: texts are centred by it, since captions have more of them.</param>
public readonly record struct FontLine(float Ascent, float Descent, float CapHeight);

/// <summary>Sizes of letters. They are known without a window, so layouts can be tested.</summary>
public interface IFontMetrics
{
    FontLine GetLine(string font);

    /// <summary>How far the pen moves for a size of 1; false if the font has no such character.</summary>
    bool TryGetAdvance(string font, int character, out float advance);
}
