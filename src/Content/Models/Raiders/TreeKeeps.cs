using Content.Models.Wilds;
using static Content.Models.Raiders.RaiderColors;
using static Engine.Modelling.Roofs;
using static Engine.Modelling.Shapes;

namespace Content.Models.Raiders;

/// <summary>Elder Tree: the buildings that raiders have attached to a trunk.</summary>
public static class TreeKeeps
{
    private static readonly Color Plank = Color.Hex("#B98058");
    private static readonly Color Root = Wisteria.Bark;

    /// <summary>A gate between the roots, and huts on platforms around the trunk, connected by stairs.</summary>
    public static Shape Keep() =>
    [
        KeepParts.KeepGate(Color.Hex("#A0745C"), Color.Hex("#FFA24A")).At(0, 0, 2.5f),
        Storey(3.4f, 2.9f, 2.3f, 1.3f).At(-3.6f, 0, 1.1f),
        Storey(3.2f, 2.7f, 3.4f, 1.2f).At(3.5f, 0, 0.8f),
        Storey(3.6f, 2.6f, 5.2f, 1.4f).At(-0.2f, 0, 0.4f),
        // Stairs between the platforms.
        Stair(2.5f, 1.1f).At(-1.9f, 2.5f, 2.5f),
        Stair(1.9f, 1.8f).Scale(-1, 1, 1).At(2.2f, 3.5f, 2.2f),
        Parts.Banner(Palette.Crimson, 0.9f, 1.7f).At(-3.6f, 2.2f, 2.7f),
        Parts.Banner(Palette.Crimson, 0.9f, 1.7f).At(3.5f, 3.3f, 2.3f),
        Parts.Flag(Palette.Crimson, 1.3f).At(-0.2f, 7.9f, 0.4f),
    ];

    /// <summary>A living tree with a platform for an archer, at a height of 3 units.</summary>
    public static Mesh Perch => Baked.Once("Tree perch", static () =>
    [
        // The trunk.
        Tube(8, (new(0, -0.4f, 0), 0.85f), (new(0.1f, 0.7f, 0), 0.5f), (new(-0.1f, 1.9f, 0.1f), 0.42f),
            (new(0, 2.8f, 0), 0.62f)).Paint(Root.Shade(0.7f), Root.Shade(1.2f)),
        // The platform with its railing.
        Lathe(9, (0.6f, 2.6f), (1.4f, 2.84f), (1.4f, 3)).Paint(Plank.Shade(0.7f), Cut),
        Lathe(4, (0.13f, 0), (0.12f, 0.55f), (0, 0.75f)).At(0, 2.95f, 1.28f).Around(9).Paint(Timber, Cut),
        Lathe(9, (1.42f, 3.2f), (1.43f, 3.38f)).Open(0, 1, 0).Open(0, -1, 0).Paint(Palette.Crimson),
        Parts.Banner(Palette.Crimson, 0.95f, 1.4f).At(0, 2.95f, 1.38f),
    ]);

    /// <summary>A round door that looks like a shield, with roots across it.</summary>
    public static Mesh Door => Baked.Once("Root door", static () =>
    {
        var door = new Shape
        {
            Cylinder(2.15f, 0.34f, 18, 0.05f).Turn(90, 0, 0).At(0, 1.7f, -0.17f).Paint(DarkTimber, Plank),
        };

        // Gaps between the planks.
        for (var gap = 0; gap < 6; gap++)
        {
            var offset = MathF.Abs(gap - 2.5f);
            door.Add(Box(0.1f, 3.7f - 0.42f * offset, 0.06f, 0).At(-1.5f + 0.6f * gap, 0.05f + 0.2f * offset, 0.18f)
                .Paint(DarkTimber));
        }

        return
        [
            door,
            Ring(2.1f, 0.17f, 20, 5).At(0, 1.7f, 0.06f).Paint(Palette.Crimson.Shade(0.86f), Palette.Crimson),
            Ring(0.95f, 0.09f, 14, 5).At(0, 1.7f, 0.2f).Paint(Palette.Gold),
            KeepParts.Skull(1.4f).At(0, 1.1f, 0.3f),
            // Two roots.
            Box(5.4f, 0.34f, 0.3f, 0.05f).Turn(0, 0, 14).At(0, 2.55f, 0.16f).Paint(Root.Shade(0.8f), Root.Shade(1.2f)),
            Box(5.4f, 0.3f, 0.3f, 0.05f).Turn(0, 0, -11).At(0, 0.6f, 0.16f).Paint(Root.Shade(0.8f), Root.Shade(1.2f)),
        ];
    });

    /// <summary>A hut on a platform, which stands on posts.</summary>
    private static Shape Storey(float width, float depth, float platformHeight, float wallHeight) =>
    [
        // The posts.
        Tube(6, (new(width * 0.42f, -0.3f, depth * 0.42f), 0.17f),
            (new(width * 0.38f, platformHeight, depth * 0.36f), 0.14f))
            .BothSides().Paint(DarkTimber, Timber),
        // The platform with a row of stakes at the front.
        Box(width, 0.24f, depth, 0.04f).Up(platformHeight).Paint(Timber, Cut.Shade(0.88f)),
        Box(width * 1.02f, 0.16f, 0.1f, 0).At(0, platformHeight + 0.04f, depth / 2).Paint(Palette.Crimson),
        Lathe(4, (0.09f, 0), (0.08f, 0.42f), (0, 0.56f)).At(-width * 0.46f, platformHeight + 0.2f, depth * 0.45f)
            .Repeat(8, width * 0.131f, 0, 0).Paint(Timber, Cut),
        // The hut.
        Box(width * 0.72f, wallHeight, depth * 0.62f, 0.05f).At(0, platformHeight + 0.2f, -depth * 0.12f)
            .Paint(Plank.Shade(0.8f), Plank.Shade(1.2f)),
        HipRoof(width * 0.72f, wallHeight * 0.95f, depth * 0.62f, 0.34f, 3)
            .At(0, platformHeight + 0.2f + wallHeight, -depth * 0.12f)
            .Shingled(Palette.Crimson),
        Parts.Window(0.42f, 0.46f).At(-width * 0.2f, platformHeight + 0.5f, depth * 0.2f)
            .Repeat(2, width * 0.4f, 0, 0),
        Lathe(4, (0.05f, 0), (0.14f, 0.16f), (0, 0.55f))
            .At(0, platformHeight + wallHeight * 1.95f + 0.1f, -depth * 0.12f).Paint(Palette.Gold),
    ];

    /// <summary>Steps of planks that rise along X.</summary>
    private static Shape Stair(float length, float rise)
    {
        var steps = new Shape();
        for (var i = 0; i < 6; i++)
        {
            steps.Add(Box(0.34f, 0.1f, 0.9f, 0.02f).At(length * (i / 5f - 0.5f), rise * i / 5, 0)
                .Paint(Cut.Shade(0.8f + 0.05f * i)));
        }

        return steps;
    }
}
