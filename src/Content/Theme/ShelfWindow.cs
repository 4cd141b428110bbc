using Content.Units;

namespace Content.Theme;

/// <summary>
/// A window that leaves most of the world visible: a shelf at the bottom of the screen with everything to choose from, and
/// above it a person, with the title and some details next to him.
/// </summary>
/// <param name="height">Height of the shelf.</param>
internal sealed class ShelfWindow(float height)
{
    /// <summary>Width of the details next to the person.</summary>
    public const float Width = 860;

    public const float Gap = 16;

    private const float BottomMargin = 26;
    private const float SideMargin = 50;

    /// <summary>Distance of the details from the middle of the screen, to the right.</summary>
    private const float DetailsOffset = 270;

    private const float MinShortWidth = 700;

    /// <summary>Maximum width of a short shelf, which leaves space for the person next to it.</summary>
    private const float MaxShortWidth = 1060;

    /// <summary>Height of the sheet above its content.</summary>
    private const float TopPadding = 16;

    private const float DetailsHeight = 420;

    /// <summary>Height of the part of a person's hill that the shelf covers.</summary>
    private const float CoveredHillHeight = 104;

    /// <summary>
    /// Whether the title is on the shelf. For windows without details, so that less of the world is covered.
    /// </summary>
    public bool IsTitleOnSheet { get; init; }

    private float Top => BottomMargin + height + TopPadding;

    /// <summary>Lower edge of the details, above the tabs.</summary>
    private float DetailsBottom => Top + 120;

    /// <summary>The whole window, with a tab for each page.</summary>
    public Box Window(Text title, Button close, params IReadOnlyList<Page> pages) =>
        new Box().Stretched().And(new FocusScope { Cancel = close }).With(
            new Box().Along(Side.Bottom, height + TopPadding, new Margins(SideMargin, SideMargin, 0, BottomMargin)).With(
                Pages.Tabs(pages).At(Side.TopRight, Side.BottomRight, -100, -Pages.HiddenHeight),
                new Image(Panels.SheetBox).Stretched(),
                close.At(Side.TopRight, Side.Center, -16, -16)))
            .With([.. pages.Select(static page => (UiPart)page.View)])
            .With(TitleRibbon(title));

    private Box TitleRibbon(Text title)
    {
        var ribbon = Panels.Ribbon(Tone.Neutral, 560, title);
        return IsTitleOnSheet
            ? ribbon.At(Side.Bottom, 0, Top - 24)
            : ribbon.At(Side.Bottom, DetailsOffset, DetailsBottom + DetailsHeight + Gap).And(new NextToPerson());
    }

    /// <summary>Places the person behind the shelf, which covers the lower end of his hill.</summary>
    public Image BehindShelf(Image person) => PlacePerson(person, 1, Top - CoveredHillHeight).And(new HidesHero());

    public Box Details(params ReadOnlySpan<UiPart> parts) =>
        // The invisible image catches clicks that just miss a button. Otherwise they would close the window.
        new Box().Sized(Width, DetailsHeight).At(Side.Bottom, DetailsOffset, DetailsBottom)
            .And(new Image { Color = Color.Clear }, new NextToPerson()).With(parts);

    /// <summary>
    /// Fits the shelf to its entries. If there are few, it is short and at the right, and the person next to it is
    /// larger. The tabs and the close button stay where they are.
    /// </summary>
    /// <param name="width">Width that the entries need.</param>
    public void Fit(Box window, Image person, float width)
    {
        var isShort = width <= MaxShortWidth;
        if (isShort)
            window.Along(Side.Right, MathF.Max(width, MinShortWidth) + 2 * SideMargin);
        else
            window.Stretched();
        PlacePerson(person, isShort ? 1.25f : 1, isShort ? 0 : Top - CoveredHillHeight);
    }

    private static Image PlacePerson(Image person, float size, float bottom) =>
        person.Sized(756 * size, 904 * size).At(Side.BottomLeft, 0, bottom);

    /// <summary>The row for the entries on the shelf.</summary>
    public static Row EntryRow() =>
        new Row { Spacing = Gap, Alignment = Side.Center, Padding = new Margins(8, 8, 0, 0) }.InRect();

    public Box ShelfContent(params ReadOnlySpan<UiPart> content) =>
        new Box().Along(Side.Bottom, height, new Margins(84, 84, 0, BottomMargin)).With(content);

    /// <summary>A row that can be scrolled, as there may be more entries than fit.</summary>
    public static ScrollView ScrollingRow(Row content) => new ScrollView { Axes = Axes.Horizontal }.Stretched().With(content);

    /// <summary>Places the details next to the person, or in the middle of a short shelf.</summary>
    private sealed class NextToPerson : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            var rect = this.RectOf();
            var parentWidth = ((RectTransform)Transform.Parent!).Width;
            var offset = parentWidth > MaxShortWidth + 2 * SideMargin ? DetailsOffset : 0;
            if (rect.AnchoredPosition.X != offset)
                rect.AnchoredPosition = rect.AnchoredPosition with { X = offset };
        }
    }
}
