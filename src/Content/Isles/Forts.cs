/*
 * Builds the raiders' scenery from solids that are painted, moved into place and gathered in a
 * Shape. Members that give a Mesh pass a builder to Wild.Once under a name, which also carries the
 * seed, kind, width or island where there is one. Those that give a Shape build it anew on each
 * call, for use inside larger pieces or as ground cover. Private helpers work round an origin of
 * their own, for the caller to move. Order counts in a chain: Repeat, Around and BothSides copy
 * what stands before them, so a later At moves the group.
 */
using System.Numerics;
using Content.Models;
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Isles;

/// <summary>What raiders fence, guard and light their islands with. All of it looks along Z.</summary>
public static class Forts
{
    private static readonly Color Timber = Color.Hex("#7A4B3F");
    private static readonly Color DarkTimber = Color.Hex("#4A2F3B");
    /// <summary>
    /// Raw wood where a stake has been sharpened. It also lightens planks and decks, so a change
    /// here shows well beyond the tips.
    /// </summary>
    private static readonly Color Cut = Color.Hex("#F0C58A");
    private static readonly Color Bone = Color.Hex("#F0E3CC");
    private static readonly Color Rope = Color.Hex("#E3C48D");
    /// <summary>
    /// Base tone for the footings of the gatehouse and the forge, which shade it again to get a
    /// dark foot and a light top from one colour.
    /// </summary>
    private static readonly Color Stone = Palette.Violet.Shade(1.3f);

    /// <summary>Stakes of uneven height, freshly cut at their tips, on a low bank. Closes 2.2 units.</summary>
    public static Mesh Wall(int seed) => Wild.Once($"Stake wall {seed}", () =>
    {
        // The piece is centred on x 0. Its outer stakes stand at -0.88 and 0.88 with a radius of
        // 0.24, so it reaches about 1.12 each way, 2.24 in all. That is a little more than 2.2, so
        // pieces set 2.2 apart leave no gap.
        var wall = new Shape();
        for (var i = 0; i < 5; i++)
        {
            // One number, drawn for this stake and seed, drives height, lean, turn and tint
            // together. At 0.5 the stake is 2 high, stands upright and is turned by 30 degrees;
            // the further from 0.5, the more it leans.
            var chance = Chance.At(i, 0, 0, seed);
            var (height, radius) = (1.75f + 0.5f * chance, 0.24f + 0.03f * (i % 2));
            // The tip begins at the very radius and height where the shaft ends, so change both
            // together or a gap opens. The shaft starts 0.4 below ground, which keeps its foot
            // hidden when the stake leans.
            wall.Add(new Shape
            {
                Lathe(6, (radius, -0.4f), (radius * 0.94f, height - 0.45f)).Open(0, -1, 0).Paint(DarkTimber, Timber.Shade(0.92f + 0.2f * chance)),
                Lathe(6, (radius * 0.94f, height - 0.45f), (0, height)).Open(0, -1, 0).Flat().Paint(Cut.Shade(0.86f), Cut),
            }.Turn(4 * (chance - 0.5f), chance * 60, 5 * (0.5f - chance)).At(-0.88f + i * 0.44f, 0, 0.04f * (i % 2)));
        }

        // The 1 in the second place gives the rail a draw apart from those of the stakes, which
        // have 0 there. A draw of 0.5 lays it level, since 2 - 4 * 0.5 is 0.
        wall.Add(Box(2.3f, 0.17f, 0.12f, 0).Turn(0, 0, 2 - 4 * Chance.At(0, 1, 0, seed)).At(0, 0.95f, 0.27f).Paint(Palette.Crimson.Shade(0.85f), Palette.Crimson));
        // Two lashings, at x -0.62 and 0.62, set a little further forward than the rail so that
        // they show in front of it.
        wall.Add(Box(0.09f, 0.3f, 0.1f, 0).At(-0.62f, 0.88f, 0.31f).Repeat(2, 1.24f, 0, 0).Paint(Rope));
        // The bank is 2.5 wide at its buried foot and 2.2 at the top, so the banks of neighbouring
        // pieces run into each other.
        wall.Add(Loft(0.3f, (2.5f, 1.3f, -0.3f), (2.2f, 0.8f, 0.22f)).Jitter(0.06f, seed).Paint(Color.Hex("#6E5A50"), Color.Hex("#97806A")));
        // Only seeds that divide by three hang a shield: 0, 3 and 6 do, 1 and 2 do not.
        if (seed % 3 == 0)
            wall.Add(Parts.Shield(Palette.Crimson, 0.75f).At(0.1f, 1.05f, 0.38f));
        return wall;
    });

    /// <summary>Two stout towers of logs with a bridge between them; the way through is 3.2 wide.</summary>
    public static Mesh Gatehouse => Wild.Once("Raider gatehouse", () =>
    [
        new Shape
        {
            // The tower is built round its own origin, then moved to x 2.85 and mirrored, so a
            // change here alters both. Its widest part above ground is about the 2.5 deck, whose
            // inner edge comes to 2.85 - 1.25 = 1.6; twice that is the 3.2 of the passage. The
            // outer edge, at 4.1, is where a fence can join.
            Loft(0.3f, (2.7f, 2.5f, -0.4f), (2.3f, 2.1f, 0.55f)).Jitter(0.05f, 3).Paint(Stone.Shade(0.72f), Stone.Shade(1.15f)).Mottle(0.06f),
            Logs(1.85f, 2).Up(0.4f),
            Box(2.5f, 0.2f, 2.3f, 0.04f).Up(2.35f).Paint(Timber, Cut.Shade(0.85f)),
            Stakes(2.35f, 0.6f).Up(2.5f),
            Box(0.17f, 1.1f, 0.17f, 0).At(0.85f, 2.5f, 0.8f).Around(4).Paint(DarkTimber),
            HipRoof(1.95f, 1.15f, 1.85f, 0.42f, 2).Up(3.5f).Shingled(Palette.Crimson),
            Lathe(4, (0.05f, 0), (0.15f, 0.16f), (0, 0.6f)).Up(4.55f).Paint(Palette.Gold),
            Parts.Banner(Palette.Crimson, 0.95f, 1.45f).At(0, 2.2f, 1.08f),
        }.At(2.85f, 0, 0).BothSides(),
        Box(4, 0.24f, 0.9f, 0.04f).Up(2.75f).Paint(DarkTimber, Timber),
        Box(3.8f, 0.44f, 0.16f, 0.03f).At(0, 2.92f, 0.45f).Paint(Palette.Crimson.Shade(0.8f), Palette.Crimson),
        Lathe(5, (0.13f, 0), (0, 0.5f)).Open(0, -1, 0).At(-1.2f, 3.33f, 0.45f).Repeat(5, 0.6f, 0, 0).Paint(Cut),
        Skull(1).At(0, 2.6f, 0.62f),
        Door().Turn(-68).At(1.8f, 0, 0.5f).BothSides(),
    ]);

    /// <summary>On four legs; an archer has room at 2.5.</summary>
    public static Mesh Watchtower => Wild.Once("Raider watchtower", () =>
    [
        Tube(6, (new(1.25f, -0.3f, 1.25f), 0.19f), (new(0.8f, 2.5f, 0.8f), 0.15f)).Around(4).Paint(DarkTimber, Timber),
        Tube(4, (new(1.12f, 0.35f, 1.15f), 0.075f), (new(-0.9f, 1.9f, 0.95f), 0.075f)).Around(4).Paint(Timber),
        Box(2.3f, 0.2f, 2.3f, 0.04f).Up(2.3f).Paint(Timber, Cut.Shade(0.85f)),
        Stakes(2.2f, 0.6f).Up(2.42f),
        Box(0.15f, 1.25f, 0.15f, 0).At(0.9f, 2.45f, 0.9f).Around(4).Paint(DarkTimber),
        HipRoof(2, 1.15f, 2, 0.42f, 2).Up(3.65f).Shingled(Palette.Crimson),
        Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.6f)).Up(4.7f).Paint(Palette.Gold),
        Parts.Banner(Palette.Crimson, 1, 1.35f).At(0, 2.35f, 1.15f),
        Box(0.08f, 2.5f, 0.08f, 0).Turn(-16, 0, 0).At(-0.25f, 0, -1.95f).Repeat(2, 0.5f, 0, 0).Paint(Cut.Shade(0.8f)),
        Box(0.5f, 0.07f, 0.07f, 0).At(0, 0.4f, -1.85f).Repeat(5, 0, 0.42f, 0.12f).Paint(Cut),
    ]);

    /// <summary>A round tower under a cone roof, with single stones standing out of its wall.</summary>
    public static Shape RoundTower(Color wall, Color roof, Color light, float radius, float height, float cone) =>
    [
        Lathe(9, (radius * 1.25f, -0.5f), (radius, 0.6f), (radius * 0.94f, height - 0.5f), (radius * 1.2f, height - 0.1f), (radius * 1.2f, height + 0.25f))
            .Paint(wall.Shade(0.72f), wall),
        // Stones that stand out of the wall, in two rows.
        Parts.Slab(0.42f, 0.2f, 0.05f).At(0, height * 0.3f, radius * 1.02f).Turn(25).Around(6).Paint(wall.Shade(1.18f)),
        Parts.Slab(0.34f, 0.18f, 0.05f).At(0, height * 0.76f, radius * 0.94f).Turn(50).Around(5).Paint(wall.Shade(1.18f)),
        Lathe(9, (radius * 1.02f, height * 0.52f), (radius * 1.01f, height * 0.52f + 0.2f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Gold),
        Coverings.ConeRoof(radius * 1.36f, cone, roof, 3).Up(height + 0.24f),
        Parts.Slit(0.7f).At(0, height * 0.62f, radius * 0.98f).Paint(light),
        Spike(0.5f).At(0, height - 0.15f, radius * 1.15f).Around(5),
    ];

    /// <summary>The way into a keep: an arch with a portcullis under a horned skull. Its front is 1 before the origin.</summary>
    public static Shape KeepGate(Color wall, Color light) =>
    [
        Loft(0.2f, (3.5f, 1.5f, -0.2f), (3.1f, 1.3f, 2.75f), (3.4f, 1.5f, 2.9f), (3.4f, 1.5f, 3.1f)).Paint(wall.Shade(0.72f), wall.Shade(1.18f)),
        Parts.Battlements(3.4f, 1.5f, wall.Shade(1.18f), 0.42f).Up(3.1f),
        Parts.Stones(0.5f, 2, wall.Shade(1.3f), 5, 6).At(1.42f, 0.4f, 0.66f).BothSides(),
        Extrude(Parts.Arch(1.15f, 2.2f), 0.3f).At(0, 0, 0.65f).Paint(wall.Shade(1.28f)),
        Card(Parts.Arch(0.92f, 1.95f)).At(0, 0, 0.82f).Paint(light, Palette.DarkCrimson),
        Box(0.1f, 1.75f, 0.07f, 0).At(-0.6f, 0, 0.86f).Repeat(4, 0.4f, 0, 0).Paint(Palette.Ink),
        Box(1.7f, 0.09f, 0.07f, 0).At(0, 0.5f, 0.88f).Repeat(2, 0, 0.6f, 0).Paint(Palette.Ink),
        Skull(1.2f).At(0, 2.15f, 0.9f),
        Loft(0.2f, (3.2f, 1, -0.2f), (3, 0.9f, 0.24f)).At(0, 0, 1.3f).Paint(wall, wall.Shade(1.18f)),
    ];

    /// <summary>
    /// The place that must fall: low and wide, so that the play camera sees all of it. Each island gives it walls, a
    /// roof and a finish of its own.
    /// </summary>
    public static Mesh Keep(string name, Color wall, Color roof, Color light, Func<Shape>? more = null, Func<Shape>? hall = null) => Wild.Once($"Keep of {name}", () =>
    {
        // The name passed to Once holds the island alone, none of the colours or callbacks, so
        // give each different keep a name of its own. The callbacks are called in here, while the
        // mesh is being built: hall replaces the standard roof and also drops the two gold finials
        // that sit on it, and more adds pieces at the end.
        var (dark, pale) = (wall.Shade(0.72f), wall.Shade(1.18f));
        // Binds the island's colours, so the four corner towers below differ only in size. The
        // gate further down follows KeepGate moved 2.6 along Z, with its arch at 3.25 instead of
        // 0.65, but it is written out separately: a change to one does not reach the other.
        Shape Tower(float radius, float height, float cone) => RoundTower(wall, roof, light, radius, height, cone);
        return
        [
            Loft(0.7f, (9.6f, 7, -0.6f), (8.9f, 6.3f, 0.45f)).Jitter(0.05f, 4).Paint(dark, wall).Mottle(0.05f),
            Loft(0.3f, (7.7f, 5, 0.4f), (7.2f, 4.6f, 2.3f), (7.6f, 5, 2.5f), (7.6f, 5, 2.8f)).Paint(dark, pale),
            Parts.Battlements(7.6f, 5, pale, 0.46f).Up(2.8f),
            Parts.Stones(6.2f, 1.5f, pale.Shade(1.06f), 16, 3).At(0, 0.6f, 2.42f),
            Parts.Stones(0.5f, 2, pale.Shade(1.1f), 5, 6).At(1.42f, 0.4f, 3.26f).BothSides(),
            // The hall.
            Loft(0.15f, (4.2f, 3, 2.6f), (4, 2.8f, 3.7f)).At(0, 0, -0.5f).Paint(wall, pale),
            hall?.Invoke() ?? HipRoof(4, 1.5f, 2.8f, 0.45f, 4).At(0, 3.7f, -0.5f).Shingled(roof),
            Parts.Window(0.5f, 0.55f).At(-1, 2.95f, 0.93f).Repeat(3, 1, 0, 0),
            hall is null ? Lathe(4, (0.05f, 0), (0.16f, 0.18f), (0, 0.7f)).At(-0.55f, 5.05f, -0.5f).Repeat(2, 1.1f, 0, 0).Paint(Palette.Gold) : [],
            // The gate.
            Loft(0.2f, (3.4f, 1.4f, 0), (3.1f, 1.3f, 2.75f), (3.4f, 1.5f, 2.9f), (3.4f, 1.5f, 3.1f)).At(0, 0, 2.6f).Paint(dark, pale),
            Parts.Battlements(3.4f, 1.5f, pale, 0.42f).At(0, 3.1f, 2.6f),
            Extrude(Parts.Arch(1.15f, 2.2f), 0.3f).At(0, 0, 3.25f).Paint(pale.Shade(1.08f)),
            Card(Parts.Arch(0.92f, 1.95f)).At(0, 0, 3.42f).Paint(Color.Hex("#FF8A3C"), Palette.DarkCrimson),
            Box(0.1f, 1.75f, 0.07f, 0).At(-0.6f, 0, 3.46f).Repeat(4, 0.4f, 0, 0).Paint(Palette.Ink),
            Box(1.7f, 0.09f, 0.07f, 0).At(0, 0.5f, 3.48f).Repeat(2, 0, 0.6f, 0).Paint(Palette.Ink),
            Skull(1.15f).At(0, 2.15f, 3.5f),
            Parts.Banner(Palette.Crimson, 0.8f, 1.5f).At(2.35f, 2.35f, 2.38f).BothSides(),
            Tower(1.05f, 3.2f, 1.75f).At(3.75f, 0, 2.1f).BothSides(),
            Tower(0.9f, 3.3f, 1.6f).At(3.6f, 0, -2.1f).BothSides(),
            Loft(0.2f, (3.2f, 1, -0.2f), (3, 0.9f, 0.24f)).At(0, 0, 3.9f).Paint(wall, pale),
            more?.Invoke() ?? [],
        ];
    });

    /// <summary>Crossed stakes that keep a way shut.</summary>
    public static Mesh Spikes => Wild.Once("Spikes", () =>
    {
        // A cylinder grows upwards from its base, and the quarter turn about Z lays it towards
        // negative X. Moving it by half its length, 1.35, brings the beam back to the middle; the
        // rope rings and the logs of Step rely on the same turn.
        var spikes = new Shape { Cylinder(0.15f, 2.7f, 7, 0).Turn(0, 0, 90).At(1.35f, 0.62f, 0).Paint(DarkTimber, Timber) };
        for (var i = 0; i < 6; i++)
        {
            // Lowering the stake by 0.85 before the turn makes it swing about a point 0.85 up its
            // length, not about its foot. Lifted to 0.66, that point lies at the beam, and the
            // lower end stays just clear of the ground: 0.66 - 0.85 * cos 46 is about 0.07. Even
            // and odd stakes lean opposite ways and so form the crosses.
            spikes.Add(new Shape
            {
                Lathe(6, (0.14f, 0), (0.13f, 1.65f)).Paint(DarkTimber, Timber.Shade(1.1f)),
                Lathe(6, (0.13f, 1.65f), (0, 2.1f)).Open(0, -1, 0).Flat().Paint(Cut.Shade(0.9f), Cut),
            }.Up(-0.85f).Turn(i % 2 == 0 ? 46 : -46, 0, 0).At(-1.05f + i * 0.42f, 0.66f, 0));
        }

        // The rings are 0.16 long and extend towards negative X from where they are put, so -0.76,
        // 0.08 and 0.92 centre them on -0.84, 0 and 0.84.
        spikes.Add(Cylinder(0.2f, 0.16f, 7, 0).Turn(0, 0, 90).At(-0.76f, 0.62f, 0).Repeat(3, 0.84f, 0, 0).Paint(Rope));
        return spikes;
    });

    /// <summary>A long cloth on a pole, to be seen from the sea.</summary>
    public static Mesh Standard => Wild.Once("Raider standard", () =>
    [
        Lathe(6, (0.28f, 0), (0.2f, 0.25f), (0.07f, 0.3f), (0.06f, 4)).Paint(DarkTimber, Timber),
        Cylinder(0.05f, 1.3f, 5, 0).Turn(0, 0, 90).At(0.65f, 3.75f, 0.08f).Paint(Timber),
        Cloth(1.05f, 2.5f).At(0, 3.75f, 0.12f),
        Lathe(4, (0.05f, 0), (0.15f, 0.16f), (0, 0.5f)).Up(3.95f).Paint(Palette.Gold),
        Lump(0.09f).At(0.66f, 3.75f, 0.08f).BothSides().Paint(Palette.Gold),
    ], Finish.Standing with { Darkening = 0.35f });

    /// <summary>
    /// Kind 1 is pale hide with a crimson stripe; any other number gives crimson hide with a pale
    /// stripe. The entrance looks along Z.
    /// </summary>
    public static Mesh Tent(int kind) => Wild.Once($"Hide tent {kind}", () =>
    {
        // These are the two ends of a blend by height in the hide below: a quarter of the way to
        // light at the ground, and fully light at a height of 1.65, because 0.25 + 1.65 / 2.2 is
        // 1.
        var (dark, light) = kind == 1 ? (Color.Hex("#B7A07F"), Color.Hex("#F2DFBB")) : (Palette.DarkCrimson, Palette.Crimson.Shade(1.06f));
        var stripe = kind == 1 ? Palette.Crimson : Color.Hex("#F2DFBB");
        // The entrance and its flaps lean back by 27.6 degrees to lie along the hide. Between
        // heights 0.35 and 1.5 the radius shrinks by 0.65, which is 0.6 at the middle of one of
        // eight flat sides, and 0.6 over 1.15 gives that angle. A new profile or number of sides
        // needs a new angle.
        return
        [
            Lathe(8, (1.75f, -0.1f), (1.5f, 0.35f), (0.85f, 1.5f), (0.14f, 2.6f)).Flat().Paint((point, normal) => Color.Lerp(dark, light, 0.25f + point.Y / 2.2f)).Mottle(0.08f),
            Lathe(8, (1.64f, 0.2f), (1.54f, 0.42f)).Open(0, 1, 0).Open(0, -1, 0).Flat().Paint(stripe),
            Extrude([new(-0.52f, 0), new(0.52f, 0), new(0.12f, 1.6f), new(-0.12f, 1.6f)], 0.12f).Turn(-27.6f, 0, 0).At(0, 0, 1.57f).Paint(Palette.DarkViolet, Palette.Ink),
            Extrude([new(0, 0), new(0.42f, 0.05f), new(0.06f, 1.5f), new(0, 1.5f)], 0.07f).Turn(-27.6f, 0, 0).At(0.44f, 0, 1.68f).BothSides().Paint(stripe.Shade(0.9f), stripe),
            Tube(4, (new(0, 2.3f, 0), 0.06f), (new(0.28f, 3.05f, 0), 0.04f)).Around(3).Paint(DarkTimber),
            Cylinder(0.2f, 0.14f, 6, 0).Up(2.4f).Paint(Rope),
        ];
    });

    /// <summary>
    /// The bowl's outline climbs the outside to 1.42, crosses a rim 0.1 wide and drops inside to
    /// 1.25, which leaves a hollow for the fire. The six spikes stand at 0.52, on that rim.
    /// </summary>
    public static Mesh BrazierBowl => Wild.Once("Brazier", () =>
    [
        Tube(5, (new(0.5f, -0.1f, 0), 0.06f), (new(0.22f, 1, 0), 0.06f)).Around(3).Paint(Palette.Ink, Palette.DarkIron),
        Lathe(8, (0.2f, 0.95f), (0.5f, 1.15f), (0.56f, 1.42f), (0.46f, 1.42f), (0.4f, 1.25f)).Paint(Palette.Ink, Palette.DarkIron),
        Lathe(4, (0.06f, 0), (0, 0.26f)).Open(0, -1, 0).At(0, 1.4f, 0.52f).Around(6).Paint(Palette.Crimson),
    ]);

    /// <summary>To be drawn with light of its own.</summary>
    public static Mesh Flame => Wild.Once("Flame", () =>
    [
        Lump(0.34f).Scale(1, 0.45f, 1).Paint(Color.Hex("#FF4A1C"), Color.Hex("#FF8A2A")),
        Lathe(6, (0.3f, 0), (0.24f, 0.3f), (0.1f, 0.66f), (0, 1)).Twist(40).Bend(12).Paint(Color.Hex("#FF6A1F"), Color.Hex("#FFC02E")),
        Lathe(5, (0.17f, 0.05f), (0.14f, 0.3f), (0, 0.66f)).At(0.18f, 0, 0.12f).Paint(Color.Hex("#FFB428"), Color.Hex("#FFF3B0")),
        Lathe(5, (0.15f, 0.05f), (0.1f, 0.26f), (0, 0.52f)).At(-0.2f, 0, 0.08f).Paint(Color.Hex("#FF8A24"), Color.Hex("#FFE27A")),
    ], Finish.Loose with { Darkening = 0 });

    /// <summary>
    /// Nine stones form a ring of radius 0.66, and three poles start outside it at 0.8 and lean in
    /// to meet 1.7 above the fire. One pole and one log are described; Around makes the other two
    /// of each.
    /// </summary>
    public static Mesh Hearth => Wild.Once("Hearth", () =>
    [
        Lump(0.2f).Jitter(0.03f).At(0, 0.08f, 0.66f).Around(9).Paint(Palette.Rock.Shade(0.7f), Palette.Rock),
        Parts.Log(0.1f, 1).Turn(20).Around(3),
        Tube(4, (new(0.8f, 0, 0), 0.045f), (new(0.05f, 1.7f, 0), 0.035f)).Around(3).Paint(DarkTimber, Timber),
    ]);

    /// <summary>Where raiders harden their steel: a furnace, its chimney, an anvil under a roof.</summary>
    public static Mesh Forge => Wild.Once("Raider forge", () =>
    [
        Loft(0.4f, (5, 4, -0.4f), (4.7f, 3.7f, 0.22f)).Jitter(0.04f, 2).Paint(Stone.Shade(0.6f), Stone.Shade(0.95f)).Mottle(0.06f),
        Lathe(9, (1.5f, 0.1f), (1.42f, 0.9f), (1.05f, 1.7f), (0.62f, 2.15f), (0.5f, 3.7f), (0.68f, 3.8f), (0.68f, 4.1f), (0.46f, 4.1f)).At(-1.1f, 0, -0.6f)
            .Paint((point, _) => point.Y > 3.75f ? Stone.Shade(1.25f) : Color.Lerp(Stone.Shade(0.62f), Stone.Shade(1.05f), point.Y / 3)),
        Cylinder(0.45f, 0.06f, 9, 0).At(-1.1f, 4.02f, -0.6f).Paint(Color.Hex("#FF8A2A")),
        Extrude(Parts.Arch(0.78f, 1.25f), 0.4f).At(-1.1f, 0.2f, 0.72f).Paint(Stone.Shade(1.3f)),
        Card(Parts.Arch(0.6f, 1.08f)).At(-1.1f, 0.2f, 0.94f).Paint(Color.Hex("#FFF0A0"), Color.Hex("#FF6A1F")),
        Box(0.17f, 1.95f, 0.17f, 0).At(2.15f, 0.2f, 1.25f).Paint(DarkTimber, Timber),
        Box(0.17f, 1.95f, 0.17f, 0).At(2.15f, 0.2f, -1.4f).Paint(DarkTimber, Timber),
        Box(0.17f, 1.95f, 0.17f, 0).At(0.3f, 0.2f, 1.25f).Paint(DarkTimber, Timber),
        HipRoof(2.1f, 1.15f, 2.5f, 0.35f, 3).At(1.2f, 2.1f, -0.35f).Shingled(Palette.Crimson),
        Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.55f)).At(1.2f, 3.15f, -0.35f).Paint(Palette.Gold),
        new Shape
        {
            Lathe(6, (0.34f, 0), (0.26f, 0.5f)).Paint(DarkTimber, Timber),
            Loft(0.05f, (0.4f, 0.3f, 0.5f), (0.34f, 0.26f, 0.64f), (0.85f, 0.36f, 0.72f), (0.9f, 0.38f, 0.92f)).Paint(Palette.DarkIron, Palette.Iron),
            Box(0.5f, 0.07f, 0.1f, 0).At(0.05f, 0.92f, 0).Paint(Color.Hex("#FFB03A")),
        }.At(0.9f, 0.2f, 1.75f),
        Parts.Barrel(0.8f).At(-2.3f, 0.2f, 1.1f),
        Parts.Shield(Palette.Crimson, 0.9f).Turn(-14, 0, 0).At(1.9f, 0.75f, 1.75f),
    ]);

    /// <summary>A bridge of black beams and chains, along Z.</summary>
    public static Mesh Span => Wild.Once("Span", () =>
    {
        // Lifts a point by its place along the span: 0.5 in the middle and about 0.07 at the end
        // posts, where Z is 2.3 and 2.3 squared over 6.2 is 0.85. Past 2.49 the lift would turn
        // negative, so a longer bridge needs a larger divisor.
        static Vector3 Arc(Vector3 point) => point with { Y = point.Y + 0.5f * (1 - point.Z * point.Z / 6.2f) };
        // Warp comes after Repeat, so planks, beams and posts are lifted according to where they
        // finally lie; the other way round, the copies would share one lift and the deck would be
        // flat. The rope is not warped. Its heights are written to fit the posts, 0.95 at the ends
        // and 1.4 in the middle, with a sag between.
        return
        [
            Box(3.6f, 0.2f, 0.5f, 0.04f).At(0, 0, -2.3f).Repeat(9, 0, 0, 0.575f).Warp(Arc).Paint(Timber.Shade(0.85f), Cut.Shade(0.78f)).Mottle(0.1f),
            Box(0.3f, 0.3f, 0.9f, 0).At(1.75f, 0.08f, -2.2f).Repeat(6, 0, 0, 0.88f).Warp(Arc).BothSides().Paint(DarkTimber),
            new Shape
            {
                Lathe(6, (0.24f, -0.5f), (0.2f, 1.05f)).Paint(DarkTimber, Timber),
                Lathe(6, (0.26f, 1), (0.2f, 1.2f), (0, 1.5f)).Paint(Palette.Crimson),
            }.At(1.78f, 0.05f, -2.3f).Repeat(3, 0, 0, 2.3f).Warp(point => Arc(point)).BothSides(),
            Tube(5, (new(1.78f, 0.95f, -2.3f), 0.06f), (new(1.78f, 0.95f, -1.15f), 0.06f), (new(1.78f, 1.4f, 0), 0.06f), (new(1.78f, 0.95f, 1.15f), 0.06f), (new(1.78f, 0.95f, 2.3f), 0.06f)).BothSides().Paint(Rope),
        ];
    });

    /// <summary>
    /// The small crate is put at 0.8, the size given to the large one below it, so resize the two
    /// together or the upper one floats or sinks.
    /// </summary>
    public static Mesh Stores => Wild.Once("Raider stores", () =>
    [
        Parts.Crate(0.8f).Turn(12),
        Parts.Crate(0.62f).Turn(-20).At(0.05f, 0.8f, -0.05f),
        Parts.Barrel(0.9f).At(0.95f, 0, 0.1f),
        Parts.Barrel(0.8f).At(0.62f, 0, 0.85f),
        Parts.Sack(0.8f, Palette.Linen).At(-0.75f, 0, 0.3f),
        Parts.Sack(0.62f, Palette.Linen).At(-0.3f, 0, 0.85f),
    ]);

    /// <summary>
    /// The spears start 0.28 in front and lean back 12 degrees. At the height of the top rail they
    /// have come back by about 0.18, which brings them to rest against it; the shield shares their
    /// lean.
    /// </summary>
    public static Mesh Rack => Wild.Once("Weapon rack", () =>
    [
        Box(0.14f, 1.2f, 0.14f, 0).At(0.95f, 0, 0).BothSides().Paint(DarkTimber, Timber),
        Box(2.1f, 0.12f, 0.12f, 0).Up(0.95f).Paint(Timber),
        Box(2.1f, 0.12f, 0.4f, 0).Up(0.12f).Paint(Timber),
        new Shape
        {
            Cylinder(0.05f, 1.9f, 5, 0).Paint(Palette.PaleWood),
            Lathe(4, (0.13f, 0), (0, 0.45f)).Up(1.85f).Paint(Palette.Iron, Color.White),
        }.Turn(-12, 0, 0).At(-0.65f, 0.1f, 0.28f).Repeat(4, 0.42f, 0, 0),
        Parts.Shield(Palette.Crimson, 0.8f).Turn(-12, 0, 0).At(0, 0.55f, 0.4f),
    ]);

    /// <summary>
    /// The pole runs on to 2.3 while the skull sits at 2.1, so the top of the pole is hidden inside
    /// it. The cloth strips start at 1.65, within the lower of the two crimson rings.
    /// </summary>
    public static Mesh Totem => Wild.Once("Skull pole", () =>
    [
        Lathe(7, (0.3f, -0.2f), (0.2f, 0.4f), (0.17f, 2.3f)).Paint(DarkTimber, Timber),
        Skull(0.85f).At(0, 2.1f, 0.05f),
        Cylinder(0.24f, 0.14f, 7, 0).Up(1.6f).Repeat(2, 0, 0.24f, 0).Paint(Palette.Crimson),
        Extrude([new(0, 0), new(0.18f, -0.65f), new(0.05f, -0.5f), new(-0.1f, -0.75f)], 0.04f).At(0.12f, 1.65f, 0.2f).BothSides().Paint(Palette.Crimson),
    ]);

    /// <summary>Logs laid across a rising way.</summary>
    public static Mesh Step(float width) => Wild.Once($"Step {width}", () =>
    [
        Cylinder(0.15f, width, 7, 0).Turn(0, 0, 90).At(width / 2, 0.06f, 0).Paint(Timber.Shade(0.8f), Cut.Shade(0.85f)),
        Lathe(5, (0.1f, -0.2f), (0.09f, 0.34f), (0, 0.42f)).At(width / 2 - 0.12f, 0, -0.16f).BothSides().Paint(Timber, Cut),
    ]);

    /// <summary>
    /// A cone that first points up and is then tipped 72 degrees towards Z, so it sticks out and
    /// rises slightly: one of length 0.5 reaches about 0.48 outwards and 0.15 up. Its base is left
    /// open, so set it where a wall covers that end.
    /// </summary>
    private static Shape Spike(float length) =>
        Lathe(4, (0.1f, 0), (0, length)).Open(0, -1, 0).Turn(72, 0, 0).Paint(Palette.Straw, Bone);

    /// <summary>
    /// The leaf reaches from x -1.4 to 0, which puts its hinge edge on the origin. A caller's Turn
    /// therefore swings it like a door, and At then places the hinge.
    /// </summary>
    private static Shape Door() =>
    [
        Box(1.4f, 2.3f, 0.18f, 0.03f).At(-0.7f, 0.1f, 0).Paint(DarkTimber, Timber),
        Box(1.4f, 0.18f, 0.26f, 0).At(-0.7f, 0.5f, 0).Repeat(2, 0, 1.2f, 0).Paint(Palette.DarkIron),
    ];

    /// <summary>A square room of upright logs.</summary>
    private static Shape Logs(float size, float height)
    {
        var logs = new Shape();
        for (var i = 0; i < 5; i++)
        {
            // The row starts on one corner but stops short of the other: with size 1.85 the logs
            // run from -0.925 to about 0.76. When the row is turned four times, the first log of
            // the next side fills that corner, so no two logs stand in the same place.
            logs.Add(Lathe(5, (size * 0.115f, 0), (size * 0.108f, height)).At(-size / 2 + i * size / 4.4f, 0, size / 2)
                .Paint(DarkTimber, Timber.Shade(0.88f + 0.2f * Chance.At(i, 5, 5, 2))));
        }

        // The crimson band is added after Around, so there is one and not four. It reaches 0.58 of
        // the size from the middle, just less than the 0.61 of the logs, and so shows in the
        // hollows between them.
        return [logs.Around(4), Box(size * 1.16f, 0.16f, size * 1.16f, 0).Up(height * 0.5f).Paint(Palette.Crimson)];
    }

    /// <summary>A breastwork of short stakes round a platform.</summary>
    private static Shape Stakes(float size, float height)
    {
        var row = new Shape();
        for (var i = 0; i < 5; i++)
        {
            // As in Logs, the row leaves its far corner to the next side. Odd stakes are 0.12
            // taller, for a ragged top. The colour changes slightly below the shoulder: with a
            // height of 0.6 the shoulder is at 0.4 and the limit at 0.35, so the whole tip counts
            // as freshly cut.
            row.Add(Lathe(4, (0.19f, 0), (0.18f, height - 0.2f), (0, height + 0.12f * (i % 2))).At(-size / 2 + (i + 0.1f) * size / 5, 0, size / 2)
                .Paint((point, _) => point.Y > height - 0.25f ? Cut : Timber));
        }

        return row.Around(4);
    }

    /// <summary>Hangs in three folds; the emblem lies flat on the middle one.</summary>
    private static Shape Cloth(float width, float height)
    {
        var half = width / 2;
        var cloth = new Shape();
        // Both lists go by row from top to bottom: rows holds the share of the height, folds the
        // distance forward. They must stay equally long, and the slope and emblem below are worked
        // out from their middle two entries.
        float[] rows = [0, 0.3f, 0.72f, 1], folds = [0, 0.1f, -0.04f, 0.2f];
        for (var row = 0; row < 4; row++)
        {
            // Three points to a row, left to right, so a point's index is row * 3 plus its column.
            // In the last row the middle point hangs only to 0.84 of the height, which cuts a
            // notch into the lower edge.
            foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
                cloth.Point(new(x, -height * (row == 3 && x == 0 ? 0.84f : rows[row]), folds[row]));
        }

        for (var row = 0; row < 3; row++)
        {
            for (var side = 0; side < 2; side++)
            {
                var at = row * 3 + side;
                // The same four corners are used twice in opposite order, so the cloth has a face
                // on both sides. For at = 0 they are 0 and 1 from the upper row, 3 and 4 from the
                // lower.
                cloth.Quad(at + 3, at + 4, at + 1, at, 80);
                cloth.Quad(at, at + 1, at + 4, at + 3, 80);
            }
        }

        // The direction down the middle fold; 0.42 is 0.72 - 0.3 from rows. With a height of 2.5
        // this is Atan2(-0.14, -1.05), about -172 degrees, and what it lacks of a half turn, 7.6
        // degrees, is the lean given to the emblem.
        var slope = MathF.Atan2(folds[2] - folds[1], -height * 0.42f);
        // The panel is lowered by half its height so that the turn to a diamond goes round its
        // centre. It then hangs at 0.51, halfway between 0.3 and 0.72, and at 0.07 forward, which
        // is 0.04 in front of the cloth there.
        return
        [
            cloth.Paint(Palette.Crimson.Shade(0.84f), Palette.Crimson.Shade(1.12f)),
            Panel(width * 0.48f, width * 0.48f).Up(-width * 0.24f).Turn(0, 0, 45).Turn((MathF.PI - MathF.Abs(slope)) * 180 / MathF.PI * (slope < 0 ? 1 : -1), 0, 0).At(0, -height * 0.51f, 0.07f).Paint(Palette.Gold),
            Box(width, 0.14f, 0.06f, 0).At(0, -0.22f, 0.03f).Paint(Palette.Gold),
        ];
    }

    /// <summary>Drawn up on a beach, half full of sand.</summary>
    public static Mesh Rowboat(int kind) => Wild.Once($"Rowboat {kind}", () =>
    {
        var boat = new Shape();
        (float Z, float Width, float Lift)[] ribs = [(-1.7f, 0.5f, 0.16f), (-0.9f, 0.8f, 0), (0.3f, 0.84f, 0), (1.2f, 0.6f, 0.1f), (1.95f, 0.06f, 0.36f)];
        foreach (var (z, width, lift) in ribs)
        {
            // Eight points go round the section of the hull: down the outside, across the bottom,
            // up to the other edge and back along the inside. This gives the planking its
            // thickness. Their order fixes the indices used below.
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(1, 0.62f), (0.62f, -0.1f), (-0.62f, -0.1f), (-1, 0.62f), (-0.84f, 0.62f), (-0.52f, 0.08f), (0.52f, 0.08f), (0.84f, 0.62f)])
                boat.Point(new(x * width, y + lift, z));
        }

        for (var rib = 0; rib + 1 < ribs.Length; rib++)
        {
            // Joins a rib to the next, eight points further on. The remainder closes the ring: for
            // rib 1 and i = 7 the corners are 23, 16, 8 and 15.
            for (var i = 0; i < 8; i++)
                boat.Quad(rib * 8 + i + 8, rib * 8 + (i + 1) % 8 + 8, rib * 8 + (i + 1) % 8, rib * 8 + i, 40);
        }

        // Closes the stern with the four outer points of the first rib, which must therefore stay
        // first in that rib's list.
        boat.Quad(0, 1, 2, 3, 20);
        // The rim takes the colour of the kind: crimson for 0, raw wood for any other. On a level
        // rib the points lie at 0.62, 0.08 and -0.1, so the middle tone appears towards the raised
        // ends, such as the bow's keel at -0.1 + 0.36.
        boat.Paint((point, _) => point.Y > 0.55f ? kind == 0 ? Palette.Crimson : Cut : point.Y > 0.2f ? Timber.Shade(1.15f) : Timber.Shade(0.8f));
        return
        [
            boat,
            Box(1.4f, 0.09f, 0.3f, 0.02f).At(0, 0.42f, -0.6f).Repeat(2, 0, 0, 1.1f).Paint(Cut.Shade(0.9f)),
            Tube(5, (new(0.95f, 0.62f, -0.9f), 0.045f), (new(0.3f, 0.7f, 1), 0.045f)).Paint(Cut),
            Box(0.2f, 0.05f, 0.6f, 0).Turn(0, 20, 0).At(1.02f, 0.6f, -1.1f).Paint(Cut),
        ];
    }, Finish.Loose);

    /// <summary>Arrows that missed.</summary>
    public static Shape Arrows()
    {
        // Returned as a Shape so that it can be strewn as ground cover.
        var arrows = new Shape();
        for (var i = 0; i < 3; i++)
        {
            // The feathers are two crossed plates near the upper end, since the lower end is 0.05
            // under ground and needs no head. Lean, turn and place change with i, so the three do
            // not look like copies: the leans are -28, -22 and -16 degrees.
            arrows.Add(new Shape
            {
                Cylinder(0.028f, 0.75f, 4, 0).Paint(Cut),
                Box(0.17f, 0.2f, 0.02f, 0).Up(0.58f).Paint(Palette.Crimson),
                Box(0.02f, 0.2f, 0.17f, 0).Up(0.58f).Paint(Bone),
            }.Turn(-28 + i * 6, i * 25, 0).At(i * 0.34f - 0.3f, -0.05f, i % 2 * 0.3f));
        }

        return arrows;
    }

    /// <summary>
    /// A skull that faces along Z and stands roughly on its origin. At size 1 the horns end 0.95 to
    /// either side and 1.3 up. Scaling comes last, so size governs the horns and sockets too.
    /// </summary>
    public static Shape Skull(float size) => new Shape
    {
        Lump(0.5f, fine: true).Smooth(180).Scale(1, 0.9f, 0.75f).Up(0.5f).Paint(Bone.Shade(0.9f), Bone),
        Box(0.5f, 0.3f, 0.4f, 0.05f).At(0, -0.02f, 0.08f).Paint(Bone.Shade(0.92f)),
        Lump(0.15f).Scale(1, 1.2f, 0.6f).At(0.2f, 0.47f, 0.35f).BothSides().Paint(Palette.Ink),
        Tube(6, (new(0.4f, 0.7f, 0), 0.13f), (new(0.8f, 0.85f, 0), 0.1f), (new(0.95f, 1.3f, 0.05f), 0)).BothSides().Paint(Palette.Straw, Bone),
    }.Scale(size);
}
