namespace Engine.Ui.Texts;

/// <summary>A font and those that help out with the letters it lacks, in the order in which they are asked.</summary>
public sealed class FontFamily(string main, params IReadOnlyList<string> fallbacks)
{
    public string Main { get; } = main;

    public IReadOnlyList<string> Fallbacks { get; private set; } = fallbacks;

    /// <summary>Grows with every change, so that texts know when to lay themselves out again.</summary>
    internal int Version { get; private set; }

    /// <summary>Another order for another language: scripts share letters, but not their shapes.</summary>
    public void Reorder(IReadOnlyList<string> fallbacks)
    {
        Fallbacks = fallbacks;
        Version++;
    }
}
