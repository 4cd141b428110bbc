using Content.Units;
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>
/// A window without a sheet: somebody before the world itself, beside him the title and what is said about him, and all that
/// there is to choose from on a shelf along the foot of the picture.
/// </summary>
/// <param name="height">Of the shelf.</param>
internal sealed class Shelf(float height)
{
    /// <summary>Of what is said beside him.</summary>
    public const float Width = 860;

    public const float Gap = 16;

    private const float Foot = 26, Aside = 270;

    /// <summary>Of the sheet, above the things that lie there.</summary>
    private const float Head = 16;

    private const float Height = 420;

    private float Top => Foot + height + Head;

    /// <summary>Free of the tabs.</summary>
    private float Middle => Top + 120;

    /// <summary>With a tab for each page.</summary>
    public Box Window(Text title, Button close, params IReadOnlyList<Page> pages) =>
        new Box().Stretched().And(new FocusScope { Cancel = close }).With(
            new Box().Along(Side.Bottom, height + Head, new Margins(50, 50, 0, Foot)).With(
                Pages.Tabs(pages).At(Side.TopRight, Side.BottomRight, -100, -Pages.Hidden),
                new Image(Panels.SheetBox).Stretched(),
                close.At(Side.TopRight, Side.Center, -16, -16)))
            .With([.. pages.Select(static page => (UiPart)page.View)])
            .With(Panels.Ribbon(Tone.Neutral, 560, title).At(Side.Bottom, Aside, Middle + Height + Gap));

    /// <summary>The shelf hides where his hill ends.</summary>
    public Image Behind(Image somebody) => somebody.Sized(756, 904).At(Side.BottomLeft, 0, Top - 104).And(new HidesHero());

    public Box Beside(params ReadOnlySpan<UiPart> parts) =>
        // Whoever just misses a button doesn't want to leave.
        new Box().Sized(Width, Height).At(Side.Bottom, Aside, Middle).And(new Image { Color = Color.Clear }).With(parts);

    public static Row Line() => new Row { Spacing = Gap, Alignment = Side.Center, Padding = new Margins(8, 8, 0, 0) }.InRect();

    public Box Holding(params ReadOnlySpan<UiPart> things) =>
        new Box().Along(Side.Bottom, height, new Margins(84, 84, 0, Foot)).With(things);

    /// <summary>More than there may be room for.</summary>
    public static ScrollView Many(Row things) => new ScrollView { Axes = Axes.Horizontal }.Stretched().With(things);
}
