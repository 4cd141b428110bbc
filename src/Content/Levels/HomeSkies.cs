using System.Numerics;

namespace Content.Levels;

/// <summary>
/// The light over the home holm from one morning to the next. Each hour has a warm and a cool colour of its own; the sun
/// stays behind the camera, so that whoever looks north sees fronts in its light.
/// </summary>
public static class HomeSkies
{
    /// <summary>Haze over the sea, long shadows to the left.</summary>
    private static readonly Weather Morning = new()
    {
        ToSun = new Vector3(0.9f, 0.7f, -0.8f),
        Sun = "#FFEECD",
        SkyLight = "#D0D8FA",
        GroundLight = "#DCC2A4",
        Shade = "#7C80EC",
        Fog = "#FAE6DC",
        SkyTop = "#80C0F4",
        SkyRise = 0.14f,
        FogStart = 17,
        FogEnd = 140,
        Shallow = "#7CDADC",
        Deep = "#4CA4D0",
        Foam = "#FFF8F0",
    };

    private static readonly Weather Forenoon = Morning with
    {
        ToSun = new Vector3(0.6f, 0.95f, -0.85f),
        Sun = "#FFF6DC",
        SkyLight = "#CCDAFC",
        GroundLight = "#E0CCA0",
        Shade = "#6474E8",
        Fog = "#D8F0FA",
        SkyTop = "#48A8F4",
        FogStart = 34,
        FogEnd = 170,
        Shallow = "#5FD8E0",
        Deep = "#2A90D0",
        Foam = "#F8FFFF",
    };

    private static readonly Weather Noon = Forenoon with
    {
        ToSun = new Vector3(-0.55f, 1.05f, -0.85f),
        Sun = "#FFF8E0",
        SkyLight = "#C8DAFC",
        GroundLight = "#E4CE9C",
        Shade = "#546CEC",
        Fog = "#CCECFA",
        SkyTop = "#3898F0",
        FogStart = 38,
        FogEnd = 180,
        Shallow = "#5CE0E4",
        Deep = "#2488D0",
    };

    /// <summary>Gold on all fronts, long violet shadows.</summary>
    private static readonly Weather Afternoon = Noon with
    {
        ToSun = new Vector3(-1, 0.7f, -0.78f),
        Sun = "#FFE8A4",
        SkyLight = "#C4C0F4",
        GroundLight = "#F0B880",
        Shade = "#7060E0",
        Fog = "#FFE8B8",
        SkyTop = "#60B4F4",
        FogStart = 28,
        FogEnd = 150,
        Shallow = "#84D4C8",
        Deep = "#3490C8",
        Foam = "#FFF0D0",
    };

    /// <summary>The first lamps are lit.</summary>
    private static readonly Weather Sunset = Afternoon with
    {
        ToSun = new Vector3(-1.05f, 0.58f, -0.74f),
        Sun = "#FFC888",
        SkyLight = "#BCA4F4",
        GroundLight = "#F0A084",
        Shade = "#6C50DC",
        Lamps = "#402000",
        Fog = "#FFC898",
        SkyTop = "#8C84E4",
        Shallow = "#C8B0B8",
        Deep = "#6478C8",
        Foam = "#FFE4CC",
    };

    private static readonly Weather Dusk = Sunset with
    {
        ToSun = new Vector3(-0.85f, 0.8f, -0.76f),
        Sun = "#E0A8E0",
        SkyLight = "#9088F0",
        GroundLight = "#B888C8",
        Shade = "#4438D0",
        Lamps = "#D07820",
        Fog = "#FFA4A8",
        SkyTop = "#5850C0",
        FogEnd = 170,
        Shallow = "#9C90D8",
        Deep = "#4C50B4",
        Foam = "#FFDCE4",
    };

    /// <summary>By moonlight. Blue, but as bright as a cloudy day: everything can be read.</summary>
    private static readonly Weather Night = Dusk with
    {
        ToSun = new Vector3(0, 1, -0.85f),
        Sun = "#94A0FF",
        SkyLight = "#7884FF",
        GroundLight = "#8890E4",
        Shade = "#2838D4",
        Lamps = "#E08828",
        Fog = "#A48CE8",
        SkyTop = "#2C34A0",
        Shallow = "#6494E8",
        Deep = "#2C48B0",
        Foam = "#E4E4FF",
    };

    private static readonly Weather Dawn = Night with
    {
        ToSun = new Vector3(0.5f, 0.85f, -0.85f),
        Sun = "#FFC4D0",
        SkyLight = "#B0A8FC",
        GroundLight = "#C8A4D0",
        Shade = "#5C58E4",
        Lamps = "#804C18",
        Fog = "#FFC4C4",
        SkyTop = "#6C84E4",
        FogEnd = 150,
        Shallow = "#9CB4E8",
        Deep = "#4878C4",
        Foam = "#FFECF0",
    };

    /// <summary>When each of them is there, as a part of the day.</summary>
    private static readonly (float At, Weather Weather)[] Hours =
    [
        (0, Morning), (0.15f, Forenoon), (0.4f, Noon), (0.6f, Afternoon), (0.73f, Sunset), (0.82f, Dusk), (0.9f, Night),
        (0.96f, Dawn), (1, Morning),
    ];

    /// <param name="days">Since the first morning; before it for who has set his clock back.</param>
    public static Weather At(double days)
    {
        var hour = (float)(days - Math.Floor(days));
        var next = Array.FindIndex(Hours, 1, sky => sky.At >= hour);
        var ((from, weather), (to, other)) = (Hours[next - 1], Hours[next]);
        var share = (hour - from) / (to - from);
        return weather.Tinted(other, share) with
        {
            ToSun = Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(weather.ToSun), Vector3.Normalize(other.ToSun), share)),
            FogStart = float.Lerp(weather.FogStart, other.FogStart, share),
            FogEnd = float.Lerp(weather.FogEnd, other.FogEnd, share),
        };
    }
}
