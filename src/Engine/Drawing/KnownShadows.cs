namespace Engine.Drawing;

/// <summary>What whoever draws a picture knows of its shadows from the pictures before.</summary>
public readonly record struct KnownShadows
{
    /// <summary>The shadows of standing things: only what moves is asked for.</summary>
    public bool Standing { get; init; }

    /// <summary>Those of moving things, too.</summary>
    public bool Moving { get; init; }

    /// <summary>The shadows of moving things are shown with the next picture only.</summary>
    public bool AreShownLater { get; init; }
}
