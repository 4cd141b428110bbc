/*
 * Assembles windows from layers in which later children cover earlier ones, and supplies parts to
 * fill them. Large and Window both end in Roofed, which puts closed pages behind the sheet and
 * open ones in front of it, then adds the contents, roof, ribbon and closing button. Purse, Well,
 * Nothing and Heading don't depend on a window and return parts for the caller to add.
 */
using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>A page of a window: a picture at its left edge.</summary>
public sealed record Page(Picture Picture, bool IsOpen = false, Image? Badge = null, bool IsLocked = false);

/// <summary>Windows: sheet, ribbon, closing button, and pages at the left edge.</summary>
public static class Frames
{
    /// <summary>
    /// Darker at the top than at the bottom, which makes the surface look sunken.
    /// </summary>
    public static readonly RoundedBox WellBox = new()
    {
        Radius = 30,
        Top = Color.Hex("#E3C592"),
        Bottom = Color.Hex("#EFD7AC"),
        Rim = 4,
        RimColor = Color.Hex("#CDA56C"),
    };

    private const float PageWidth = 132;
    private const float PageHeight = 128;

    /// <summary>
    /// The rim of 8 matches the inset of the paper strip in Roofed, so change both together.
    /// </summary>
    private static readonly RoundedBox OpenPage = new()
    {
        Radius = 30,
        Top = Tone.Cream,
        Bottom = Color.Hex("#FDEFD4"),
        Rim = 8,
        RimColor = Color.Hex("#B98552"),
    };

    private static readonly RoundedBox ClosedPage = new()
    {
        Radius = 30,
        Top = Color.Hex("#D2A871"),
        Bottom = Color.Hex("#BE8F58"),
        Rim = 8,
        RimColor = Color.Hex("#94633A"),
    };

    /// <summary>Where the large windows stand: below the purse.</summary>
    public static Box Large(Text title, Page[] pages, params ReadOnlySpan<UiPart> parts) =>
        Window(1600, 872, title, pages, parts).At(Side.Center, pages.Length > 0 ? 40 : 0, -38);

    /// <summary>
    /// The roof of size 0 takes no space, so windows with and without a roof share one layout.
    /// </summary>
    public static Box Window(float width, float height, Text title, Page[] pages, params ReadOnlySpan<UiPart> parts) =>
        Roofed(width, height, title, pages, new Box().Sized(0, 0), parts);

    /// <param name="roof">Lies on the upper edge, below the ribbon.</param>
    public static Box Roofed(float width, float height, Text title, Page[] pages, Box roof, params ReadOnlySpan<UiPart> parts)
    {
        var window = new Box().Sized(width, height);
        // Closed pages have to be added before the sheet, which then hides their right ends.
        for (var i = 0; i < pages.Length; i++)
        {
            if (!pages[i].IsOpen)
                window.With(Door(pages[i], i));
        }

        window.With(new Image(Panels.SheetBox).Stretched());
        for (var i = 0; i < pages.Length; i++)
        {
            if (pages[i].IsOpen)
            {
                // The strip covers the right rim of the page and the edge of the sheet beside it.
                // It is 16 lower than the page and starts 8 below its top, so the upper and lower
                // rims stay visible.
                window.With(Door(pages[i], i),
                    // The open page and the sheet are one piece of paper.
                    new Image { Color = Color.Hex("#FFF2DB") }.Sized(26, PageHeight - 16)
                        .At(Side.TopLeft, Side.TopLeft, -6, TopOf(i) - 8));
            }
        }

        // The order matters: the roof may cover the contents, and the ribbon covers the roof. The
        // ribbon takes 42% of the width within limits: 672 at a width of 1600, but 420 for any
        // window narrower than 1000.
        return window.With(
            new Box().Stretched(new Margins(40, 40, 66, 46)).With(parts),
            roof,
            Panels.Ribbon(Tone.Neutral, Math.Clamp(width * 0.42f, 420, 760), title).At(Side.Top, Side.Center, 0, -4),
            Buttons.Close().Sized(84, 84).At(Side.TopRight, Side.Center, -16, -16));

        // Pages are 138 apart, so they start at -78, -216, -354 and so on. Nothing limits their
        // number: in a window 872 high, the fifth ends at 758, but a sixth would end at 896, below
        // the sheet.
        static float TopOf(int index) => -78 - index * (PageHeight + 10);

        static Box Door(Page page, int index)
        {
            var icon = Pictures.Thing(page.Picture, page.IsOpen ? 100 : 88);
            // The right edge of the page is anchored to the left edge of the window, so the offset
            // is how far it reaches into the sheet: 24 of 132 for a closed page, 16 for an open
            // one.
            var door = new Box().Sized(PageWidth, PageHeight)
                .At(Side.TopLeft, Side.TopRight, page.IsOpen ? 16 : 24, TopOf(index))
                .With(new Image(page.IsOpen ? OpenPage : ClosedPage).Stretched(), icon.At(Side.Center, page.IsOpen ? -2 : -8, 0));
            if (page.IsLocked)
                door.With(Badges.Locked().At(Side.BottomLeft, 8, 8));
            if (page.Badge is { } badge)
                door.With(badge.At(Side.TopLeft, Side.Center, 14, -14));
            return door;
        }
    }

    /// <summary>What the player can spend, at the place where it always stands.</summary>
    public static Row Purse(params ReadOnlySpan<(Picture Icon, string Amount)> purse)
    {
        var row = new Row { Spacing = 40, Alignment = Side.Right }.Fitting().At(Side.TopRight, -134, -32);
        foreach (var (icon, amount) in purse)
        {
            // The icon is larger than its plate and centred 24 from the left edge, so it spans -13
            // to 61. The number's left margin of 60 keeps it clear of the icon, and the row's
            // spacing leaves room for the overhang.
            row.With(new Box().Sized(176, 58).With(
                Panels.Shade().Stretched(),
                Labels.Number(amount, 34).Stretched(new Margins(60, 14, 0, 0)),
                Labels.Icon(icon, 74).At(Side.Left, Side.Center, 24, 2)));
        }

        return row;
    }

    /// <summary>A sunken ground for a list or a grid.</summary>
    public static Image Well(params ReadOnlySpan<UiPart> parts) =>
        new Image(WellBox) { CatchesPointer = false }.With(parts);

    /// <summary>For a list without entries: where the things come from, as a faint picture and one sentence.</summary>
    public static Column Nothing(Picture picture, string text)
    {
        var words = Labels.Paragraph(text, 34);
        // Centres the lines within the text, while the column only centres the text as a block.
        words.Alignment = Side.Center;
        return new Column { Spacing = 26, Alignment = Side.Center }.Stretched(60).With(
            new Image(picture) { CatchesPointer = false, Greyness = 0.5f, Color = Color.White.WithAlpha(0.55f) }.Sized(240, 240),
            words.Wide(560));
    }

    /// <summary>The heading of a section: words between two lines.</summary>
    public static Row Heading(string text, float size = 36, bool isLocked = false)
    {
        var row = new Row { Spacing = 18, Alignment = Side.Center }.High(56).With(Line());
        if (isLocked)
            row.With(Labels.Sign(Signs.Lock, 44, Color.Hex("#8A7468")));
        return row.With(Labels.Plain(text, size, isLocked ? Color.Hex("#8A7468") : null), Line());

        static Box Line() => new Box().High(56).Growing().With(
            new Image(new RoundedBox { Radius = 3, Fill = Color.Hex("#C79F68") }) { CatchesPointer = false }
                .Along(Side.Left, 0).Stretched(new Margins(0, 0, 25, 25)));
    }
}
