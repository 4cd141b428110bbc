using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using R3;

namespace Content.Levels;

/// <summary>The light over a level and the colours of its sea.</summary>
public sealed record Weather
{
    public Vector3 ToSun { get; init; } = new(-0.6f, 1.1f, -0.66f);

    public string Sun { get; init; } = "#FFF1D6";

    public string SkyLight { get; init; } = "#C3DAF2";

    public string GroundLight { get; init; } = "#CDB98F";

    /// <summary>The tint of shadows.</summary>
    public string Shade { get; init; } = "#4C6BE6";

    /// <summary>What lamps and windows give. Black while nobody lights them.</summary>
    public string Lamps { get; init; } = "#000000";

    public string Fog { get; init; } = "#BFE6F2";

    public string SkyTop { get; init; } = "#6DB9EA";

    /// <inheritdoc cref="Daylight.SkyRise"/>
    /// <remarks>Cameras look down: they see no more than a strip over the horizon.</remarks>
    public float SkyRise { get; init; } = 0.17f;

    public float FogStart { get; init; } = 34;

    public float FogEnd { get; init; } = 160;

    public string Shallow { get; init; } = "#5FD0DE";

    public string Deep { get; init; } = "#2E8FC0";

    public string Foam { get; init; } = "#F4FFFF";

    /// <summary>The day when the last castle is free ends like this: the sky glows, and lamps can be seen.</summary>
    public static readonly Weather Feast = new()
    {
        ToSun = new Vector3(-0.95f, 0.5f, -0.64f),
        Sun = "#FFA878",
        SkyLight = "#8C7CDC",
        GroundLight = "#B4689C",
        Shade = "#3C2CA8",
        Lamps = "#E08828",
        Fog = "#E88C84",
        SkyTop = "#2C2470",
        FogStart = 34,
        FogEnd = 190,
        Shallow = "#8C84D4",
        Deep = "#3C3488",
        Foam = "#FFE0DC",
    };

    /// <summary>Lasts as long as the scene: at home the sun shines as always.</summary>
    public void ShineOn(Scene scene)
    {
        var daylight = scene.Stage.Loop.Module<Daylight>();
        Shine(daylight, []);
        scene.CloseFirst(Disposable.Create(() => new Weather().Shine(daylight, [])));
    }

    public void Colour(WaterSurface water) =>
        (water.Shallow, water.Deep, water.Foam) = (Color.Hex(Shallow), Color.Hex(Deep), Color.Hex(Foam));

    /// <summary>The same weather in colours between its own and others.</summary>
    public Weather Tinted(Weather other, float share)
    {
        return this with
        {
            Lamps = Mix(Lamps, other.Lamps),
            Shallow = Mix(Shallow, other.Shallow),
            Deep = Mix(Deep, other.Deep),
            Foam = Mix(Foam, other.Foam),
            Sun = Mix(Sun, other.Sun),
            SkyLight = Mix(SkyLight, other.SkyLight),
            GroundLight = Mix(GroundLight, other.GroundLight),
            Shade = Mix(Shade, other.Shade),
            Fog = Mix(Fog, other.Fog),
            SkyTop = Mix(SkyTop, other.SkyTop),
        };

        string Mix(string own, string others)
        {
            var (red, green, blue, _) = Color.Lerp(Color.Hex(own), Color.Hex(others), share);
            return $"#{Byte(red):X2}{Byte(green):X2}{Byte(blue):X2}";
        }

        static byte Byte(float part) => (byte)MathF.Round(part * 255);
    }

    /// <summary>Something between this weather and another.</summary>
    public void Blend(Weather other, float share, Daylight light, IReadOnlyList<WaterSurface> waters)
    {
        // PERF: the sun only moves if it has to, as all shadows are drawn anew then.
        if (ToSun != other.ToSun)
            light.ToSun = Vector3.Normalize(Vector3.Lerp(ToSun, other.ToSun, share));
        light.Sun = Mix(Sun, other.Sun);
        light.SkyLight = Mix(SkyLight, other.SkyLight);
        light.GroundLight = Mix(GroundLight, other.GroundLight);
        light.Shade = Mix(Shade, other.Shade);
        light.Lamps = Mix(Lamps, other.Lamps);
        light.FogColor = Mix(Fog, other.Fog);
        light.SkyTop = Mix(SkyTop, other.SkyTop);
        light.FogStart = float.Lerp(FogStart, other.FogStart, share);
        light.FogEnd = float.Lerp(FogEnd, other.FogEnd, share);
        light.SkyRise = float.Lerp(SkyRise, other.SkyRise, share);
        foreach (var water in waters)
        {
            water.Shallow = Mix(Shallow, other.Shallow);
            water.Deep = Mix(Deep, other.Deep);
            water.Foam = Mix(Foam, other.Foam);
        }

        Color Mix(string own, string others) => Color.Lerp(Color.Hex(own), Color.Hex(others), share);
    }

    public void Shine(Daylight light, IReadOnlyList<WaterSurface> waters)
    {
        light.ToSun = Vector3.Normalize(ToSun);
        Blend(this, 0, light, waters);
    }
}
