using Engine.Loop;

namespace Engine.Drawing;

/// <summary>Sun, ambient light, fog and sky of the scene. All values may be tweened.</summary>
public sealed class Daylight : LoopModule
{
    /// <summary>
    /// Unit vector towards the sun. By default, the sun shines over the left shoulder of a camera that looks along +Z.
    /// </summary>
    public Vector3 ToSun { get; set; } = Vector3.Normalize(new Vector3(-0.82f, 1.05f, -0.62f));

    public Color Sun { get; set; } = Color.Hex("#FFF1D0");

    /// <summary>Ambient light on surfaces that face upwards.</summary>
    public Color SkyLight { get; set; } = Color.Hex("#C3DAF2");

    /// <summary>Ambient light on surfaces that face downwards: the light that the ground reflects.</summary>
    public Color GroundLight { get; set; } = Color.Hex("#CDB98F");

    /// <summary>
    /// Light of lamps and lit windows; black by day. Each vertex receives it in proportion to 1 - alpha of its colour.
    /// </summary>
    public Color Lamps { get; set; } = Color.Black;

    /// <summary>Tint of everything in shadow.</summary>
    public Color Shade { get; set; } = Color.Hex("#4966EC");

    /// <summary>Distance from the camera at which fog begins, in world units.</summary>
    public float FogStart { get; set; } = 70;

    /// <summary>Distance from the camera at which only fog is left, in world units.</summary>
    public float FogEnd { get; set; } = 190;

    public Color FogColor { get; set; } = Color.Hex("#BFE6F2");

    public Color SkyTop { get; set; } = Color.Hex("#6DB9EA");

    /// <summary>Sine of the angle above the horizon at which the sky reaches <see cref="SkyTop"/>.</summary>
    public float SkyRise { get; set; } = 0.45f;

    /// <summary>Hash of all values, to notice changes.</summary>
    public int Hash => HashCode.Combine(ToSun, Sun, SkyLight, GroundLight, Lamps, Shade,
        HashCode.Combine(FogStart, FogEnd, FogColor), HashCode.Combine(SkyTop, SkyRise));
}
