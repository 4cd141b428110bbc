/*
 * Builds the raiders' buildings and barriers by putting simple shapes together. The three staged
 * models each hold a function that turns a level into a shape, and parts for higher levels are
 * replaced by an empty list below level 2 or 3. The infirmary, palisade and gate have no levels:
 * each is made when first asked for and then kept as one shared mesh. The private methods return
 * parts around their own origin, which the caller moves, mirrors or repeats, so changing one
 * alters every building that uses it.
 */
using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>What the raiders have built: dark walls, crimson roofs, horns and spikes.</summary>
public static class Strongholds
{
    /// <summary>
    /// Static fields are set from top to bottom, so the two colours stand above the models whose
    /// functions read them. Below, they would still be unset if a model were built during its
    /// construction.
    /// </summary>
    private static readonly Color Wall = Palette.Violet.Shade(1.15f);
    /// <summary>
    /// Shared by spikes, skulls and horns, and also by the infirmary's covering, so a new tone
    /// recolours them together.
    /// </summary>
    private static readonly Color Bone = Color.Hex("#F0E3CC");

    /// <summary>Room for an archer on top. Each level stands higher and wears more spikes.</summary>
    public static readonly StagedModel Tower = new("Raider tower", 1, 3, level =>
    {
        // 2.9, 3.6 and 4.3 units at levels 1 to 3. Battlements, spikes, banner and roof follow
        // this height, while door and skull keep theirs near the ground. At level 3 the posts end
        // at height + 1.8, just above the roof's lower edge at height + 1.75, which leaves no gap.
        var height = 2.2f + 0.7f * level;
        return
        [
            Lathe(8, (1.35f, 0), (1.15f, 0.5f), (0.95f, height - 0.4f), (1.3f, height), (1.3f, height + 0.2f))
                .Paint(Wall.Shade(0.8f), Wall),
            Lathe(8, (1.08f, height * 0.45f), (1.06f, height * 0.45f + 0.2f)).Open(0, 1, 0).Open(0, -1, 0)
                .Paint(Palette.Crimson),
            Box(0.5f, 0.62f, 0.22f, 0).Open(0, -1, 0).At(0, height + 0.2f, 1.12f).Turn(22.5f).Around(8)
                .Paint(Wall.Shade(1.15f)),
            Spike(0.55f).At(0, height - 0.05f, 1.15f).Around(6),
            Parts.Banner(Palette.Crimson, 0.62f, 1.3f).At(0, height - 0.35f, 1.02f),
            Parts.Door(0.7f, 1.1f).At(0, 0, 1.13f),
            level < 2 ? [] : Skull(0.36f).At(0, 1.35f, 1.2f),
            level < 3 ? [] :
            [
                Box(0.14f, 1.7f, 0.14f, 0).At(0.85f, height + 0.1f, -0.85f).BothSides().Paint(Palette.DarkWood),
                Lathe(4, (1.5f, 0), (1.35f, 0.1f), (0, 1.15f)).Flat().At(0, height + 1.75f, 0)
                    .Paint(Palette.DarkCrimson, Palette.Crimson),
                Box(0.14f, 1.7f, 0.14f, 0).At(0.85f, height + 0.1f, 0.85f).BothSides().Paint(Palette.DarkWood),
            ],
        ];
    });

    /// <summary>The keep that must fall.</summary>
    public static readonly StagedModel Keep = new("Raider castle", 1, 3, level =>
    {
        // Height at which the main wall begins to widen: 3.1, 3.5 and 3.9 units at levels 1 to 3.
        // The side towers get it too, so they grow with the wall.
        var height = 2.7f + 0.4f * level;
        // The upper storey starts 0.1 below the top of the wall and ends at height + 1.6 + 0.4 *
        // level, exactly where its roof begins; change these together. At level 1 it reaches from
        // 3.6 to 5.1. In the gateway, the dark card at 2.47 lies behind the bars at 2.5, so that
        // the two don't coincide. The rear side towers of level 3 are 0.9 taller than the front
        // ones.
        return
        [
            Loft(0.5f, (6.4f, 5.4f, 0), (5.9f, 4.9f, 0.4f)).Paint(Palette.DarkViolet, Palette.Violet),
            Loft(0.3f, (5, 4, 0.3f), (4.5f, 3.6f, height), (4.9f, 4, height + 0.3f), (4.9f, 4, height + 0.6f))
                .Paint(Wall.Shade(0.8f), Wall),
            Parts.Battlements(4.9f, 4, Wall, 0.5f).Up(height + 0.6f),
            Extrude(Parts.Arch(0.95f, 2), 0.5f).At(0, 0, 2.2f).Paint(Wall.Shade(1.2f)),
            Card(Parts.Arch(0.75f, 1.75f)).At(0, 0, 2.47f).Paint(Palette.Ink, Palette.DarkCrimson),
            Box(0.08f, 1.3f, 0.06f, 0).At(-0.45f, 0, 2.5f).Repeat(4, 0.3f, 0, 0).Paint(Palette.DarkIron),
            Skull(0.62f).At(0, 2.4f, 2.35f),
            Loft(0.2f, (2.3f, 2.1f, 0), (2.1f, 1.9f, 1.1f + 0.4f * level)).Up(height + 0.5f)
                .Paint(Wall, Wall.Shade(1.15f)),
            HipRoof(2.1f, 2.1f, 1.9f, 0.35f, 2).Up(height + 1.6f + 0.4f * level).Shingled(Palette.Crimson),
            Parts.Window(0.5f, 0.6f).At(0, height + 0.9f, 1.04f),
            Parts.Flag(Palette.Crimson, 1.4f).Up(height + 3.4f + 0.4f * level),
            SideTower(height).At(2.6f, 0, 1.6f).BothSides(),
            level < 3 ? [] : SideTower(height + 0.9f).At(2.6f, 0, -1.6f).BothSides(),
            level < 2 ? [] : Parts.Banner(Palette.Crimson, 0.7f, 1.6f).At(1.35f, height - 0.1f, 1.95f).BothSides(),
        ];
    });

    /// <summary>Tents about a fire, from which raiders come.</summary>
    public static readonly StagedModel Camp = new("Raider camp", 1, 3, level =>
    [
        Tent(1.5f).At(0, 0, -0.5f),
        Tent(1.05f).Turn(-38).At(1.95f, 0, 0.2f),
        level < 2 ? [] : Tent(1.05f).Turn(38).At(-1.95f, 0, 0.2f),
        Fire().At(0, 0, 1.6f),
        Parts.Flag(Palette.Crimson, 2.2f).At(1.1f, 0, -1.3f),
        level < 3 ? [] : Totem().At(-1.2f, 0, -1.4f),
    ]);

    /// <summary>A tent in which the fallen recover.</summary>
    public static Mesh Infirmary => field ??= new Shape
    {
        Coverings.RoundRoof(2.4f, 1.7f, 2.8f, Bone, 0.1f),
        Card([new(-1.25f, 0), new(1.25f, 0), new(0.9f, 1.2f), new(0, 1.7f), new(-0.9f, 1.2f)]).At(0, 0, 1.4f)
            .Paint(Color.Hex("#CBBBA4"), Bone),
        Card(Parts.Arch(0.45f, 1.1f)).At(0, 0, 1.43f).Paint(Palette.DarkViolet),
        // Bands that tell it from a snowdrift.
        Coverings.RoundRoof(2.5f, 1.75f, 0.2f, Palette.Crimson, 0.1f).At(0, 0, 0.95f),
        Coverings.RoundRoof(2.5f, 1.75f, 0.2f, Palette.Crimson, 0.1f).At(0, 0, -0.95f),
        Parts.HealersSign().Scale(0.7f).At(0, 1.75f, 1.6f),
        Cauldron().At(1.7f, 0, 1.1f),
    }.ToMesh("Infirmary");

    /// <summary>
    /// Five stakes stand 0.42 apart, from -0.84 to 0.84. With a radius of 0.25 they run into each
    /// other at the foot. The jitter comes after the repetition, because jittering the first stake
    /// alone would give five identical copies.
    /// </summary>
    public static Mesh Palisade => field ??= new Shape
    {
        Lathe(5, (0.25f, 0), (0.23f, 1.7f), (0, 2.2f)).Open(0, -1, 0).At(-0.84f, 0, 0).Repeat(5, 0.42f, 0, 0)
            .Jitter(0.05f)
            .Paint(Palette.DarkViolet, Color.Hex("#8A6A72")),
        Box(2.1f, 0.16f, 0.12f, 0).At(0, 1.15f, 0.22f).Paint(Palette.Crimson),
    }.ToMesh("Raider palisade");

    /// <summary>A gate that bars the way; it closes four units.</summary>
    public static Mesh Gate => field ??= new Shape
    {
        Loft(0.2f, (0.9f, 0.9f, 0), (0.75f, 0.75f, 2.9f), (0.95f, 0.95f, 3.1f)).At(1.65f, 0, 0).BothSides()
            .Paint(Wall.Shade(0.8f), Wall),
        Lathe(6, (0.5f, 3.05f), (0, 3.85f)).At(1.65f, 0, 0).BothSides().Paint(Palette.Crimson),
        Box(2.7f, 2.1f, 0.24f, 0.03f).Paint(Palette.DarkWood.Shade(0.8f), Palette.DarkWood),
        Box(2.7f, 0.2f, 0.34f, 0.03f).Up(0.45f).Repeat(2, 0, 1.1f, 0).Paint(Palette.DarkIron),
        Spike(0.4f).At(-0.9f, 1.15f, 0.1f).Repeat(4, 0.6f, 0, 0),
        Skull(0.4f).At(0, 2.35f, 0.1f),
    }.ToMesh("Raider gate");

    /// <summary>
    /// The cone is made upright and then tilted by 72 degrees around its base, so it points towards
    /// Z and slightly up: a length of 0.55 reaches 0.52 out and 0.17 up. Callers move it
    /// afterwards, and Around then makes the copies point outwards.
    /// </summary>
    private static Shape Spike(float length) =>
        Lathe(5, (0.11f, 0), (0, length)).Open(0, -1, 0).Turn(72, 0, 0).Paint(Palette.Straw, Bone);

    /// <summary>
    /// Scaling comes last, so that it also applies to the distances between the parts. The horns
    /// end at 0.9 to each side and 1.25 up before scaling; a size of 0.62 brings the tips to about
    /// 0.56 and 0.78.
    /// </summary>
    private static Shape Skull(float size) => new Shape
    {
        Lump(0.5f).Smooth(40).Scale(1, 0.9f, 0.7f).Up(0.5f).Paint(Bone.Shade(0.9f), Bone),
        Box(0.5f, 0.3f, 0.4f, 0.05f).At(0, -0.02f, 0.08f).Paint(Bone.Shade(0.92f)),
        Lump(0.14f).Scale(1, 1.2f, 0.6f).At(0.2f, 0.47f, 0.33f).BothSides().Paint(Palette.Ink),
        Tube(5, (new(0.4f, 0.7f, 0), 0.12f), (new(0.8f, 0.85f, 0), 0.09f), (new(0.9f, 1.25f, 0.05f), 0)).BothSides()
            .Paint(Palette.Straw, Bone),
    }.Scale(size);

    /// <summary>
    /// Measured from the ground, with the tip of the roof at height + 2.1. The roof starts 0.05
    /// below the top of the wall and is 0.17 wider, which hides the joint. The height must stay
    /// well above 1.3, or the slit would sink into the ground; the keep passes at least 3.1.
    /// </summary>
    private static Shape SideTower(float height) =>
    [
        Lathe(8, (0.95f, 0), (0.78f, 0.5f), (0.72f, height - 0.3f), (0.95f, height), (0.95f, height + 0.25f))
            .Paint(Wall.Shade(0.78f), Wall),
        Lathe(8, (1.12f, height + 0.2f), (0.7f, height + 0.95f), (0, height + 2.1f)).Flat().Shingled(Palette.Crimson),
        Spike(0.4f).At(0, height - 0.05f, 0.85f).Around(4),
        Parts.Slit(jambs: Wall.Shade(1.2f)).At(0, height - 1.3f, 0.72f),
    ];

    /// <summary>
    /// Modelled with a radius of 1 and scaled at the end, so a size of 1.5 gives canvas 2.55 high.
    /// Turning by 30 degrees brings a flat side to the front. The middle of that side goes from
    /// 0.866 to 0.433 over a height of 0.85, a slope of about 27 degrees, and the entrance leans
    /// back by as much to lie against it.
    /// </summary>
    private static Shape Tent(float size) => new Shape
    {
        Lathe(6, (1, 0), (0.5f, 0.85f), (0.08f, 1.7f)).Turn(30).Flat().Paint(Palette.DarkCrimson, Palette.Crimson)
            .Mottle(0.08f),
        Extrude([new(-0.34f, 0), new(0.34f, 0), new(0, 1)], 0.1f).Turn(-27, 0, 0).At(0, 0, 0.9f).Paint(Palette.Ink),
        Box(0.07f, 0.5f, 0.07f, 0).Turn(0, 0, 15).Up(1.55f).BothSides().Paint(Palette.DarkWood),
    }.Scale(size);

    /// <summary>
    /// The stone is moved 0.5 away from the centre before Around copies it; otherwise all seven
    /// would lie in one place.
    /// </summary>
    private static Shape Fire() =>
    [
        Lump(0.16f).At(0, 0.06f, 0.5f).Around(7).Paint(Palette.Rock),
        Parts.Log(0.09f, 0.8f).Turn(20).Around(3),
        Lathe(5, (0.24f, 0.1f), (0.16f, 0.4f), (0, 0.85f)).Paint(Color.Hex("#FF5A26"), Color.Hex("#FFD84D")),
    ];

    /// <summary>
    /// The skull starts at 1.75, below the top of the post at 1.9, so the post ends inside it. The
    /// band's radius of 0.3 exceeds the post's 0.28, which keeps it visible.
    /// </summary>
    private static Shape Totem() =>
    [
        Lathe(7, (0.28f, 0), (0.24f, 1.9f)).Paint(Palette.DarkWood, Palette.Wood),
        Skull(0.62f).At(0, 1.75f, 0.05f),
        Cylinder(0.3f, 0.14f, 7, 0).Up(1.1f).Paint(Palette.Crimson),
    ];

    /// <summary>
    /// The brew lies 0.005 above the rim and is slightly narrower, 0.34 against 0.36, so it closes
    /// the pot without coinciding with the rim's edge.
    /// </summary>
    private static Shape Cauldron() =>
    [
        Lathe(8, (0.2f, 0.1f), (0.42f, 0.3f), (0.4f, 0.6f), (0.3f, 0.7f), (0.36f, 0.76f))
            .Paint(Palette.Ink, Palette.DarkIron),
        Lathe(8, (0.34f, 0.765f), (0, 0.8f)).Open(0, -1, 0).Paint(Color.Hex("#7BE05A")),
    ];
}
