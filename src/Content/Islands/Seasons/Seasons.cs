/*
 * Holds ready-made looks for islands, each a Season built once when the class is first used and
 * then shared, so changing one changes it for all its users. A Season joins a Weather with a dye
 * for models and plants. Its ground colours replace those of the landscape style; one left null is
 * dyed instead, except SeaBed, which then keeps the colour of the style. The AddAirEffects lambdas
 * run later, on the IslandBuilder they receive, and capture nothing.
 */
using Content.Effects;
using Content.Levels;

namespace Content.Islands;

/// <summary>The seasons of the islands that are visited a second time.</summary>
internal static class Seasons
{
    /// <summary>Snow, and the light of aurora on the ground.</summary>
    public static readonly Season Winter = new(new Weather
    {
        ToSun = new Vector3(-1, 0.78f, -0.42f),
        Sun = Color.Hex("#F4F4FF"),
        SkyLight = Color.Hex("#86C4F4"),
        GroundLight = Color.Hex("#A4D8E8"),
        Shade = Color.Hex("#2C62D8"),
        Fog = Color.Hex("#6CB4D0"),
        SkyTop = Color.Hex("#1E4C8C"),
        Shallow = Color.Hex("#84E4E0"),
        Deep = Color.Hex("#1C4C94"),
        Foam = Color.Hex("#F2FFFF"),
    }, Dyes.Veil("#A4C4E6", 0.14f).Then(Dyes.Cover("#F8FCFF")))
    {
        // Ground colours given here skip both dyes. Dyed level ground would be 94 % snow, and the
        // path would stand out little from the meadow. Growth scales the density of ground covers:
        // a PerCell of 5 becomes 2.
        Grass = "#F0F6FF",
        DarkGrass = "#DCEAFA",
        Path = "#A9C0DE",
        Sand = "#DCE9F8",
        Rock = "#7894BC",
        SeaBed = "#5CA8CC",
        Growth = 0.4f,
        Lights =
        [
            Aurora(-9, -10, 7, isGreen: true), Aurora(9, -12, 6, isGreen: false), Aurora(8, 2, 7, isGreen: true),
            Aurora(-9, 7, 7, isGreen: false), Aurora(0, 15, 9, isGreen: true),
        ],
        AddAirEffects = static level =>
        {
            level.AddToWholeIsland(WildEffects.Snow);

            // Reflections of the aurora on the sea.
            ReadOnlySpan<(float X, float Z, float Width, string Color)> reflections =
            [
                (-25, -12, 13, "#5CFFB0"), (-28, 6, 15, "#A06CFF"), (26, -6, 13, "#5CFFB0"), (27, 12, 14, "#A06CFF"),
                (3, 36, 19, "#5CFFB0"), (-15, -24, 10, "#A06CFF"), (17, -24, 10, "#5CFFB0"),
            ];
            // Each tuple gives x, z and width in that order. The two hex colours repeat the green
            // and violet of the lights that Aurora puts on the ground, so change them together.
            foreach (var (x, z, width, color) in reflections)
                level.AddWaterLight(x, z, width, 5.4f, color, strength: 0.36f, shine: 0.9f);
        },
    };

    /// <summary>Dry plants, and dust in the air.</summary>
    public static readonly Season Drought = new(new Weather
    {
        ToSun = new Vector3(-1, 0.66f, -0.3f),
        Sun = Color.Hex("#FFC98A"),
        SkyLight = Color.Hex("#C0A4E8"),
        GroundLight = Color.Hex("#F0B47C"),
        Shade = Color.Hex("#8A4CC8"),
        Fog = Color.Hex("#FFC796"),
        SkyTop = Color.Hex("#E88A6A"),
        Shallow = Color.Hex("#FFC78E"),
        Deep = Color.Hex("#C8606C"),
        Foam = Color.Hex("#FFF1D8"),
    }, Dyes.Leaves("#A8703A", "#F0C66A"))
    {
        // All six ground colours are set, so the dye reaches only models and ground covers. There
        // it turns dark greens to #A8703A and bright ones to #F0C66A, while brown wood keeps its
        // colour.
        Grass = "#E2B45E",
        DarkGrass = "#CE9650",
        Path = "#F3D3A0",
        Sand = "#F0C48C",
        Rock = "#C08A6C",
        SeaBed = "#E0956C",
        Growth = 0.8f,
        AddAirEffects = static level => level.AddToWholeIsland(WildEffects.Dust),
    };

    /// <summary>A warm night with lamps.</summary>
    public static readonly Season Night = new(new Weather
    {
        ToSun = new Vector3(-0.8f, 1.2f, -0.3f),
        Sun = Color.Hex("#DCEAFF"),
        SkyLight = Color.Hex("#8CACFC"),
        GroundLight = Color.Hex("#7CA0DC"),
        Shade = Color.Hex("#3450D0"),
        Fog = Color.Hex("#78A8E0"),
        FogEnd = 130,
        FogStart = 18,
        Lamps = Color.Hex("#C89870"),
        SkyTop = Color.Hex("#2C4CA4"),
        Shallow = Color.Hex("#48B6C6"),
        Deep = Color.Hex("#1C4A90"),
        Foam = Color.Hex("#BFE6FF"),
    }, static (color, _) => color)
    {
        // The dye returns its input and no ground colour is set, so this night differs from the
        // first visit only by its Weather and by what is added here.
        AddAirEffects = static level =>
        {
            level.AddToWholeIsland(WildEffects.Fireflies, 1);
            // The light lies at negative x, the side that ToSun points to, so it looks like the
            // reflection of the light in the sky. Move it if ToSun changes sides.
            level.AddWaterLight(-22, -4, 9, 16, "#DCEBFF", strength: 0.3f, shine: 0.9f);
        },
    };

    /// <summary>Golden and rust-coloured plants.</summary>
    public static readonly Season Autumn = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 0.9f, -0.45f),
        Sun = Color.Hex("#FFE0A6"),
        SkyLight = Color.Hex("#B4BEEC"),
        GroundLight = Color.Hex("#E0A878"),
        Shade = Color.Hex("#6A48C4"),
        Fog = Color.Hex("#F6D9B8"),
        SkyTop = Color.Hex("#8FA8DC"),
        Shallow = Color.Hex("#9CD8D0"),
        Deep = Color.Hex("#3C78A8"),
        Foam = Color.Hex("#FFF8EA"),
    }, Dyes.Leaves("#A8402A", "#F6BC4A"))
    {
        // Path, Sand and Rock are null and go through the Leaves dye, which also catches greenish
        // ground. For sand of #C2D4CE, green leads by 6/255, about 0.024, which is between the
        // limits -0.02 and 0.07, so it would turn partly golden.
        Grass = "#D8A64C",
        DarkGrass = "#B4583E",
        AddAirEffects = static level => level.AddToWholeIsland(WildEffects.FallingLeaves),
    };

    /// <summary>Red water.</summary>
    public static readonly Season RedTide = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 0.9f, -0.4f),
        Sun = Color.Hex("#FFE2C8"),
        SkyLight = Color.Hex("#D6C2F4"),
        GroundLight = Color.Hex("#F4BCC8"),
        Shade = Color.Hex("#8A58D0"),
        Fog = Color.Hex("#FBD6DE"),
        SkyTop = Color.Hex("#C8A0E0"),
        Shallow = Color.Hex("#FF9CB4"),
        Deep = Color.Hex("#C4406E"),
        Foam = Color.Hex("#FFF4F4"),
    }, Dyes.Leaves("#8E5A78", "#F0C8B0"))
    {
        // The sea bed needs its own colour here, because a null SeaBed is not dyed and would keep
        // its normal colour under the red water.
        Grass = "#E6C4B0",
        DarkGrass = "#CE9CA0",
        SeaBed = "#E87A98",
    };

    /// <summary>After an eruption: everything is covered in ash.</summary>
    public static readonly Season Ash = new(new Weather
    {
        ToSun = new Vector3(-1, 0.8f, -0.4f),
        Sun = Color.Hex("#FFCCAC"),
        SkyLight = Color.Hex("#ACA4DC"),
        GroundLight = Color.Hex("#E08468"),
        Shade = Color.Hex("#5C48B4"),
        Fog = Color.Hex("#E09880"),
        FogEnd = 130,
        FogStart = 18,
        Lamps = Color.Hex("#D89868"),
        SkyTop = Color.Hex("#54406C"),
        Shallow = Color.Hex("#8C6C74"),
        Deep = Color.Hex("#3C2C44"),
        Foam = Color.Hex("#E0C4BC"),
    }, Dyes.Cover("#B4AAB0", 0.8f))
    {
        // These colours bypass the ash dye, so sand and rock can be darker than the ash on the
        // models. On level crimson surfaces the dye itself covers only 0.8 * (1 - 0.62), about
        // 0.3, so raider buildings stay recognisable.
        Grass = "#A89CA2",
        DarkGrass = "#8A7E88",
        Path = "#D8C8C2",
        Sand = "#6E6270",
        Rock = "#3E3444",
        Growth = 0.5f,
        AddAirEffects = static level => level.AddToWholeIsland(WildEffects.FallingAsh),
    };

    /// <summary>Rain under a dark blue sky.</summary>
    public static readonly Season Storm = new(new Weather
    {
        ToSun = new Vector3(-0.9f, 1.1f, -0.45f),
        Sun = Color.Hex("#FFE6B4"),
        SkyLight = Color.Hex("#98B8E8"),
        GroundLight = Color.Hex("#B4B4A0"),
        Shade = Color.Hex("#3850C0"),
        Fog = Color.Hex("#C8DCD4"),
        SkyTop = Color.Hex("#46689C"),
        Shallow = Color.Hex("#74CCC0"),
        Deep = Color.Hex("#206C90"),
        Foam = Color.Hex("#F4FFFF"),
    }, Dyes.Veil("#7C98A4", 0.14f))
    {
        AddAirEffects = static level =>
        {
            // ShipGraveyard makes the same two calls for its own rain, so a change here doesn't
            // reach that island.
            level.AddRain(2, -13, slant: 166);
            level.AddRain(2, 12, slant: 166);
        },
    };

    /// <summary>Trees and hedges in blossom.</summary>
    public static readonly Season Blossom = new(new Weather
    {
        ToSun = new Vector3(-0.95f, 1, 0.22f),
        Sun = Color.Hex("#FFF0DC"),
        SkyLight = Color.Hex("#C8CCFA"),
        GroundLight = Color.Hex("#F0C4D0"),
        Shade = Color.Hex("#6C58D8"),
        Fog = Color.Hex("#F2DCEC"),
        SkyTop = Color.Hex("#A4BCF0"),
        Shallow = Color.Hex("#A4E4E0"),
        Deep = Color.Hex("#4890C0"),
        Foam = Color.Hex("#FFFFFF"),
    }, Dyes.Leaves("#C85A94", "#FFE0EC").Then(Dyes.Rust("#D070A8", "#FFF0F6")))
    {
        // Grass must be set for the meadows to stay green. In #7FAE70 green leads by about 0.19,
        // far above the limit of 0.07, so the Leaves dye would turn such a colour fully pink.
        Grass = "#7FAE70",
        DarkGrass = "#5F9468",
        Path = "#DCC8C0",
        Sand = "#F0DECE",
        AddAirEffects = static level => level.AddToWholeIsland(WildEffects.Petals),
    };

    /// <summary>A calm, pink morning with mist on the sea.</summary>
    public static readonly Season Calm = new(new Weather
    {
        ToSun = new Vector3(-1, 0.7f, -0.45f),
        Sun = Color.Hex("#FFE4D0"),
        SkyLight = Color.Hex("#D8CCFF"),
        GroundLight = Color.Hex("#F8D0D4"),
        Shade = Color.Hex("#9A80E8"),
        Fog = Color.Hex("#FFE8EC"),
        FogStart = 20,
        FogEnd = 74,
        SkyTop = Color.Hex("#D0C4FA"),
        Shallow = Color.Hex("#FFE2E4"),
        Deep = Color.Hex("#B4A4EA"),
        Foam = Color.Hex("#FFFFFF"),
    }, Dyes.Veil("#F2C4D4", 0.26f))
    {
        // With all six ground colours set, the veil of 26 % tints only models and ground covers.
        Grass = "#BCE0AC",
        DarkGrass = "#9CC8A8",
        Path = "#F0DCE0",
        Sand = "#FBE8E4",
        Rock = "#C8B0D0",
        SeaBed = "#E4C8E4",
        AddAirEffects = static level =>
        {
            ReadOnlySpan<(float X, float Z, float Width)> mists =
            [
                (-22, -8, 11), (20, -4, 11), (-19, 10, 9), (19, 13, 10), (0, 32, 13),
            ];
            // Mist is made of wide white lights on the water, stronger than the reflections in
            // Winter: 0.55 instead of 0.36.
            foreach (var (x, z, width) in mists)
                level.AddWaterLight(x, z, width, 4.5f, "#FFFFFF", strength: 0.55f, shine: 0.8f);
        },
    };

    /// <summary>A night with lamps, on which the raiders celebrate.</summary>
    public static readonly Season Feast = new(new Weather
    {
        ToSun = new Vector3(-0.9f, 1, -0.4f),
        Sun = Color.Hex("#D8C8FF"),
        SkyLight = Color.Hex("#8C80E8"),
        GroundLight = Color.Hex("#A070B4"),
        Shade = Color.Hex("#4828B8"),
        Fog = Color.Hex("#B080D0"),
        FogEnd = 130,
        FogStart = 18,
        Lamps = Color.Hex("#D89868"),
        SkyTop = Color.Hex("#3A2C8C"),
        Shallow = Color.Hex("#9080E4"),
        Deep = Color.Hex("#3C349C"),
        Foam = Color.Hex("#F0DCFF"),
    }, static (color, _) => color)
    {
        AddAirEffects = static level => level.AddToWholeIsland(WildEffects.Fireflies, 1),
    };

    /// <summary>
    /// Both colours have a component above 1, so they are given as floats and not as hex. The
    /// Vector2 holds x and z. Season adds these lights after those of the island, which therefore
    /// remain. The method reads no static field, so the initialiser of Winter can call it.
    /// </summary>
    private static GroundLight Aurora(float x, float z, float radius, bool isGreen) => new(new Vector2(x, z), radius,
        isGreen ? new Color(0.74f, 1.08f, 0.95f) : new Color(0.9f, 0.84f, 1.1f), 0.7f);
}
