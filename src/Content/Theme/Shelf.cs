using Content.Units;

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

    private const float Foot = 26, Aside = 270, Edge = 50;

    /// <summary>Of a shelf that leaves him room.</summary>
    private const float Shortest = 700, Longest = 1060;

    /// <summary>Of the sheet, above the things that lie there.</summary>
    private const float Head = 16;

    private const float Height = 420;

    /// <summary>For a window that says nothing beside him: the world stays free.</summary>
    public bool IsTitleOnSheet { get; init; }

    private float Top => Foot + height + Head;

    /// <summary>Free of the tabs.</summary>
    private float Middle => Top + 120;

    /// <summary>With a tab for each page.</summary>
    public Box Window(Text title, Button close, params IReadOnlyList<Page> pages) =>
        new Box().Stretched().And(new FocusScope { Cancel = close }).With(
            new Box().Along(Side.Bottom, height + Head, new Margins(Edge, Edge, 0, Foot)).With(
                Pages.Tabs(pages).At(Side.TopRight, Side.BottomRight, -100, -Pages.Hidden),
                new Image(Panels.SheetBox).Stretched(),
                close.At(Side.TopRight, Side.Center, -16, -16)))
            .With([.. pages.Select(static page => (UiPart)page.View)])
            .With(IsTitleOnSheet
                ? Panels.Ribbon(Tone.Neutral, 560, title).At(Side.Bottom, 0, Top - 24)
                : Panels.Ribbon(Tone.Neutral, 560, title).At(Side.Bottom, Aside, Middle + Height + Gap).And(new AsideOfHim()));

    /// <summary>The shelf hides where his hill ends.</summary>
    public Image Behind(Image somebody) => Before(somebody, 1, Top - 104).And(new HidesHero());

    public Box Beside(params ReadOnlySpan<UiPart> parts) =>
        // Whoever just misses a button doesn't want to leave.
        new Box().Sized(Width, Height).At(Side.Bottom, Aside, Middle).And(new Image { Color = Color.Clear }, new AsideOfHim())
            .With(parts);

    /// <summary>
    /// Few things have a short shelf at the right, and he stands large beside it. Tabs and the closing button stay where
    /// they are.
    /// </summary>
    /// <param name="width">What lies there needs so much.</param>
    public void Fit(Box window, Image somebody, float width)
    {
        var isShort = width <= Longest;
        if (isShort)
            window.Along(Side.Right, MathF.Max(width, Shortest) + 2 * Edge);
        else
            window.Stretched();
        Before(somebody, isShort ? 1.25f : 1, isShort ? 0 : Top - 104);
    }

    private static Image Before(Image somebody, float size, float up) =>
        somebody.Sized(756 * size, 904 * size).At(Side.BottomLeft, 0, up);

    public static Row Line() => new Row { Spacing = Gap, Alignment = Side.Center, Padding = new Margins(8, 8, 0, 0) }.InRect();

    public Box Holding(params ReadOnlySpan<UiPart> things) =>
        new Box().Along(Side.Bottom, height, new Margins(84, 84, 0, Foot)).With(things);

    /// <summary>More than there may be room for.</summary>
    public static ScrollView Many(Row things) => new ScrollView { Axes = Axes.Horizontal }.Stretched().With(things);

    /// <summary>In the middle of a short shelf.</summary>
    private sealed class AsideOfHim : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            var (rect, room) = (this.RectOf(), ((RectTransform)Transform.Parent!).Width);
            var aside = room > Longest + 2 * Edge ? Aside : 0;
            if (rect.AnchoredPosition.X != aside)
                rect.AnchoredPosition = rect.AnchoredPosition with { X = aside };
        }
    }
}
