using Engine.Logging;
using Engine.Loop;

namespace Engine.Ui.Texts;

/// <summary>Finds the font for each character.</summary>
public sealed class Fonts : LoopModule
{
    private readonly HashSet<int> _missing = [];

    public IFontMetrics Metrics { get; set; } = new PlainMetrics();

    /// <summary>
    /// The first font of the family that contains the character. If there is none, the text gets a gap.
    /// </summary>
    public (string Font, float Advance) Find(FontFamily family, int character)
    {
        if (Metrics.TryGetAdvance(family.Main, character, out var advance))
            return (family.Main, advance);

        foreach (var fallback in family.Fallbacks)
        {
            if (Metrics.TryGetAdvance(fallback, character, out advance))
                return (fallback, advance);
        }

        if (_missing.Add(character))
            Log.Info($"neither '{family.Main}' nor its fallback fonts have the character U+{character:X4}");
        return (family.Main, 0.5f);
    }
}
