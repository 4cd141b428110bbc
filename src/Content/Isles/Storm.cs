/*
 * Lays out a gale-swept island with a gatehouse hill and a castle hill, and stages one of two
 * fights on it. Build is the way in: it wraps the scene in an Isle, calls Begin, makes the meshes,
 * sets out cliffs, forts, pines, surf and rain, then adds the fighters that atKeep asks for. Land
 * is made on first read and kept for later calls; the weather, hills and particle effects are
 * shared static values. Places are plain numbers repeated between the map, Land and Build, so
 * ground, steps, pier and figures have to move together.
 */
using System.Numerics;
using Content.Effects;
using Content.Levels;
using Content.Models;
using Content.Units;
using Engine.Drawing;
using Engine.Effects;
using Engine.Landscapes;
using Engine.Modelling;
using Engine.Scenes;
using static Content.Isles.Wild;
using static Engine.Modelling.Shapes;
using Parts = Content.Models.Parts;

namespace Content.Isles;

/// <summary>Bare cliffs in a gale: two towers watch every step from the cove to the castle.</summary>
public static class Storm
{
    /// <summary>
    /// The top rows are the castle end at high z, the bottom rows the cove at low z. The path sits
    /// one column further left in the south, which is why Build centres things on x = 0 by the
    /// castle and on x = -2 by the pier. Rows are 32 signs wide, and the indent of the closing
    /// quotes is stripped from them.
    /// </summary>
    private const string Map = """
        ~~~~~~~~~~~~,,,,,,,,~~~~~~~~~~~~
        ~~~~~~~~~~,,,,,,,,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,,,,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,,,,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~,,,,,,,==,,,,,,,~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,,==,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,===,,,,,~~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,,~~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~,,,,,,==,,,,,,,~~~~~~~~~
        ~~~~~~~~~,,,,,==,,,,,,~~~~~~~~~~
        ~~~~~~~~~~,,..==..,,,~~~~~~~~~~~
        ~~~~~~~~~~....==....~~~~~~~~~~~~
        ~~~~~~~~~~~...==...~~~~~~~~~~~~~
        ~~~~~~~~~~~~..==..~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        ~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~~
        """;

    private static readonly Color Low = Color.Hex("#5B6D8E");
    private static readonly Color High = Color.Hex("#A9BCD4");
    private static readonly Color Cap = Color.Hex("#A8C8B4");

    /// <summary>
    /// Build writes this centre, -1.4 and -3.6, out again for its ring of crags, so change both.
    /// The side climbs 2.3 between Top 7.9 and Foot 9, a steep 1.1 of ground, hence a ramp at
    /// either end of the way across.
    /// </summary>
    private static readonly Hill Head = new(-1.4f, -3.6f, Top: 7.9f, Foot: 9, Height: 2.3f) { Wobble = 0.7f, Ramps = [new(1.9f, 4.4f, 0, -0.6f), new(1.9f, 3, 180, -1.4f)] };
    private static readonly Hill Rise = new(0, 16.5f, Top: 8.8f, Foot: 9.9f, Height: 2.4f) { Wobble = 0.6f, Ramps = [new(1.9f, 4.8f)] };

    public static readonly Weather Weather = new()
    {
        ToSun = new Vector3(-0.9f, 1, -0.5f),
        Sun = "#E8F0FF",
        SkyLight = "#A8C4F0",
        GroundLight = "#93A6C4",
        Shade = "#2F55C8",
        Fog = "#A9C2DC",
        SkyTop = "#6B87B8",
        Shallow = "#62B6D4",
        Deep = "#1F5590",
        Foam = "#FFFFFF",
    };

    /// <summary>
    /// Built on the first read and then kept, so later scenes share one landscape. The deck numbers
    /// repeat those of the pier in Build. The second grass cover gets 0.6 where PathLine is above
    /// -0.6 or GrassLine is under 0.7, and 0.06 elsewhere, which keeps the tall grass mostly to the
    /// edges.
    /// </summary>
    public static Landscape Land => field ??= new Landscape(TextMap.Parse(Map, MapLegend.Signs), new LandscapeStyle
    {
        Grass = Color.Hex("#8DB79C"),
        DarkGrass = Color.Hex("#6C9C92"),
        Path = Color.Hex("#C4C6D2"),
        Sand = Color.Hex("#B4BECF"),
        Rock = Color.Hex("#71829F"),
        SeaBed = Color.Hex("#3E7EAC"),
        SandWidth = 0.9f,
        Seed = 21,
        Decks = [.. Isle.PierDecks(-2, -17.4f)],
        Covers =
        [
            new GroundCover(Grass(Color.Hex("#5C8A80"), Color.Hex("#C6E2BE"), 0.5f, 6, 62), Ground.Grass, 8) { Turn = 50 },
            new GroundCover(Grass(Color.Hex("#5C8A80"), Color.Hex("#DCECC4"), 0.7f, 8, 70), Ground.Grass, 5)
                { Turn = 50, Where = static (land, point) => land.PathLine(point) > -0.6f || land.GrassLine(point) < 0.7f ? 0.6f : 0.06f },
            new GroundCover(Bed(Color.Hex("#FFFFFF"), Color.Hex("#BFD8FF"), Color.Hex("#5C8A80"), 9, 1.1f), Ground.Grass, 0.45f),
            new GroundCover(Bed(Color.Hex("#7C9CF0"), Color.Hex("#E2ECFF"), Color.Hex("#5C8A80"), 9, 1.1f), Ground.Grass, 0.35f),
            new GroundCover(Pebbles(Low, High), Ground.Grass, 0.9f),
            new GroundCover(Pebbles(Low, High), Ground.Sand, 6),
            new GroundCover(Slab(Color.Hex("#A4AABC"), 0.44f, 3), Ground.Path, 3.4f),
            new GroundCover(Slab(Color.Hex("#B7BCCB"), 0.3f, 5), Ground.Path, 3.4f),
        ],
    }, Head, Rise);

    /// <summary>
    /// Speed times life sets how far a drop gets: 15 * 0.45 = 6.75 at the least and 19 * 0.55 =
    /// 10.45 at the most. Build hangs the emitter at height 10, so a longer life would send drops
    /// well below the ground.
    /// </summary>
    private static readonly ParticleEffect Rain = new()
    {
        Rate = 260,
        Area = new Vector3(17, 0.5f, 12),
        Angle = 3,
        Speed = (15, 19),
        Life = (0.45f, 0.55f),
        Size = (0.03f, 0.045f),
        Colors = [Color.Hex("#DDEBFF").WithAlpha(0.5f), Color.Hex("#FFFFFF").WithAlpha(0.4f)],
        FadeIn = 0.05f,
        FadeOut = 0.1f,
        Softness = 0.6f,
        Shine = 0.4f,
        Streak = 0.05f,
    };

    /// <summary>
    /// Burst 0 with a Rate turns the one-off splash into a steady spray. Before any drag taken over
    /// from Splash, the fastest drop rises 5.4 * 5.4 / (2 * 9) = 1.62.
    /// </summary>
    private static readonly ParticleEffect Surf = Particles.Splash with
    {
        Burst = 0,
        Rate = 70,
        Ring = 0.7f,
        Angle = 22,
        Speed = (2.6f, 5.4f),
        Size = (0.07f, 0.2f),
        Streak = 0.05f,
        Life = (0.5f, 0.95f),
        Gravity = 9,
    };

    /// <summary>A round tower of pale stone; an archer has room on it at 3.1.</summary>
    private static Mesh Tower => Once("Storm tower", () =>
    [
        Lathe(10, (1.75f, -0.6f), (1.4f, 0.5f), (1.25f, 2.5f), (1.6f, 2.95f), (1.6f, 3.15f)).Paint(Low.Shade(0.85f), High),
        Parts.Stones(1.2f, 1.6f, High, 5, 4).At(0, 0.7f, 1.26f).Turn(60).Around(4),
        Box(0.5f, 0.5f, 0.26f, 0).Open(0, -1, 0).At(0, 3.15f, 1.42f).Around(9).Paint(High.Shade(1.08f)),
        Lathe(10, (1.3f, 1.9f), (1.29f, 2.15f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 1, 1.5f).At(0, 2.85f, 1.42f),
        Parts.Door(0.7f, 1.1f).At(0, 0.2f, 1.4f),
    ]);

    /// <summary>Grown over centuries: a fat tower, a long hall, a curtain wall that begins to crumble.</summary>
    private static Shape Castle()
    {
        // Modelled with the gate towards +z; Build turns it by 180 so that the gate meets the
        // path. That swaps left and right too: the fat tower at x = -2.9 here ends up at positive
        // x in the scene.
        var (wall, roof, light) = (Color.Hex("#8FA1BE"), Palette.Crimson, Color.Hex("#FFE08A"));
        var (dark, pale) = (wall.Shade(0.72f), wall.Shade(1.18f));
        // Order matters in the chains. Stones and merlons are set out at a radius, copied with
        // Around about the origin, and then moved to the tower's centre. The broken corner is
        // warped before At, while X still counts from its own middle: above 1.5, a point at X =
        // 0.9 drops by 0.405 and one at X = -0.9 rises by as much, with a wave of up to 0.2 on
        // top. After At, the -4.3 would lift the whole rim.
        return
        [
            Loft(0.7f, (10.6f, 7.4f, -0.6f), (9.9f, 6.7f, 0.45f)).Jitter(0.05f, 4).Paint(dark, wall).Mottle(0.05f),
            Loft(0.2f, (8.6f, 1.3f, 0.3f), (8.3f, 1.1f, 2.1f), (8.5f, 1.3f, 2.25f), (8.5f, 1.3f, 2.45f)).At(0, 0, 2.1f).Paint(dark, pale),
            Parts.Battlements(8.5f, 1.3f, pale, 0.44f).At(0, 2.45f, 2.1f),
            Parts.Stones(7, 1.3f, pale.Shade(1.06f), 16, 3).At(0, 0.6f, 2.7f),
            Forts.KeepGate(wall, Color.Hex("#FFA24A")).At(0, 0, 2.6f),
            // The fat tower on the right, as one comes.
            Lathe(12, (2.5f, -0.3f), (2.1f, 0.7f), (1.95f, 3.1f), (2.35f, 3.5f), (2.35f, 3.85f)).At(-2.9f, 0, -0.7f).Paint(dark, pale),
            Parts.Slab(0.5f, 0.24f, 0.05f).At(0, 1.2f, 2.07f).Turn(20).Around(8).At(-2.9f, 0, -0.7f).Paint(pale.Shade(1.06f)),
            Parts.Slab(0.42f, 0.22f, 0.05f).At(0, 2.3f, 2).Turn(40).Around(7).At(-2.9f, 0, -0.7f).Paint(pale.Shade(1.06f)),
            Lathe(12, (2.02f, 2.65f), (2, 2.9f)).Open(0, 1, 0).Open(0, -1, 0).At(-2.9f, 0, -0.7f).Paint(Palette.Gold),
            Coverings.ConeRoof(2.1f, 1.7f, roof, 3).At(-2.9f, 3.7f, -0.7f),
            Box(0.5f, 0.5f, 0.28f, 0).Open(0, -1, 0).At(0, 3.85f, 2.18f).Around(11).At(-2.9f, 0, -0.7f).Paint(pale),
            // The hall, its ridge along the wall.
            Box(4.2f, 2.9f, 2.8f, 0.06f).At(1.75f, 0.4f, -1).Paint(dark, pale),
            Roofs.HipRoof(4.2f, 1.5f, 2.8f, 0.4f, 4).At(1.75f, 3.3f, -1).Shingled(roof),
            Parts.Window(0.5f, 0.6f).At(0.4f, 2.5f, 0.42f).Repeat(4, 0.9f, 0, 0),
            Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(1.1f, 4.7f, -1).Repeat(2, 1.3f, 0, 0).Paint(Palette.Gold),
            Forts.RoundTower(wall, roof, light, 0.95f, 2.9f, 1.5f).At(4.3f, 0, 2.3f),
            // The corner that has begun to fall.
            Lathe(9, (1.2f, -0.3f), (0.95f, 0.6f), (0.92f, 1.7f), (0.9f, 2.2f)).Warp(point => point with { Y = point.Y > 1.5f ? point.Y - 0.45f * point.X + 0.2f * MathF.Sin(point.Z * 5) : point.Y }).At(-4.3f, 0, 2.3f).Paint(dark, pale),
            Box(0.5f, 0.4f, 0.4f, 0.05f).Turn(20, 30, 12).At(-5.2f, 0, 3.5f).Paint(pale),
            Box(0.42f, 0.34f, 0.4f, 0.05f).Turn(0, 70, 24).At(-4.5f, 0, 3.9f).Paint(wall),
            Box(0.36f, 0.3f, 0.32f, 0.05f).Turn(30, 10, 0).At(-3.7f, 0, 3.6f).Paint(pale),
            Parts.Banner(Palette.Crimson, 0.85f, 1.5f).At(2.5f, 2.1f, 2.72f).BothSides(),
        ];
    }

    /// <summary>
    /// Null gives the bare island with its tower archers, true adds the fight before the castle,
    /// and false adds the landing under fire. Whatever stands above the null check near the end is
    /// placed in all three cases.
    /// </summary>
    public static void Build(Scene scene, bool? atKeep)
    {
        var isle = new Isle(scene, Land, Weather, atKeep is not null);
        isle.Begin();
        // The index goes into both the key and the seed, so that each crag gets its own key and
        // shape. Picks further down use % 4, which has to match this count.
        Mesh[] crags = [.. Enumerable.Range(0, 4).Select(i => Once($"Storm crag {i}", () => Crag(3, Low, High, Cap, i + 43, 6)))];
        Mesh[] stones = [.. Enumerable.Range(0, 3).Select(i => Once($"Storm boulders {i}", () => Boulders(1, Low, High, Cap, i + 42)))];
        // The bend stands for the wind. The pines are later set out with one and the same turn,
        // -90, because mixed turns would have them lean in different directions.
        Mesh[] pines = [.. Enumerable.Range(0, 2).Select(i => Once($"Storm pine {i}", () =>
            Conifer(Color.Hex("#27606E"), Color.Hex("#7DB8A6"), Color.Hex("#6A5A66"), 0, 4 + i, 0).Turn(0, 90, 0).Bend(38).Turn(0, 0, 0)))];
        var bush = Once("Storm bush", () => Bush(Color.Hex("#4F8278"), Color.Hex("#A8CDB0"), 2));

        // Rings both hills with crags. The second value repeats the centre given to the hill; if
        // the two differ, the search for the edge starts from the wrong place.
        foreach (var (hill, middle) in (ReadOnlySpan<(Hill, Vector2)>)[(Head, new(-1.4f, -3.6f)), (Rise, new(0, 16.5f))])
        {
            for (var i = 0; i < 54; i++)
            {
                var angle = i * MathF.Tau / 54;
                // Sine goes to x and cosine to z, so angle 0 points to +z. In these vectors Y
                // holds the scene's z.
                var way = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
                // Walks outwards in steps of 0.1 until the point lies a little beyond the hill's
                // edge, which follows the wobble where a fixed radius would not. The cap of 12
                // ends the walk if the limit is not met.
                var rim = 6.5f;
                while (hill.Inside(middle + way * rim) > -0.55f && rim < 12)
                    rim += 0.1f;
                var place = middle + way * rim;
                // Leaves the ways open. On the low-z side the gap is 2.9 to either side of x = -2
                // for Head and of x = 0 for Rise; Head also stays clear within 3 of x = 0 on both
                // sides, for the way out at its back. On Rise, i = 27 points to -z with x near 0
                // and is skipped, while i = 0 at the back is kept.
                if (MathF.Abs(place.X - (hill == Head ? -2 : 0)) < 2.9f && place.Y < middle.Y || MathF.Abs(place.X) < 3 && hill == Head)
                    continue;
                // Four shapes against three sizes (0.7, 0.94, 1.18) repeat after 12 crags. On dry
                // ground a crag is sunk by 0.35 to hide its foot.
                isle.Put(crags[i % 4], place.X, place.Y, i * 71, 0.7f + 0.24f * (i % 3), isle.IsWet(place) ? 0 : -0.35f, onSea: isle.IsWet(place));
            }
        }

        // These two rows of rocks flank the flights of steps laid further down, at the same middle
        // x of 0 and -2; shift them with the steps.
        isle.Hem(crags, 0, 2.85f, 3.4f, 8.4f, 0.46f);
        isle.Hem(crags, -2, 2.75f, -14.1f, -10.6f, 0.42f);

        // Two towers that cover each other, a gate between them.
        isle.Put(Tower, -7.4f, -7.4f, 165);
        isle.Put(Tower, 3.9f, -7.2f, 195);
        // The last number lifts the archer to 3.1, just under the tower's top at 3.15. Its x and z
        // are used again as the start of an arrow in the landing scene.
        isle.Person(Figures.Hunter, -7.3f, -7.7f, 130, 0, "attack", 0.35f, 3.1f);
        isle.Person(Figures.Hunter, 3.8f, -7.5f, 215, 0, "attack", 0.5f, 3.1f);
        isle.Put(Forts.Gatehouse, -1.9f, -3.6f, 180);
        // The two walls stop at x = -6 and x = 2.2, whose middle, -1.9, is where the gatehouse
        // stands.
        isle.Fence(Forts.Wall, 2.2f, new(-6, -3.6f), new(-9.4f, -3));
        isle.Fence(Forts.Wall, 2.2f, new(2.2f, -3.6f), new(6, -3));
        isle.Put(Forts.Spikes, -5, -8.2f, 12, 0.85f);
        isle.Put(Forts.Spikes, 1.2f, -8, -12, 0.85f);
        isle.Brazier(-4.4f, -6);
        isle.Brazier(0.6f, -6);
        for (var i = 0; i < 6; i++)
            isle.Put(Forts.Step(3.4f), -2, -15.6f + i * 0.75f);

        isle.Put(Strongholds.Infirmary, -6, 0.6f, 160, 1.1f);
        isle.Put(Forts.Tent(0), 4.4f, 1, 205);
        isle.Put(Once("Storm castle", Castle), 0, 19, 180, 0.95f);
        // The lift of 0.5 is the height of the plinth set on the same spot in the next call.
        isle.Put(Props.BallistaBow[1], -5.9f, 14.4f, 150, 1, 0.5f, tint: "#E8B0B0");
        isle.Put(Once("Plinth", () => Lathe(9, (1.3f, -0.2f), (1.1f, 0.4f), (1, 0.5f)).Paint(Low, High)), -5.9f, 14.4f);
        isle.Brazier(-3.2f, 12.4f);
        isle.Brazier(3.2f, 12.4f);
        isle.Put(Tower, -5.6f, 9.8f, 170);
        isle.Put(Tower, 5.6f, 9.8f, 190);
        isle.Person(Figures.Hunter, -5.5f, 9.6f, 80, 0, "attack", 0.35f, 3.1f);
        isle.Person(Figures.Hunter, 5.5f, 9.6f, 270, 0, "attack", 0.5f, 3.1f);
        for (var i = 0; i < 6; i++)
            isle.Put(Forts.Step(3.6f), 0, 3.2f + i * 0.8f);

        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-9.6f, -8.6f, 1.1f), (-10.4f, -5.4f, 1.2f), (7, -6, 1.15f), (6.6f, -9.6f, 0.9f), (-8.6f, -0.6f, 1.1f), (6.6f, -0.4f, 1.1f),
            (-8, 17, 1.2f), (7.8f, 16.4f, 1.1f), (-6.6f, 22.6f, 1.1f), (6.4f, 23, 1.1f), (-11.4f, 5, 1), (10.4f, 5.4f, 1)])
            isle.Put(pines[(int)MathF.Abs(x) % 2], x, z, -90, size, 0, Surfaces.Leafy);
        isle.Grow(stones, 0.9f, null, null, (-7.6f, 3.4f), (5.4f, 4.2f), (6.8f, 13.6f));
        isle.Grow([bush], 0.9f, null, null, (-8.8f, -6.6f), (5.8f, -4.8f), (4, -0.8f), (6.6f, 18.4f));

        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(-13, -12, 1.35f), (-11.2f, -15.4f, 0.9f), (9.8f, -13, 1.3f), (11.8f, -9.4f, 1), (7.6f, -17, 0.7f), (-14.6f, 6, 1.2f), (14, 9, 1.2f), (13.2f, 14.6f, 0.9f), (-13.6f, 13, 0.9f)])
        {
            // Choosing by whole |x| keeps the choice the same in each run: x = -11.2 gives 11 % 4
            // = 3.
            isle.Put(crags[(int)MathF.Abs(x) % 4], x, z, x * 40, size, -0.3f, onSea: true);
            scene.Add(new SceneObject("Foam")
            {
                Transform = { LocalPosition = new Vector3(x, 0.06f, z) },
                Components = { new Halo(2.5f * size, 2.2f * size, Color.White.WithAlpha(0.85f)) { LiesFlat = true, Shine = 0, Softness = 0.5f } },
            });
            scene.Add(new SceneObject("Surf") { Transform = { LocalPosition = new Vector3(x - 0.9f * size, 0.1f, z - 1 * size) }, Components = { new ParticleEmitter(Surf) } });
        }

        // More spray along the cliff foot. The with-expression makes a changed copy, so the Surf
        // used at the sea crags keeps its own rate and ring.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-10.8f, -9), (8.4f, -9.2f), (-11.6f, -4), (8.6f, -4.6f)])
            scene.Add(new SceneObject("Surf") { Transform = { LocalPosition = new Vector3(x, 0.1f, z) }, Components = { new ParticleEmitter(Surf with { Rate = 90, Ring = 1.1f }) } });
        // A roll of 166 turns the emitter over to pour downwards, 14 degrees off plumb. The cloud
        // follows the staged fight; null compares as not true and takes the cove's -13.
        scene.Add(new SceneObject("Rain")
        {
            Transform = { LocalPosition = new Vector3(2, 10, atKeep == true ? 12 : -13), LocalRotation = Rotations.Euler(0, 0, 166) },
            Components = { new ParticleEmitter(Rain) },
        });
        isle.Put(Gull(true), 6.4f, -12.4f, 300, 1.3f, 4, tilt: new(0, 0, -20));
        isle.Pier(-2, -17.4f);
        isle.Put(Fleet.Longship, 3, -19.8f, -10, 0.95f, onSea: true);
        // Ends here for null and otherwise unwraps the value into isKeep.
        if (atKeep is not { } isKeep)
            return;
        if (isKeep)
        {
            isle.Hero(0.2f, 12.3f, 6, 0.5f, "attackSword", 0.25f);
            isle.Person(Figures.Militia, -1.7f, 11.2f, 10, 0.5f, "attack", 0.1f);
            isle.Person(Figures.Militia, 2.2f, 11.2f, -8, 0.5f, "attack", 0.5f);
            isle.Person(Figures.Guard, -0.2f, 9.4f, 0, 0.5f);
            isle.Person(Figures.Archer, -2, 8.2f, 12, 0, "attack", 0.3f);
            isle.Person(Figures.Raider, 0.9f, 13.7f, 190, 0, "attack", 0.4f);
            isle.Person(Figures.Raider, -1.9f, 13.1f, 170, 0.5f, "attack", 0.15f);
            isle.Person(Figures.Brute, 3.1f, 14.2f, 215, 0.5f);
            // Set between the hero at (0.2, 12.3) and the raider at (0.9, 13.7), where their
            // blades would meet.
            isle.Clash(0.6f, 13.1f, 1);
            isle.Look(0, 13);
        }
        else
        {
            isle.Hero(-1.9f, -12, -2, 0.5f);
            isle.Person(Figures.Militia, -3.3f, -13.2f, -2, 0.5f);
            isle.Person(Figures.Militia, -0.5f, -13.2f, -2, 0.5f);
            isle.Person(Figures.Archer, -2.7f, -15, -2, 0.5f);
            isle.Person(Figures.Guard, -1, -15.3f, -2, 0.5f);
            isle.Person(Figures.Raider, -2.9f, -6.6f, 175);
            isle.Person(Figures.Raider, -1.1f, -6.4f, 185);
            // Both arrows start over the hunters on the front towers and end on either side of the
            // hero at x = -1.9; move a hunter or the hero and these need new ends.
            isle.Arrow(new(-7.3f, 4, -7.7f), new(-2.6f, 1, -12.6f), 0.5f, "#E7574C");
            isle.Arrow(new(3.8f, 4, -7.5f), new(-1, 1, -12.6f), 0.45f, "#E7574C");
            isle.Look(-1.9f, -12.4f);
        }
    }
}
