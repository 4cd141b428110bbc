using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Shows only what is within the rectangle of its object, and lets only that be touched. In the world its rim is always
/// a hard line with square corners.
/// </summary>
public sealed class Mask : SceneComponent
{
    /// <summary>Of its corners.</summary>
    public float Radius { get; init; }

    /// <summary>Over such a width what is shown fades out at each side.</summary>
    public Margins Fade { get; set; }

    /// <summary>So much above its lower edge nothing is shown.</summary>
    public float Foot { get; set; }
}
