namespace Engine.Drawing;

/// <summary>How a character is drawn over the objects that hide him. All parts of his body share it.</summary>
public sealed class Silhouette
{
    /// <summary>
    /// Opacity over those objects. With a higher value he seems to stand on a roof; over trees it may be higher.
    /// </summary>
    public float Cover { get; init; } = 0.7f;

    /// <inheritdoc cref="Material.Emission"/>
    public float Light { get; init; } = 0.7f;

    /// <summary>Fades the effect in and out, from 0 to 1.</summary>
    public float Strength { get; set; }
}
