/*
 * Builds an ice island whose path runs through the skeleton of a whale. Spine is the shared line:
 * CreateLandscape draws the path along it, and AddBones sets vertebrae and ribs along it, so both
 * bend together. Furnish adds the bones first, then closes the mouth in Defend, adds bushes and
 * ice rocks in Plant, and fills the sea. PathToTreasure likewise feeds the decks, the ice floes,
 * the treasure and the check for drift ice.
 */
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Greenery;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;

namespace Content.Islands;

/// <summary>Ice under a low sun. The path leads into the mouth of a whale's skeleton and between its ribs.</summary>
internal sealed class WhaleRest() : Island("island_11")
{
    private const string Map = """
        ~~~~~~~~~~~~~,,,,~~~~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,~~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~~,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~~~~~.,,,,,,,,..~~~~~~~~~
        ~~~~~~~~~~~............~~~~~~~~~
        ~~~~~~~~~~~............~~~~~~~~~
        ~~~~~~~~~~~..........~~~~~~~~~~~
        ~~~~~~~~~~~.......~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color IceLow = Color.Hex("#4FA0DA");
    private static readonly Color IceHigh = Color.Hex("#C8F0FF");
    private static readonly Color Snow = Color.Hex("#FAFEFF");
    private static readonly Color Frost = Color.Hex("#7FB4CC");

    /// <summary>Mouth of the whale, and position of the gate.</summary>
    private static readonly Vector2 Mouth = new(4.4f, -6.4f);

    /// <summary>The path, along which the skeleton lies.</summary>
    private static readonly CurvedPath Spine = new(1.95f, new(-4, -17), new(-3, -13.4f), new(1.2f, -10.6f), Mouth,
        new(5.4f, -2.8f), new(4.8f, 0.6f), new(2.4f, 4), new(-0.4f, 7.4f), new(-2, 11), new(-2, 17));

    /// <summary>Ice floes that lead to a treasure off the beach.</summary>
    private static readonly Vector2[] PathToTreasure = [new(-8.8f, -13.2f), new(-13.6f, -11.6f)];

    /// <summary>
    /// Defend puts two braziers and a campfire at these points. CreateLandscape gives each one a
    /// warm light and a free area, so a fire that moves in Defend has to move here too.
    /// </summary>
    private static readonly (float X, float Z)[] Fires = [(-5.3f, 12.4f), (1.3f, 12.4f), (6, 3.4f)];

    /// <summary>
    /// With 0.72 up against about 1.08 along the ground, the sun stands at roughly 34 degrees, so
    /// shadows on flat ground are about 1.5 times as long as things are high.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.72f, -0.4f),
        Sun = Color.Hex("#FFF4E2"),
        SkyLight = Color.Hex("#B4DCFF"),
        GroundLight = Color.Hex("#B8E0F0"),
        Shade = Color.Hex("#2F6CE8"),
        Fog = Color.Hex("#DDF2F6"),
        SkyTop = Color.Hex("#8CCBEA"),
        Shallow = Color.Hex("#9CF0EA"),
        Deep = Color.Hex("#2A8CC0"),
        Foam = Color.Hex("#FFFFFF"),
    };

    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#EEF8FF"), Color.Hex("#A8D8F0"));

    public override Vector2 Landing => new(-4, -21);

    public override SquadPositions SquadPositions => SquadPositions.Beside(new(-4, -14.9f)) with { Militia = new(-7.6f, -14.5f) };

    public override Color GoodsTint => Color.Hex("#D4ECFF");

    public override Vector2 Gate => new(-2, 12.95f);

    public override Mesh KeepModel => Once("Tail hall", BoneKeeps.TailHall);

    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#F2F9FF"),
        DarkGrass = Color.Hex("#DDEEFB"),
        Path = Color.Hex("#9CC6EA"),
        Sand = Color.Hex("#DFF1FF"),
        Rock = Color.Hex("#7FB8DE"),
        SeaBed = Color.Hex("#6CC8DC"),
        EdgeShade = 0.9f,
        Seed = 11,
        PathWobble = 0.24f,
        Decks = [.. Piers.Decks(-4, -17.4f), .. SeaWays.Decks(PathToTreasure)],
        CurvedPaths = [Spine],
        FreeAreas = [.. SignAreas, .. Fires.Select(static fire => new Vector3(fire.X, fire.Z, 1.2f))],
        Lights = [.. Fires.Select(static fire => Lights.Warm(fire.X, fire.Z))],
        Covers =
        [
            new(Grass(Frost, Snow, 0.42f, 6, 34), Ground.Grass, 1.2f),
            GroundCovers.AtEdges(Grass(Frost, Snow, 0.5f, 7, 42), 4, 0.02f),
            new(Cushion(Color.Hex("#BFDCF2"), Snow), Ground.Grass, 0.4f) { SizeVariation = 0.5f },
            GroundCovers.PebblesBesidePaths(IceLow, IceHigh, 0.5f),
            new(Pebbles(IceLow, IceHigh), Ground.Sand, 1.3f),
            GroundCovers.SandRipples(Color.Hex("#B4D8F0")),
        ],
    }, new Hill(-2, 19, Top: 7, Foot: 12, Height: 0.9f));

    protected override void Furnish(IslandBuilder level)
    {
        var bergs = Several(4, "Berg", static i => Crag(2.7f, IceLow, IceHigh, Snow, i + 3, 4));
        AddBones(level);
        Defend(level, bergs);
        Plant(level, bergs);

        level.AddPier(-4, -17.4f);
        level.MoorShip(Fleet.Longship, 1.6f, -20.6f, -10);
        level.AddIceWay(PathToTreasure);
        // The offset starts from the last floe, so the treasure follows when PathToTreasure
        // changes. It comes out at (-13.4, -13.2).
        level.AddTreasure(PathToTreasure[^1], PathToTreasure[^1] + new Vector2(0.2f, -1.6f));
        level.AddDriftIce(50, MustStayFree);
        level.AddSkerries(bergs, -0.1f, (15.6f, -15, 1.5f), (18.6f, -11, 1.1f), (-18.6f, -6, 1.5f),
            (-16.6f, 3, 1), (16, 6, 1.2f));
        level.AddHarvestables("Rock", (12, -13.4f), (11.6f, 2.6f));
        level.Put(Once("Penguins' floe", static () => Ice.Floe(1.5f, 4)), -16.4f, -9.2f, onSea: true);

        ReadOnlySpan<(float X, float Z, float Turn)> penguins =
        [
            (5.3f, -13.9f, 250), (6.2f, -13.3f, 220), (6.1f, -14.6f, 290), (8.6f, -12, 200), (-16.8f, -8.7f, 150),
            (-16, -9.6f, 100),
        ];
        foreach (var (x, z, turn) in penguins)
        {
            // The last two penguins belong on the floe at (-16.4, -9.2) and stand about 0.6 from
            // its middle. The position alone decides: in the sea a penguin is lifted to the top of
            // the ice, and on land it gets no lift.
            var isAfloat = level.IsInSea(new(x, z));
            level.Put(Beasts.Penguin, x, z, turn, lift: isAfloat ? Ice.Top : 0, onSea: isAfloat);
        }

        level.AddGulls((-9.5f, -13.5f, 3.2f), (8.6f, -14.6f, 3.6f));
        level.AddToWholeIsland(WildEffects.Snow with { Rate = 10 });
    }

    /// <summary>Whether drift ice would be at the pier or in the way of the hero.</summary>
    private static bool MustStayFree(Vector2 position)
    {
        // The zone is centred on x -2, so it reaches from x -9 to 5 and covers the pier at x -4 as
        // well as the ship at x 1.6.
        var isAtPier = MathF.Abs(position.X + 2) < 7 && position.Y < -14;
        // The distance is measured to the corners and not to the line between them. The two floes
        // are about 5.1 apart, so the middle is about 2.5 from both and still covered. Corners
        // more than 6 apart would leave a gap.
        return isAtPier || PathToTreasure.Any(corner => Vector2.Distance(corner, position) < 3);
    }

    private static void AddBones(IslandBuilder level)
    {
        var skull = level.AddGate(Whale.Skull, Mouth, 200);
        // The eyes are offsets from the mouth, with Y as the height. The fires are attached to the
        // skull, so the skull has to be added first.
        foreach (var eye in Whale.Eyes)
            level.AddFire(Mouth.X + eye.X, Mouth.Y + eye.Z + 0.1f, eye.Y - 0.45f, 0.8f, on: skull);

        // The bones start behind the skull at y -6.4 and end before the gate at y 12.95. At least
        // one point has to remain, because the ribs index into this array.
        var spine = Spine.Line.Where(static point => point.Y is > -2.6f and < 10.4f).ToArray();
        for (var i = 0; i < spine.Length; i += 2)
            level.Put(Whale.Vertebra, spine[i].X, spine[i].Y, 0, 0.9f, 0.04f);

        // Five pairs of ribs along the spine.
        for (var i = 0; i < 5; i++)
        {
            // Spreads the pairs evenly from the first point to the last. With 30 points the
            // indices are 0, 7, 14, 21 and 29: the cast drops the fraction, and the last index is
            // exactly the length minus 1, so it stays in range.
            var joint = spine[(int)(i * (spine.Length - 1) / 4f)];

            // The ribs in the middle are lower, so that they don't hide fights.
            var (size, distance) = i is 0 or 4 ? (0.9f, 4.6f) : (0.42f, 3.9f);
            level.Put(Whale.Rib, joint.X - distance, joint.Y, 0, size);
            level.Put(Whale.Rib, joint.X + distance, joint.Y, 180, size);
        }
    }

    /// <summary>
    /// Adds the defences. The gate in the mouth is closed, and only the hero fits through the gap beside it to the winch.
    /// </summary>
    private static void Defend(IslandBuilder level, Mesh[] bergs)
    {
        var blockade = level.AddBlockade(-1.7f, -5.8f, 180, 0.7f);
        // The blockade stands in the gap beside the skull and is handed to the gate, so it has to
        // be created first. The winch lies north of it, behind the line of the mouth.
        level.AddIndestructibleGate(BoneKeeps.Grate, Mouth, winch: new(-3.8f, 0.2f), others: blockade);
        // Ice rocks continue the line of the skull on both sides, which leaves the mouth and the
        // gap with the blockade as the ways through.
        level.Scatter(bergs, 0.9f, (-3.9f, -5.8f), (-5.6f, -5), (11, -6.4f), (12.8f, -5.4f));
        level.AddCamp(-3.4f, -3, "D");
        level.AddCamp(5.2f, -1.8f, "RRH");
        level.AddCampfire(6, 3.4f);
        level.AddCamp(2.2f, 4.8f, "RRRBHH");
        level.AddTent(0, 10.2f, 0.2f, 215);
        level.AddTent(1, -5, 4.4f, 140);
        level.Put(CampGear.Rack, 5.8f, 7.6f, 200);
        level.AddStandards((-6.6f, 13.6f), (2.6f, 13.6f));
        level.AddBrazier(-5.3f, 12.4f);
        level.AddBrazier(1.3f, 12.4f);
        level.AddWeaponStand(5, 12.4f);
        level.AddCamp(-2, 12.2f, "RRRRHHB");
        level.AddKeep(-2, 19);
    }

    private static void Plant(IslandBuilder level, Mesh[] bergs)
    {
        var bush = Once("Frozen bush", static () => Bush(Color.Hex("#5C9CC4"), Snow, 2, Color.Hex("#FF6A6A")));
        // These are the same meshes as the skerries and the rocks beside the skull, here at a
        // scale of 0.8.
        level.Scatter(bergs, 0.8f, (-8.4f, -9.9f), (13, -9.4f), (-8.6f, 7.6f), (9.4f, 6), (-12.6f, 17), (8.8f, 18.4f),
            (-9, 24), (5, 24.4f), (-6.8f, -8.4f));
        level.Scatter([bush], 1, Surfaces.Leafy, (-5, -8.6f), (11.4f, -11.4f), (10, -14), (-8, 10.4f), (5.4f, 10));
        level.Scatter([Whale.LooseVertebra], 1, (9.4f, -9.8f), (-6, 8));
    }
}
