using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Clips the children of its object to its rectangle, for drawing and for the pointer. In the world its edges are
/// always hard and its corners square.
/// </summary>
public sealed class Mask : SceneComponent
{
    /// <summary>Corner radius.</summary>
    public float Radius { get; init; }

    /// <summary>Width of the soft edge on each side.</summary>
    public Margins Fade { get; set; }

    /// <summary>Height of a strip at the bottom in which nothing is shown.</summary>
    public float HiddenBottom { get; set; }
}
