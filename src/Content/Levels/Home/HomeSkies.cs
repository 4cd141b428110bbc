namespace Content.Levels;

/// <summary>
/// The light over the home island at all times of day, each with a warm and a cool colour. The sun is always behind the
/// camera, so that buildings are lit from the front when the player looks north.
/// </summary>
public static class HomeSkies
{
    /// <summary>Light of the morning, with fog over the sea and long shadows to the left.</summary>
    private static readonly Weather Morning = new()
    {
        ToSun = new Vector3(0.9f, 0.7f, -0.8f),
        Sun = Color.Hex("#FFEECD"),
        SkyLight = Color.Hex("#D0D8FA"),
        GroundLight = Color.Hex("#DCC2A4"),
        Shade = Color.Hex("#7C80EC"),
        Fog = Color.Hex("#FAE6DC"),
        SkyTop = Color.Hex("#80C0F4"),
        SkyRise = 0.14f,
        FogStart = 25,
        FogEnd = 140,
        Shallow = Color.Hex("#7CDADC"),
        Deep = Color.Hex("#4CA4D0"),
        Foam = Color.Hex("#FFF8F0"),
    };

    private static readonly Weather Forenoon = Morning with
    {
        ToSun = new Vector3(0.6f, 0.95f, -0.85f),
        Sun = Color.Hex("#FFF6DC"),
        SkyLight = Color.Hex("#CCDAFC"),
        GroundLight = Color.Hex("#E0CCA0"),
        Shade = Color.Hex("#6474E8"),
        Fog = Color.Hex("#D8F0FA"),
        SkyTop = Color.Hex("#48A8F4"),
        FogStart = 34,
        FogEnd = 170,
        Shallow = Color.Hex("#5FD8E0"),
        Deep = Color.Hex("#2A90D0"),
        Foam = Color.Hex("#F8FFFF"),
    };

    private static readonly Weather Noon = Forenoon with
    {
        ToSun = new Vector3(-0.55f, 1.05f, -0.85f),
        Sun = Color.Hex("#FFF8E0"),
        SkyLight = Color.Hex("#C8DAFC"),
        GroundLight = Color.Hex("#E4CE9C"),
        Shade = Color.Hex("#546CEC"),
        Fog = Color.Hex("#CCECFA"),
        SkyTop = Color.Hex("#3898F0"),
        FogStart = 38,
        FogEnd = 180,
        Shallow = Color.Hex("#5CE0E4"),
        Deep = Color.Hex("#2488D0"),
    };

    /// <summary>Light of the afternoon, golden on the buildings and with long violet shadows.</summary>
    private static readonly Weather Afternoon = Noon with
    {
        ToSun = new Vector3(-1, 0.7f, -0.78f),
        Sun = Color.Hex("#FFEEC0"),
        SkyLight = Color.Hex("#C4C0F4"),
        GroundLight = Color.Hex("#F0B880"),
        Shade = Color.Hex("#7060E0"),
        Fog = Color.Hex("#FFE8B8"),
        SkyTop = Color.Hex("#60B4F4"),
        FogStart = 28,
        FogEnd = 150,
        Shallow = Color.Hex("#84D4C8"),
        Deep = Color.Hex("#3490C8"),
        Foam = Color.Hex("#FFF0D0"),
    };

    /// <summary>Light of the sunset, when the first lamps are lit.</summary>
    private static readonly Weather Sunset = Afternoon with
    {
        ToSun = new Vector3(-1.05f, 0.58f, -0.74f),
        Sun = Color.Hex("#FFD6AC"),
        SkyLight = Color.Hex("#BCA4F4"),
        GroundLight = Color.Hex("#F0A084"),
        Shade = Color.Hex("#6C50DC"),
        Lamps = Color.Hex("#402000"),
        Fog = Color.Hex("#FFC898"),
        SkyTop = Color.Hex("#8C84E4"),
        Shallow = Color.Hex("#C8B0B8"),
        Deep = Color.Hex("#6478C8"),
        Foam = Color.Hex("#FFE4CC"),
    };

    private static readonly Weather Dusk = Sunset with
    {
        ToSun = new Vector3(-0.85f, 0.8f, -0.76f),
        Sun = Color.Hex("#F8C4E4"),
        SkyLight = Color.Hex("#ACA4FA"),
        GroundLight = Color.Hex("#D0A6D4"),
        Shade = Color.Hex("#5448D8"),
        Lamps = Color.Hex("#D07820"),
        Fog = Color.Hex("#FFA4A8"),
        SkyTop = Color.Hex("#5850C0"),
        FogEnd = 170,
        Shallow = Color.Hex("#9C90D8"),
        Deep = Color.Hex("#4C50B4"),
        Foam = Color.Hex("#FFDCE4"),
    };

    /// <summary>Moonlight. Blue, but as bright as a cloudy day, so that everything can be read.</summary>
    private static readonly Weather Night = Dusk with
    {
        ToSun = new Vector3(0, 1, -0.85f),
        Sun = Color.Hex("#B0BCFF"),
        SkyLight = Color.Hex("#94A4FF"),
        GroundLight = Color.Hex("#A4ACF0"),
        Shade = Color.Hex("#3848DC"),
        Lamps = Color.Hex("#E08828"),
        Fog = Color.Hex("#A48CE8"),
        SkyTop = Color.Hex("#2C34A0"),
        Shallow = Color.Hex("#6494E8"),
        Deep = Color.Hex("#2C48B0"),
        Foam = Color.Hex("#E4E4FF"),
    };

    private static readonly Weather Dawn = Night with
    {
        ToSun = new Vector3(0.5f, 0.85f, -0.85f),
        Sun = Color.Hex("#FFC4D0"),
        SkyLight = Color.Hex("#B0A8FC"),
        GroundLight = Color.Hex("#C8A4D0"),
        Shade = Color.Hex("#5C58E4"),
        Lamps = Color.Hex("#804C18"),
        Fog = Color.Hex("#FFC4C4"),
        SkyTop = Color.Hex("#6C84E4"),
        FogEnd = 150,
        Shallow = Color.Hex("#9CB4E8"),
        Deep = Color.Hex("#4878C4"),
        Foam = Color.Hex("#FFECF0"),
    };

    /// <summary>The weather in the course of a day. Times are fractions of the day.</summary>
    private static readonly (float At, Weather Weather)[] Hours =
    [
        (0, Morning), (0.15f, Forenoon), (0.4f, Noon), (0.6f, Afternoon), (0.73f, Sunset), (0.82f, Dusk), (0.9f, Night),
        (0.96f, Dawn), (1, Morning),
    ];

    /// <summary>Returns the weather at a time.</summary>
    /// <param name="days">Since the first morning. Negative if the system clock has been set back.</param>
    public static Weather At(double days)
    {
        var timeOfDay = (float)(days - Math.Floor(days));
        var nextIndex = Array.FindIndex(Hours, 1, sky => sky.At >= timeOfDay);
        var (startTime, weather) = Hours[nextIndex - 1];
        var (endTime, nextWeather) = Hours[nextIndex];
        var fraction = (timeOfDay - startTime) / (endTime - startTime);
        return weather.Towards(nextWeather, fraction);
    }
}
