namespace Engine.Drawing;

/// <summary>Shadows that are still there from earlier frames and needn't be drawn again.</summary>
public readonly record struct ReusedShadows
{
    /// <summary>The shadows of static objects are still there.</summary>
    public bool IncludesStatic { get; init; }

    /// <summary>The shadows of moving objects are still there, too.</summary>
    public bool IncludesMoving { get; init; }

    /// <summary>The shadows of moving objects appear one frame late.</summary>
    public bool AreShownLater { get; init; }
}
