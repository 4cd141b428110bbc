using R3;

namespace Content.Levels;

/// <summary>The light over a level and the colours of its sea.</summary>
public sealed record Weather
{
    public Vector3 ToSun { get; init; } = new(-0.6f, 1.1f, -0.66f);

    public Color Sun { get; init; } = Color.Hex("#FFF1D6");

    public Color SkyLight { get; init; } = Color.Hex("#C3DAF2");

    public Color GroundLight { get; init; } = Color.Hex("#CDB98F");

    /// <summary>Tint of the shadows.</summary>
    public Color Shade { get; init; } = Color.Hex("#4C6BE6");

    /// <summary>Light of lamps and windows. Black while they are off.</summary>
    public Color Lamps { get; init; } = Color.Hex("#000000");

    public Color Fog { get; init; } = Color.Hex("#BFE6F2");

    public Color SkyTop { get; init; } = Color.Hex("#6DB9EA");

    /// <inheritdoc cref="Daylight.SkyRise"/>
    /// <remarks>Low, since cameras look down and only show a strip of sky above the horizon.</remarks>
    public float SkyRise { get; init; } = 0.17f;

    public float FogStart { get; init; } = 34;

    public float FogEnd { get; init; } = 160;

    public Color Shallow { get; init; } = Color.Hex("#5FD0DE");

    public Color Deep { get; init; } = Color.Hex("#2E8FC0");

    public Color Foam { get; init; } = Color.Hex("#F4FFFF");

    /// <summary>The evening of the final feast: the sky glows, and lamps are lit.</summary>
    public static readonly Weather Feast = new()
    {
        ToSun = new Vector3(-0.95f, 0.5f, -0.64f),
        Sun = Color.Hex("#FFA878"),
        SkyLight = Color.Hex("#8C7CDC"),
        GroundLight = Color.Hex("#B4689C"),
        Shade = Color.Hex("#3C2CA8"),
        Lamps = Color.Hex("#E08828"),
        Fog = Color.Hex("#E88C84"),
        SkyTop = Color.Hex("#2C2470"),
        FogStart = 34,
        FogEnd = 190,
        Shallow = Color.Hex("#8C84D4"),
        Deep = Color.Hex("#3C3488"),
        Foam = Color.Hex("#FFE0DC"),
    };

    /// <summary>Applies this weather until the scene is closed.</summary>
    public void ApplyTo(Scene scene)
    {
        var daylight = scene.Stage.Loop.Module<Daylight>();
        ApplyTo(daylight, waters: []);
        scene.DisposeBeforeObjects(Disposable.Create(() => new Weather().ApplyTo(daylight, waters: [])));
    }

    public void ApplyToWater(WaterSurface water)
    {
        water.Shallow = Shallow;
        water.Deep = Deep;
        water.Foam = Foam;
    }

    /// <summary>Returns this weather with colours blended towards another one.</summary>
    public Weather Tinted(Weather other, float fraction) => this with
    {
        Sun = Color.Lerp(Sun, other.Sun, fraction),
        SkyLight = Color.Lerp(SkyLight, other.SkyLight, fraction),
        GroundLight = Color.Lerp(GroundLight, other.GroundLight, fraction),
        Shade = Color.Lerp(Shade, other.Shade, fraction),
        Lamps = Color.Lerp(Lamps, other.Lamps, fraction),
        Fog = Color.Lerp(Fog, other.Fog, fraction),
        SkyTop = Color.Lerp(SkyTop, other.SkyTop, fraction),
        Shallow = Color.Lerp(Shallow, other.Shallow, fraction),
        Deep = Color.Lerp(Deep, other.Deep, fraction),
        Foam = Color.Lerp(Foam, other.Foam, fraction),
    };

    /// <summary>Returns this weather blended towards another one, including the direction of the sun.</summary>
    public Weather Towards(Weather other, float fraction) => Tinted(other, fraction) with
    {
        ToSun = Vector3.Lerp(Vector3.Normalize(ToSun), Vector3.Normalize(other.ToSun), fraction),
        SkyRise = float.Lerp(SkyRise, other.SkyRise, fraction),
        FogStart = float.Lerp(FogStart, other.FogStart, fraction),
        FogEnd = float.Lerp(FogEnd, other.FogEnd, fraction),
    };

    public void ApplyTo(Daylight light, IReadOnlyList<WaterSurface> waters)
    {
        light.ToSun = Vector3.Normalize(ToSun);
        ApplyWithoutDirection(light, waters);
    }

    /// <summary>
    /// Applies everything but the direction of the sun. PERF: when that changes, all shadows are redrawn.
    /// </summary>
    public void ApplyWithoutDirection(Daylight light, IReadOnlyList<WaterSurface> waters)
    {
        light.Sun = Sun;
        light.SkyLight = SkyLight;
        light.GroundLight = GroundLight;
        light.Shade = Shade;
        light.Lamps = Lamps;
        light.SkyTop = SkyTop;
        light.SkyRise = SkyRise;
        light.FogColor = Fog;
        light.FogStart = FogStart;
        light.FogEnd = FogEnd;
        foreach (var water in waters)
            ApplyToWater(water);
    }
}
