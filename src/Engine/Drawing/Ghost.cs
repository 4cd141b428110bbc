namespace Engine.Drawing;

/// <summary>How somebody shows through whatever stands before him. All parts of his body share it.</summary>
public sealed class Ghost
{
    /// <summary>
    /// How solid he is there. Any more than this, and he seems to stand on a roof; over trees it may be more.
    /// </summary>
    public float Cover { get; init; } = 0.7f;

    /// <inheritdoc cref="Material.OwnLight"/>
    public float Light { get; init; } = 0.7f;

    /// <summary>Comes and goes, from 0 to 1.</summary>
    public float Strength { get; set; }
}
