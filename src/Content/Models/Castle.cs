using Engine.Drawing;
using Engine.Modelling;
using static Engine.Modelling.Shapes;

namespace Content.Models;

/// <summary>The heart of the ward. It starts as a keep with a palisade and grows towers, walls and gold.</summary>
public static class Castle
{
    private static readonly Color Wall = Color.Lerp(Palette.Stone, Palette.Plaster, 0.6f);
    private static readonly Color Roof = Palette.Blue;

    public static readonly StagedModel Keep = new("Castle", 1, 3, level =>
    [
        Base(level),
        House(level),
        Gate(level).At(0, 0, 2.55f),
        level < 2 ? Palisade() : FrontTowers(level),
        level < 3 ? [] : BackTowers(),
    ]);

    private static Shape Base(int level) =>
        Loft(0.6f, (6.6f + level * 0.7f, 6, 0), (6.3f + level * 0.7f, 5.7f, 0.35f), (6.1f + level * 0.7f, 5.5f, 0.42f))
            .Paint(Palette.Rock.Shade(0.9f), Palette.Rock);

    private static Shape House(int level)
    {
        var height = 2.6f + 0.5f * level;
        return
        [
            Loft(0.25f, (5, 4.6f, 0.3f), (4.6f, 4.2f, height), (5, 4.6f, height + 0.35f), (5, 4.6f, height + 0.65f),
                (4.5f, 4.1f, height + 0.66f)).Paint(Wall.Shade(0.88f), Wall),
            Parts.Battlements(5, 4.6f, Wall).Up(height + 0.6f),
            Parts.Stones(4, height - 1, Wall, 7, 3).At(0, 0.9f, 2.2f),
            Parts.Stones(3.4f, height - 1, Wall, 5, 4).At(0, 0.8f, 2.38f).Turn(90).BothSides(),
            Tower(level).Up(height + 0.5f),
            Parts.Window().At(1.5f, height - 0.95f, 2.15f).BothSides(),
        ];
    }

    /// <summary>The tower on the roof is what one sees first, at every level.</summary>
    private static Shape Tower(int level)
    {
        var (width, height) = (2.5f, 0.9f + 0.75f * level);
        return
        [
            Loft(0.2f, (width, width, 0), (width * 0.94f, width * 0.94f, height)).Paint(Palette.Plaster.Shade(0.92f), Palette.Plaster),
            Parts.Beam(-1.1f, 0.1f, -1.1f, height).At(0, 0, width * 0.485f).BothSides(),
            Parts.Beam(-1.1f, height - 0.1f, 1.1f, height - 0.1f).At(0, 0, width * 0.485f),
            Parts.Window(0.6f, 0.7f).At(0, height - 1.15f, width * 0.48f),
            Parts.Window(0.6f, 0.7f).At(0, height - 1.15f, width * 0.48f).Turn(90).BothSides(),
            HipRoof(width, 2f + 0.25f * level, width, 0.3f, rows: 2).Up(height).Shingled(Roof),
            Parts.Flag(level == 3 ? Palette.Gold : Roof, 1.3f).Up(height + 1.8f + 0.25f * level),
        ];
    }

    private static Shape Gate(int level) =>
    [
        Box(2.3f, 2.3f, 0.9f, 0.1f).Taper(0.94f, 0.9f).Paint(Wall.Shade(0.85f), Wall.Shade(0.97f)),
        Extrude(Parts.Arch(0.82f, 1.95f), 0.12f).Open(0, 0, -1).At(0, 0, 0.44f).Paint(Palette.Rock),
        Card(Parts.Arch(0.66f, 1.75f)).At(0, 0, 0.53f).Paint(Palette.DarkWood, Palette.Wood),
        Panel(1.2f, 0.12f).At(0, 0.4f, 0.56f).Repeat(2, 0, 0.65f, 0).Paint(Palette.Gold),
        Box(2.5f, 0.3f, 1.1f, 0.06f).Up(2.2f).Paint(level == 3 ? Palette.Gold : Wall),
        Parts.Battlements(2.5f, 1.1f, Wall, 0.36f).Up(2.48f),
        Parts.Shield(Roof, 0.62f).At(0, 2.3f, 0.6f),
        Box(2.6f, 0.14f, 0.9f, 0.04f).At(0, 0, 0.85f).Paint(Palette.Stone),
    ];

    private static Shape Palisade()
    {
        var stake = Lathe(5, (0.19f, 0), (0.18f, 1.35f), (0, 1.7f)).Open(0, -1, 0).Paint(Palette.DarkWood, Palette.PaleWood);
        return
        [
            stake.At(1.5f, 0, 2.75f).Repeat(5, 0.4f, 0, -0.05f).BothSides(),
            Box(2, 0.13f, 0.1f, 0).At(2.3f, 0.95f, 2.95f).Turn(0, 1, 0).BothSides().Paint(Palette.DarkWood),
        ];
    }

    private static Shape FrontTowers(int level) => new Shape
    {
        Parts.RoundTower(0.95f, 3.1f + 0.5f * level, Wall, 6),
        Parts.ConeRoof(1.15f, 2.1f, Roof).Up(3.55f + 0.5f * level),
        Parts.Banner(Roof, 0.62f, 1.5f).At(0, 2.95f + 0.4f * level, 0.98f),
        Parts.Slit().At(0, 0.85f, 1).Turn(50),
    }.At(2.9f, 0, 2).BothSides();

    private static Shape BackTowers() => new Shape
    {
        Parts.RoundTower(0.85f, 5.4f, Wall, 6),
        Parts.ConeRoof(1.05f, 2.2f, Roof).Up(5.9f),
        Parts.Slit().At(0, 4.2f, 0.82f),
    }.At(2.9f, 0, -1.9f).BothSides();
}
