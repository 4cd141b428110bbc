namespace Engine.Ui.Texts;

/// <summary>A font and its fallbacks for missing characters, in order of priority.</summary>
public sealed class FontFamily(string main, params IReadOnlyList<string> fallbacks)
{
    public string Main { get; } = main;

    public IReadOnlyList<string> Fallbacks { get; private set; } = fallbacks;

    /// <summary>Increases with every change, so that texts know when to update their layout.</summary>
    internal int Version { get; private set; }

    /// <summary>
    /// Changes the order of the fallbacks. Some languages share characters but write them differently, such as Chinese
    /// and Japanese.
    /// </summary>
    public void Reorder(IReadOnlyList<string> fallbacks)
    {
        Fallbacks = fallbacks;
        Version++;
    }
}
