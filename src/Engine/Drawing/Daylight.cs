using Engine.Loop;

namespace Engine.Drawing;

/// <summary>Sun, ambient light, fog and sky of the scene. All of it may be tweened.</summary>
public sealed class Daylight : LoopModule
{
    /// <summary>From behind the left shoulder of a camera that looks along Z.</summary>
    public Vector3 ToSun { get; set; } = Vector3.Normalize(new Vector3(-0.82f, 1.05f, -0.62f));

    public Color Sun { get; set; } = Color.Hex("#FFF1D0");

    /// <summary>What falls on upward faces where the sun doesn't reach.</summary>
    public Color SkyLight { get; set; } = Color.Hex("#C3DAF2");

    /// <summary>What the ground throws back at downward faces.</summary>
    public Color GroundLight { get; set; } = Color.Hex("#CDB98F");

    /// <summary>
    /// What lamps throw onto things near them, and windows onto themselves: a vertex has as much of it as its alpha is below 1.
    /// Black by day.
    /// </summary>
    public Color Lamps { get; set; } = Color.Black;

    /// <summary>The colour that shadows lean to.</summary>
    public Color Shade { get; set; } = Color.Hex("#4966EC");

    /// <summary>Units before the camera at which things begin to fade into <see cref="FogColor"/>.</summary>
    public float FogStart { get; set; } = 70;

    /// <summary>Units before the camera from which on nothing else is left.</summary>
    public float FogEnd { get; set; } = 190;

    public Color FogColor { get; set; } = Color.Hex("#BFE6F2");

    public Color SkyTop { get; set; } = Color.Hex("#6DB9EA");

    /// <summary>How high over the horizon that colour is reached, as the sine of the angle.</summary>
    public float SkyRise { get; set; } = 0.45f;

    /// <summary>Differs once any of it does.</summary>
    public int Mark => HashCode.Combine(ToSun, Sun, SkyLight, GroundLight, Lamps, Shade,
        HashCode.Combine(FogStart, FogEnd, FogColor), HashCode.Combine(SkyTop, SkyRise));
}
