/*
 * Builds the last stretch of a raider island: a beach in the south, a bridge across open water and
 * two stacked terraces with the keep in the north. The static fields hold the layout, and most
 * positions on the bridge derive from its two ends. CreateLandscape turns them into ground, decks
 * and terraces, and Furnish then puts the visible models, raiders and decoration in the same
 * places through the IslandBuilder. The hero lands, crosses rafts to the winch, opens the
 * drawbridge with it, fights over the lower terrace and climbs the stairs to the king. Because
 * decks and models are added separately, a change to one needs the same change to the other.
 */
using Content.Buildings;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Models.Landmarks;
using Content.Models.Raiders;
using Content.Models.Ships;
using Content.Models.Wilds;
using static Content.Models.Baked;
using static Content.Models.Wilds.Herbage;
using static Content.Models.Wilds.Rocks;

namespace Content.Islands;

/// <summary>
/// A purple evening with many lamps. The drawbridge to the king's citadel is raised. Its winch is at the feet of a stone
/// king in the sea, and only the hero can get there, over rafts.
/// </summary>
internal sealed class KingsCauseway() : Island("island_20")
{
    /// <summary>
    /// The top row is the north. The large area of '=' carries both terraces, and the small patch
    /// further down is the beach. Four rows of nothing but sea lie between them, so the way across
    /// depends on the bridge deck in CreateLandscape and not on this map.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~~~====~~~~~~~~~~~~~~
        ~~~~~~~~~~~~========~~~~~~~~~~~~
        ~~~~~~~~~~~==========~~~~~~~~~~~
        ~~~~~~~~~~============~~~~~~~~~~
        ~~~~~~~~~==============~~~~~~~~~
        ~~~~~~~~~==============~~~~~~~~~
        ~~~~~~~~================~~~~~~~~
        ~~~~~~~~================~~~~~~~~
        ~~~~~~~~================~~~~~~~~
        ~~~~~~~~================~~~~~~~~
        ~~~~~~~~================~~~~~~~~
        ~~~~~~~~~==============~~~~~~~~~
        ~~~~~~~~~==============~~~~~~~~~
        ~~~~~~~~~~============~~~~~~~~~~
        ~~~~~~~~~~~==========~~~~~~~~~~~
        ~~~~~~~~~~~~~======~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~.........~~~~~~~~~~~
        ~~~~~~~~~~.,,,......,..~~~~~~~~~
        ~~~~~~~~~~.,,,.....,,,.~~~~~~~~~
        ~~~~~~~~~~.,,,.....,,,.~~~~~~~~~
        ~~~~~~~~~~~~.........~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    /// <summary>Number of arches of the bridge.</summary>
    private const int ArchCount = 4;

    /// <summary>Half the width of the bridge, in world units.</summary>
    private const float HalfBridgeWidth = 2.5f;

    /// <summary>Height of the centre of the bridge above its ends, in world units.</summary>
    private const float Rise = 0.9f;

    /// <summary>Position of the stairs on the upper terrace, in degrees from the south.</summary>
    private const float StairAngle = 25;

    /// <summary>Length of these stairs, in world units.</summary>
    private const float StairLength = 4.2f;

    /// <summary>
    /// Shared by the beds in the ground cover and by the trees, which Plant shades darker and
    /// lighter.
    /// </summary>
    private static readonly Color Cypress = Color.Hex("#3E6A78");

    /// <summary>
    /// It has no ramp. The bridge ends about 13.3 from the centre, which is within the top radius
    /// of 14.6, so its deck leads over the edge. The upper terrace fits inside: its centre is 3.2
    /// further north, and 3.2 + 10.5 is less than 14.6.
    /// </summary>
    private static readonly Hill LowerTerrace = new(0, 15.4f, Top: 14.6f, Foot: 15.3f, Height: 1);

    /// <summary>The terrace on which the king waits.</summary>
    private static readonly Hill UpperTerrace = new(0, 18.6f, Top: 10, Foot: 10.5f, Height: 1.5f)
    {
        Ramps = [new(HalfWidth: 2, StairLength, StairAngle)],
    };

    /// <summary>
    /// On the beach. The direction, the drawbridge, the deck and both paved paths follow when an
    /// end of the bridge moves, but the raiders on the bridge and the braziers beside it have fixed
    /// coordinates and have to be moved by hand.
    /// </summary>
    private static readonly Vector2 BridgeStart = new(5.4f, -9.2f);
    /// <summary>
    /// On the lower terrace. The deck and its paving continue one unit beyond this point.
    /// </summary>
    private static readonly Vector2 BridgeEnd = new(-6.8f, 4);

    /// <summary>
    /// About (-0.68, 0.73), for a bridge that is 18 units long. Static fields are initialised in
    /// the order of the text, so this must stay below both ends and above everything that uses it.
    /// Further up, it would normalise a zero vector and spoil all positions derived from it.
    /// </summary>
    private static readonly Vector2 BridgeDirection = Vector2.Normalize(BridgeEnd - BridgeStart);

    /// <summary>Position of the drawbridge.</summary>
    private static readonly Vector2 Drawbridge = BridgeEnd - 2.4f * BridgeDirection;

    /// <summary>
    /// In degrees. The drawbridge and its pylons add 180 to face back along the bridge, towards the
    /// beach.
    /// </summary>
    private static readonly float BridgeRotation = Rotations.YawOf(BridgeDirection);

    /// <summary>Statue in the sea to the left of the bridge. It faces the beach.</summary>
    private static readonly Vector2 LeftKing = new(-10.6f, -4.6f);

    /// <summary>Statue in the sea to the right of the bridge. It faces the beach.</summary>
    private static readonly Vector2 RightKing = new(11.2f, 0.4f);

    /// <summary>Platform with the winch, at the feet of the right statue.</summary>
    private static readonly Deck WinchStep = Deck.Floor(RightKing + new Vector2(-3.2f, -7),
        RightKing + new Vector2(3.2f, -2), 0.5f);

    /// <summary>Platform with a treasure, at the feet of the left statue.</summary>
    private static readonly Deck TreasureStep = Deck.Floor(LeftKing + new Vector2(-3, -5), LeftKing + new Vector2(3, -2), 0.5f);

    /// <summary>
    /// Ends inside WinchStep, which covers z from -6.6 to -1.6, so that the rafts connect to the
    /// platform. A blockade at z = -8.6 stands across the rafts.
    /// </summary>
    private static readonly Vector2[] PathToWinch = [new(11.4f, -11.6f), new(12, -6)];
    /// <summary>
    /// Ends inside TreasureStep, which covers z from -9.6 to -6.6. The second blockade, at z =
    /// -10.3, stands on the way there.
    /// </summary>
    private static readonly Vector2[] PathToTreasure = [new(-9.6f, -12), new(-10.4f, -9)];

    /// <summary>Path from the pier to the bridge.</summary>
    private static readonly CurvedPath Avenue = new(1.9f, new(1, -17.4f), new(1, -14.4f), new(4, -11),
        BridgeStart - 0.5f * BridgeDirection);

    /// <summary>Path from the bridge to the citadel.</summary>
    private static readonly CurvedPath Court = new(1.9f, BridgeEnd + 0.8f * BridgeDirection, new(-3.4f, 6.2f), new(1.4f, 5.4f),
        new(5.4f, 5.2f), new(4.8f, 8.4f), new(2.6f, 13), new(0, 16.4f));

    /// <summary>
    /// Read twice: CreateLandscape lights the ground at these points, and Decorate puts the lamps
    /// there, so a lamp and its pool of light move together.
    /// </summary>
    private static readonly Vector2[] Lamps = [new(-3, -15.6f), new(4.6f, -15.6f), new(-2, -9.2f), new(8.8f, -11.4f)];

    /// <summary>
    /// The sun is in the west and low, about 30 degrees above the horizon. The foam colour is also
    /// used for the surf around arches and statues, which AddBridge takes from the level.
    /// </summary>
    public override Weather Weather { get; } = new()
    {
        ToSun = new Vector3(-1, 0.66f, -0.5f),
        Sun = Color.Hex("#FFCCAC"),
        SkyLight = Color.Hex("#A8A0FC"),
        GroundLight = Color.Hex("#CC90CC"),
        Shade = Color.Hex("#4C3CCC"),
        Fog = Color.Hex("#D88CC8"),
        Lamps = Color.Hex("#B07C58"),
        SkyTop = Color.Hex("#4C3CA0"),
        FogStart = 16,
        FogEnd = 140,
        Shallow = Color.Hex("#8C7CDC"),
        Deep = Color.Hex("#3C3494"),
        Foam = Color.Hex("#FFDCEC"),
    };

    public override (Color Grass, Color Sand)? MapGround => (Color.Hex("#8E80B8"), Color.Hex("#C8B0D4"));

    public override Vector2 Landing => new(1, -21);

    public override Vector2 Ballista => new(-6, -10.6f);

    /// <summary>
    /// AddKeep passes this on together with the position of the keep. It is 7 units south of the
    /// keep at (0, 21.4), on the upper terrace, so move both together.
    /// </summary>
    public override Vector2 Gate => new(0, 14.4f);

    public override Mesh KeepModel => Once("King's citadel", static () => KingKeeps.Citadel());

    /// <summary>
    /// Has its own name, because the citadel is built with a different argument here than for
    /// KeepModel.
    /// </summary>
    public override IReadOnlyList<Mesh> DistantModels =>
        [Once("King's citadel from afar", static () => KingKeeps.Citadel(0.66f))];

    /// <summary>
    /// The decks come from the same fields that AddBridge uses for rafts and paving, which keeps
    /// the ground under the models. Of the two paths, just the avenue is part of the landscape; the
    /// court consists of the stones that Pave lays.
    /// </summary>
    protected override Landscape CreateLandscape() => CreateGround(Map, new LandscapeStyle
    {
        Grass = Color.Hex("#6C9088"),
        DarkGrass = Color.Hex("#547A80"),
        Path = Color.Hex("#A898C8"),
        Sand = Color.Hex("#B8A6D6"),
        Rock = Color.Hex("#7C6CA4"),
        SeaBed = Color.Hex("#4A3C90"),
        Seed = 91,
        Decks =
        [
            .. Piers.Decks(1, -17.4f),
            new(BridgeStart, BridgeEnd + BridgeDirection, HalfBridgeWidth) { Rise = Rise },
            WinchStep, TreasureStep,
            .. SeaWays.Decks(PathToWinch), .. SeaWays.Decks(PathToTreasure),
        ],
        CurvedPaths = [Avenue],
        FreeAreas = [.. SignAreas, new Vector3(BridgeStart, 2.6f)],
        Lights = [.. Lamps.Select(static lamp => new GroundLight(lamp, 3.4f, new Color(1.35f, 1.1f, 0.8f), 0.6f))],
        Covers =
        [
            new(Grass(Color.Hex("#4E7A7C"), Color.Hex("#A8CCB0"), 0.42f, 6, 36), Ground.Grass, 6),
            GroundCovers.AtEdges(Grass(Color.Hex("#4E7A7C"), Color.Hex("#B8D8B8"), 0.58f, 8, 44), 8),
            new(Bed(Color.Hex("#FF8AB0"), Palette.Gold, Cypress, 9, 1.25f, 0.34f), Ground.Grass, 1.2f),
            new(Pebbles(Causeway.Low, Causeway.High), Ground.Sand, 1),
            new(Beasts.Shells(), Ground.Sand, 0.6f),
            GroundCovers.SandRipples(Color.Hex("#A08EC4")),
        ],
    }, LowerTerrace, UpperTerrace);

    /// <summary>Returns the height of the bridge above the sea.</summary>
    /// <param name="along">Distance from the centre of the bridge, in world units.</param>
    private float GetBridgeHeight(float along)
    {
        // Starts from the same midpoint at which AddBridge places the arches, so that both measure
        // from one origin. For 0, this is (-0.7, -2.6), where the deck has its full rise; the ends
        // are at about -9 and 9.
        var position = (BridgeStart + BridgeEnd) / 2 + BridgeDirection * along;
        return Land.HeightAt(position.X, position.Y);
    }

    /// <summary>
    /// The steps share nothing but the level and the static layout. AddBridge is the one that needs
    /// the instance, since the shape of the arches is read from the finished land.
    /// </summary>
    protected override void Furnish(IslandBuilder level)
    {
        AddBridge(level);
        Pave(level);
        Defend(level);
        Decorate(level);
        Plant(level);
        // The arguments must match those of Piers.Decks in CreateLandscape, or the pier and its
        // deck come apart.
        level.AddPier(1, -17.4f);
        level.MoorShip(Fleet.Longship, -5.4f, -21, 10);
        level.MoorShip(Fleet.Raidship, 13, -19, -34);
    }

    private void AddBridge(IslandBuilder level)
    {
        AddArches("Causeway", ArchCount, HalfBridgeWidth, GetBridgeHeight, (BridgeStart + BridgeEnd) / 2, BridgeRotation);

        // Two more bridges lead from the citadel out to the sea.
        foreach (var side in (int[])[-1, 1])
        {
            // These are flat, with a constant height of 2.2, whereas the arches of the causeway
            // follow the curve of the deck.
            AddArches("Mole", 3, 1.2f, static _ => 2.2f, new(side * 22, 13), 90);
            PutInSea(KingKeeps.Spire, new(side * 30, 13), 180);
            level.Put(KingKeeps.Spire, side * 12.7f, 23, 180, 0.8f);
        }

        level.AddRaftWay(PathToWinch);
        level.AddRaftWay(PathToTreasure);
        level.PaveDeck(Causeway.High, WinchStep);
        level.PaveDeck(Causeway.High, TreasureStep);
        foreach (var king in (ReadOnlySpan<Vector2>)[LeftKing, RightKing])
        {
            // Turns the statues by about 15 degrees from 180 in opposite directions: 194.8 for the
            // left one and 164.3 for the right one.
            var statue = PutInSea(Causeway.KingStatue, king, 180 - 1.4f * king.X);
            LevelBuilder.AddLights(statue, Causeway.KingStatueEyes);
        }

        void AddArches(string name, int archCount, float halfWidth, Func<float, float> heightAt, Vector2 middle, float turn)
        {
            // The lights get the same count, width and heights as the arches, so that they fit the
            // stonework. Shapes that differ need different names; both moles share one, as they
            // are identical.
            var arches = PutInSea(Once(name, () => Causeway.Arches(archCount, halfWidth, heightAt)), middle, turn);
            var lights = Once($"{name} lights", () => Causeway.FeastLights(archCount, halfWidth, heightAt), Finish.Bright);
            LevelBuilder.AddLights(arches, lights);
        }

        SceneObject PutInSea(Mesh mesh, Vector2 position, float turn) =>
            level.Put(mesh, position.X, position.Y, turn, onSea: true).WithSurf(mesh, level.Foam);
    }

    private static void Pave(IslandBuilder level)
    {
        var stone = new Course(Causeway.High.Shade(1.04f)) { HalfWidth = 1.6f, MissingFraction = 0.02f, StoneLength = 0.9f };
        var edge = new Course(CrownKeeps.Gold.Shade(0.9f))
        {
            HalfWidth = 0.14f,
            MissingFraction = 0,
            StoneLength = 0.62f,
            Lift = 0.08f,
        };
        // Covers the same stretch as the deck, but leaves 0.3 free on each side.
        level.Pave(stone with { HalfWidth = HalfBridgeWidth - 0.3f, MissingFraction = 0, Lift = 0 },
            [BridgeStart, BridgeEnd + BridgeDirection]);
        foreach (var path in (CurvedPath[])[Avenue, Court])
        {
            // The stones reach 1.6 from the middle of the path. The gold edge is centred at 1.8
            // and begins at 1.66, so the two don't overlap.
            level.Pave(stone, [.. path.Line.Where(IsPaved)]);
            foreach (var side in (int[])[-1, 1])
                level.Pave(edge, path.GetParallelLine(side * 1.8f, IsPaved));
        }

        // Stairs to the upper terrace.
        var (sin, cos) = MathF.SinCos(StairAngle * MathF.PI / 180);
        // Goes outwards from the rim of the terrace, in the direction of the ramp: nine steps,
        // from about (4.2, 9.5) down to (5.8, 6.1). They use the constants of the ramp, so stairs
        // and slope stay aligned.
        for (var distance = UpperTerrace.Top; distance < UpperTerrace.Top + StairLength; distance += 0.47f)
        {
            var step = Stonework.Step(Causeway.High, 3.7f);
            level.Put(step, UpperTerrace.X + sin * distance, UpperTerrace.Z - cos * distance, 180 - StairAngle, 1, -0.1f);
        }

        level.Put(Regalia.Carpet, 0, 17, 0, 0.8f, 0.06f);

        // The pier and the stairs aren't paved.
        bool IsPaved(Vector2 position)
        {
            // The start of the court lies on the end of the bridge deck, which has its own paving.
            // Without the check for decks, stones would be laid there twice.
            if (position.Y <= -15.6f || level.Land.IsOnDeck(position))
                return false;

            // Paving resumes on the stairs' line once it is at least 0.2 inside the upper terrace.
            return !UpperTerrace.IsOnRamp(position, 0) || UpperTerrace.DistanceInside(position) >= 0.2f;
        }
    }

    private static void Defend(IslandBuilder level)
    {
        // Alternates between two variants of the rampart. The gap is 3.4 to each side of the
        // middle of the bridge, since a closed wall would stand across its end.
        level.AddWallAroundHill(LowerTerrace, static number => KingKeeps.Rampart(number % 2, 1.65f), 2.2f, 0.5f,
            staysFree: IsAtBridge);
        level.AddWallAroundHill(UpperTerrace, static number => KingKeeps.Rampart(number % 2, 3.1f), 2.2f, 0.2f);

        // Both pylons of the drawbridge.
        foreach (var side in (int[])[-1, 1])
        {
            // The vector (Y, -X) is perpendicular to the bridge. At 3.2 from the middle, the
            // pylons stand 0.7 outside the deck, at about (-3, 4.6) and (-7.7, 0.3).
            var pylon = Drawbridge + BridgeDirection * 0.3f + side * 3.2f * new Vector2(BridgeDirection.Y, -BridgeDirection.X);
            level.Put(KingKeeps.Pylon, pylon.X, pylon.Y, BridgeRotation + 180, onSea: true);
        }

        // When the gate opens, its ruin takes its place, so the lowered drawbridge is given as the
        // ruin. As that isn't Remains.Stones, the gate drops wood.
        var drawbridge = new BuildingAppearance(KingKeeps.Drawbridge, BridgeRotation + 180, 1)
        {
            Ruin = KingKeeps.LoweredDrawbridge,
        };
        // These have to exist before the gate, which guards them with archers and takes them down
        // when it falls. The hero must break the first one to reach the winch.
        BarrierTarget[] blockades = [level.AddBlockade(12, -8.6f, 180, 0.7f), level.AddBlockade(-10.1f, -10.3f, 195, 0.7f)];
        // This also sets the first aim of the ballista, to a point 4.6 north of the drawbridge. It
        // has to come before AddKeep, which reads that aim and would otherwise fix it at the
        // default in front of the muster.
        level.AddIndestructibleGate(drawbridge, Drawbridge, winch: RightKing - new Vector2(0, 3), blockades);
        level.AddCamp(0.6f, -4, "BRRR");
        // A single duellist on the winch platform, beside the winch at (11.2, -2.6).
        level.AddCamp(9.6f, -4.4f, "D");

        level.AddStoneTower(KingKeeps.Tower, -10.6f, 7.6f, 200, 3.2f);
        level.AddStoneTower(KingKeeps.Tower, 9.8f, 6.2f, 180, 3.2f);
        level.AddCamp(4.8f, 5.8f, "BRRHH");
        // Kept in a variable because the infirmary revives the raiders of exactly this squad.
        var lowerCamp = level.AddCamp(-4, 7.4f, "RRHH");
        level.AddInfirmary(CampGear.Infirmary, -11.2f, 12, 160, lowerCamp, 1.1f, exit: new(3.4f, -3));

        // The king is protected on his terrace, so the raiders from the infirmary below are fought first.
        var barricade = level.AddLastBarricade(4, 10.1f, 180 - StairAngle, 1.2f);
        // Needs the barricade, since the parts of the parapet at the stairs are attached to it and
        // vanish with it. The barricade stands just inside the rim, at the top of the stairs.
        level.AddParapet(UpperTerrace, barricade);
        // The king comes first and so stands in the centre. The seventh unit is 1.45 * √6, or
        // about 3.6, away from him, which keeps the whole group on the terrace.
        level.AddCamp(0, 13.4f, "KBBRHHH");
        level.AddKeep(0, 21.4f);

        static bool IsAtBridge(Vector2 position) =>
            Polyline.Distance([BridgeStart, BridgeEnd + BridgeDirection], position) < HalfBridgeWidth + 0.9f;
    }

    private static void Decorate(IslandBuilder level)
    {
        // Both positions are on TreasureStep. As that is a deck, AddGold treats the heap as lying
        // on the ground and not as afloat.
        level.AddTreasure(LeftKing + new Vector2(1.6f, -3.4f), LeftKing + new Vector2(-1.5f, -3.5f));
        foreach (var lamp in Lamps)
            level.AddNightLamp(lamp.X, lamp.Y);

        ReadOnlySpan<(float X, float Z, float Turn)> tables =
        [
            (11.2f, 11, 115), (-5.8f, 15.4f, 70), (6.2f, 15.2f, 110), (10.4f, -13.6f, 160),
        ];
        foreach (var (x, z, turn) in tables)
            level.Put(Causeway.Table, x, z, turn);

        // The first pair flanks the carpet on the upper terrace, the second the beach end of the
        // bridge.
        ReadOnlySpan<(float X, float Z)> braziers = [(-3, 17), (3, 17), (1.8f, -10.2f), (9, -9.2f)];
        foreach (var (x, z) in braziers)
            level.AddBrazier(x, z, 1.1f);

        level.AddStandards((-8, 13), (8, 13.4f), (-8.4f, 6.2f));
        level.AddCampfire(2.6f, 2.7f);
        // Far behind the citadel: the lower terrace ends at z = 30.7. The camera faces north, so
        // the fireworks are in the background of the battle.
        level.Scene.Add(new SceneObject("Fireworks")
        {
            Transform = { LocalPosition = new Vector3(0, 10, 44) },
            Components = { new Fireworks(new Vector3(32, 2, 5)) },
        });
        level.AddPaperLamps(BridgeStart, BridgeEnd, (BridgeStart + BridgeEnd) / 2, LeftKing, RightKing, new(-6, -8), new(8, -6));
    }

    private static void Plant(IslandBuilder level)
    {
        var cypresses = Several(2, "Cypress", static i => WildTrees.Cypress(Cypress.Shade(0.6f), Cypress.Shade(1.3f), i));
        level.Scatter(cypresses, 1, Surfaces.Leafy, (-8.9f, -14.4f), (-4.2f, -17), (-3.6f, -8.8f), (12.9f, -12.6f));
        // On the beach near the pier, so the hero can take the sword before the first fight on the
        // bridge.
        level.AddWeaponStand(6, -16.6f);
    }
}
