using System.Numerics;
using Content.Effects;
using Content.Levels;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;

namespace Content.Islands;

/// <summary>Ten islands, ten other days.</summary>
internal static class Seasons
{
    /// <summary>Snow lies on all that looks up, and northern lights on the snow.</summary>
    public static readonly Season Winter = new(new Weather
    {
        ToSun = new Vector3(-1, 0.78f, -0.42f),
        Sun = "#F4F4FF",
        SkyLight = "#86C4F4",
        GroundLight = "#A4D8E8",
        Shade = "#2C62D8",
        Fog = "#6CB4D0",
        SkyTop = "#1E4C8C",
        Shallow = "#84E4E0",
        Deep = "#1C4C94",
        Foam = "#F2FFFF",
    }, Dyes.Veil("#A4C4E6", 0.14f).Then(Dyes.Cover("#F8FCFF")))
    {
        Grass = "#F0F6FF",
        DarkGrass = "#DCEAFA",
        Path = "#A9C0DE",
        Sand = "#DCE9F8",
        Rock = "#7894BC",
        SeaBed = "#5CA8CC",
        Growth = 0.4f,
        Lights =
        [
            Northern(-9, -10, 7, green: true), Northern(9, -12, 6, green: false), Northern(8, 2, 7, green: true),
            Northern(-9, 7, 7, green: false), Northern(0, 15, 9, green: true),
        ],
        Air = static level =>
        {
            level.Fall(WildEffects.Snow);
            // They stand far out over the sea, and lie on it.
            foreach (var (x, z, width, color) in (ReadOnlySpan<(float, float, float, string)>)[(-25, -12, 13, "#5CFFB0"),
                (-28, 6, 15, "#A06CFF"), (26, -6, 13, "#5CFFB0"), (27, 12, 14, "#A06CFF"), (3, 36, 19, "#5CFFB0"),
                (-15, -24, 10, "#A06CFF"), (17, -24, 10, "#5CFFB0")])
                level.OnWater(x, z, width, 5.4f, color, 0.36f, 0.9f);
        },
    };

    /// <summary>No rain for a year, and the sea has gone back.</summary>
    public static readonly Season Drought = new(new Weather
    {
        ToSun = new Vector3(-1, 0.66f, -0.3f),
        Sun = "#FFC98A",
        SkyLight = "#C0A4E8",
        GroundLight = "#F0B47C",
        Shade = "#8A4CC8",
        Fog = "#FFC796",
        SkyTop = "#E88A6A",
        Shallow = "#FFC78E",
        Deep = "#C8606C",
        Foam = "#FFF1D8",
    }, Dyes.Leaves("#A8703A", "#F0C66A"))
    {
        Grass = "#E2B45E",
        DarkGrass = "#CE9650",
        Path = "#F3D3A0",
        Sand = "#F0C48C",
        Rock = "#C08A6C",
        SeaBed = "#E0956C",
        Growth = 0.8f,
        Air = static level => level.Fall(WildEffects.Dust),
    };

    /// <summary>Lanterns in a warm night.</summary>
    public static readonly Season Night = new(new Weather
    {
        ToSun = new Vector3(-0.8f, 1.2f, -0.3f),
        Sun = "#C6DEFF",
        SkyLight = "#7296F0",
        GroundLight = "#6088CC",
        Shade = "#2C44C4",
        Fog = "#4C78BC",
        FogEnd = 130,
        FogStart = 14,
        Lamps = "#C89870",
        SkyTop = "#1E3078",
        Shallow = "#48B6C6",
        Deep = "#1C4A90",
        Foam = "#BFE6FF",
    }, static (color, _) => color)
    {
        Air = static level =>
        {
            level.Fall(WildEffects.Fireflies, 1);
            level.OnWater(-22, -4, 9, 16, "#DCEBFF", 0.3f, 0.9f);
        },
    };

    /// <summary>Gold and rust where it was violet.</summary>
    public static readonly Season Autumn = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 0.9f, -0.45f),
        Sun = "#FFE0A6",
        SkyLight = "#B4BEEC",
        GroundLight = "#E0A878",
        Shade = "#6A48C4",
        Fog = "#F6D9B8",
        SkyTop = "#8FA8DC",
        Shallow = "#9CD8D0",
        Deep = "#3C78A8",
        Foam = "#FFF8EA",
    }, Dyes.Leaves("#A8402A", "#F6BC4A"))
    {
        Grass = "#D8A64C",
        DarkGrass = "#B4583E",
        Air = static level => level.Fall(WildEffects.FallingLeaves),
    };

    /// <summary>In some summers the pools turn red.</summary>
    public static readonly Season RedTide = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 0.9f, -0.4f),
        Sun = "#FFE2C8",
        SkyLight = "#D6C2F4",
        GroundLight = "#F4BCC8",
        Shade = "#8A58D0",
        Fog = "#FBD6DE",
        SkyTop = "#C8A0E0",
        Shallow = "#FF9CB4",
        Deep = "#C4406E",
        Foam = "#FFF4F4",
    }, Dyes.Leaves("#8E5A78", "#F0C8B0"))
    {
        Grass = "#E6C4B0",
        DarkGrass = "#CE9CA0",
        SeaBed = "#E87A98",
    };

    /// <summary>The mountain has spoken. Ash falls on all, and only fire gives light.</summary>
    public static readonly Season Ash = new(new Weather
    {
        ToSun = new Vector3(-1, 0.8f, -0.4f),
        Sun = "#FFB498",
        SkyLight = "#8E88B8",
        GroundLight = "#D06448",
        Shade = "#4C3894",
        Fog = "#B0706C",
        FogEnd = 130,
        FogStart = 14,
        Lamps = "#D89868",
        SkyTop = "#2C2038",
        Shallow = "#8C6C74",
        Deep = "#3C2C44",
        Foam = "#E0C4BC",
    }, Dyes.Cover("#B4AAB0", 0.8f))
    {
        Grass = "#A89CA2",
        DarkGrass = "#8A7E88",
        Path = "#D8C8C2",
        Sand = "#6E6270",
        Rock = "#3E3444",
        Growth = 0.5f,
        Air = static level => level.Fall(WildEffects.FallingAsh),
    };

    /// <summary>Thunder, and lamps that burn by day.</summary>
    public static readonly Season Storm = new(new Weather
    {
        ToSun = new Vector3(-0.9f, 1.1f, -0.45f),
        Sun = "#B8CCD8",
        SkyLight = "#7C94B8",
        GroundLight = "#6C8494",
        Shade = "#243C90",
        Fog = "#70889C",
        SkyTop = "#3C4C64",
        Shallow = "#6CA09C",
        Deep = "#20485C",
        Foam = "#F4FFFF",
    }, Dyes.Veil("#7C98A4", 0.14f))
    {
        Air = static level =>
        {
            level.Rain(2, -13, 166);
            level.Rain(2, 12, 166);
        },
    };

    /// <summary>Once in a hundred years the thorns are in blossom.</summary>
    public static readonly Season Blossom = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 1, 0.22f),
        Sun = "#FFF0DC",
        SkyLight = "#C8CCFA",
        GroundLight = "#F0C4D0",
        Shade = "#6C58D8",
        Fog = "#F2DCEC",
        SkyTop = "#A4BCF0",
        Shallow = "#A4E4E0",
        Deep = "#4890C0",
        Foam = "#FFFFFF",
    }, Dyes.Leaves("#C85A94", "#FFE0EC").Then(Dyes.Rust("#D070A8", "#FFF0F6")))
    {
        Grass = "#7FAE70",
        DarkGrass = "#5F9468",
        Path = "#DCC8C0",
        Sand = "#F0DECE",
        Air = static level => level.Fall(WildEffects.Petals),
    };

    /// <summary>The wind has gone to sleep. A rose morning lies on wet stone.</summary>
    public static readonly Season Calm = new(new Weather
    {
        ToSun = new Vector3(-1, 0.7f, -0.45f),
        Sun = "#FFE4D0",
        SkyLight = "#D8CCFF",
        GroundLight = "#F8D0D4",
        Shade = "#9A80E8",
        Fog = "#FFE8EC",
        FogStart = 20,
        FogEnd = 74,
        SkyTop = "#D0C4FA",
        Shallow = "#FFE2E4",
        Deep = "#B4A4EA",
        Foam = "#FFFFFF",
    }, Dyes.Veil("#F2C4D4", 0.26f))
    {
        Grass = "#BCE0AC",
        DarkGrass = "#9CC8A8",
        Path = "#F0DCE0",
        Sand = "#FBE8E4",
        Rock = "#C8B0D0",
        SeaBed = "#E4C8E4",
        Air = static level =>
        {
            foreach (var (x, z, width) in (ReadOnlySpan<(float, float, float)>)[(-22, -8, 11), (20, -4, 11), (-19, 10, 9),
                (19, 13, 10), (0, 32, 13)])
                level.OnWater(x, z, width, 4.5f, "#FFFFFF", 0.55f, 0.8f);
        },
    };

    /// <summary>The raiders feast by torchlight on what is left to them.</summary>
    public static readonly Season Feast = new(new Weather
    {
        ToSun = new Vector3(-0.9f, 1, -0.4f),
        Sun = "#B4A4FA",
        SkyLight = "#6C5CC4",
        GroundLight = "#7C4C94",
        Shade = "#3C1C9C",
        Fog = "#6C50A8",
        FogEnd = 130,
        FogStart = 14,
        Lamps = "#D89868",
        SkyTop = "#1E1450",
        Shallow = "#7C6CD0",
        Deep = "#241C64",
        Foam = "#F0DCFF",
    }, static (color, _) => color)
    {
        Air = static level => level.Fall(WildEffects.Fireflies, 1),
    };

    /// <summary>Over the first half of the island and over the second.</summary>
    internal static void Fall(this IslandBuilder level, ParticleEffect effect, float up = 6)
    {
        level.Effect(effect, 0, up, -9);
        level.Effect(effect, 0, up, 12);
    }

    private static GroundLight Northern(float x, float z, float radius, bool green) => new(new Vector2(x, z), radius,
        green ? new Color(0.74f, 1.08f, 0.95f) : new Color(0.9f, 0.84f, 1.1f), 0.7f);
}
