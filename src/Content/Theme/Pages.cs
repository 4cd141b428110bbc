using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;
using Game.Ui;

namespace Content.Theme;

/// <summary>A page of a window.</summary>
/// <param name="Picture">Stands at the left edge of the window and leads to the page.</param>
/// <param name="View">What the page shows.</param>
public sealed record Page(Picture Picture, UiView View)
{
    /// <summary>Off where there is no other page to turn to.</summary>
    public bool HasTab { get; init; } = true;
}

/// <summary>The tabs of a window, as <see cref="UiTabPresenter{TView}"/> looks for them.</summary>
internal static class Pages
{
    private const float Width = 132;
    private const float Height = 128;

    private static readonly RoundedBox OpenBox = Box(Tone.Cream, Color.Hex("#FDEFD4"), Color.Hex("#B98552"));

    private static readonly RoundedBox ClosedBox =
        Box(Color.Hex("#D2A871"), Color.Hex("#BE8F58"), Color.Hex("#94633A"));

    /// <summary>One below the other at the right, for windows without a sheet.</summary>
    public static Column Below(IReadOnlyList<Page> pages)
    {
        const float size = 116;
        var (column, group) = (new Column { Spacing = 14 }.Fitting(), new ToggleGroup());
        foreach (var page in pages)
        {
            var toggle = new Toggle { Group = group, GreysWhenLocked = false };
            var (open, need) = (new Image(OpenBox) { CatchesPointer = false }.Stretched(-6), Labels.Bright("", 24));
            var locked = new Box().Sized(166, 64).At(Side.Left, Side.Right, 34, -16).With(Upgrades.Locked(need));
            var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -12);
            column.With(toggle.Sized(size, size)
                .And(new Image(ClosedBox),
                    new AttentionState { AttentionRoot = badges.Object },
                    new ToggleState
                    {
                        Toggle = toggle,
                        StateOn = open.Object,
                        StateLocked = locked.Object,
                        TextNeed = need,
                        View = page.View,
                    })
                .With(open, Pictures.Thing(page.Picture, size * 0.76f).At(Side.Center), locked, badges));
        }

        return column;
    }

    /// <summary>Of a window that has room for so many.</summary>
    public static float HeightOf(int count) => MathF.Max(460, 78 + count * (Height + 10) + 60);

    /// <summary>Closed pages lie behind the sheet, the open one is a piece of it.</summary>
    public static void Add(Box window, IReadOnlyList<Page> pages, Image sheet)
    {
        var group = new ToggleGroup();
        var (behind, before) = (new Box().Stretched(), new Box().Stretched());
        for (var i = 0; i < pages.Count; i++)
        {
            var top = -78 - i * (Height + 10);
            var (picture, hasTab) = (pages[i].Picture, pages[i].HasTab);
            var closed = Tab(hasTab, picture, Closed).At(Side.TopLeft, Side.TopRight, 24, top);
            var need = Labels.Bright("", 24);
            var locked = Tab(hasTab, picture, picture => Closed(picture).With(
                    new Box().Sized(196, 62).At(Side.BottomRight, -28, -10).With(Upgrades.Locked(need))))
                .At(Side.TopLeft, Side.TopRight, 24, top);
            var open = Tab(hasTab, picture, Open);
            var badges = Badges.States().At(Side.TopLeft, Side.Center, 14, -14);
            var toggle = new Toggle { Group = group };
            behind.With(closed, locked);
            before.With(toggle.Sized(Width, Height).At(Side.TopLeft, Side.TopRight, 16, top)
                .And(new Image { Color = Color.Clear },
                    new AttentionState { AttentionRoot = badges.Object },
                    new ToggleState
                    {
                        Toggle = toggle,
                        StateOn = open.Object,
                        StateOff = closed.Object,
                        StateLocked = locked.Object,
                        TextNeed = need,
                        View = pages[i].View,
                    })
                .With(open, badges));
        }

        window.With(behind, sheet, before);
    }

    private static Box Tab(bool isSeen, Picture picture, Func<Picture, Box> make) => isSeen ? make(picture) : new Box().Stretched();

    private static Box Closed(Picture picture) => new Box().Sized(Width, Height).With(
        new Image(ClosedBox) { CatchesPointer = false }.Stretched(),
        Pictures.Thing(picture, 88).At(Side.Center, -8, 0));

    private static Box Open(Picture picture) => new Box().Stretched().With(
        new Image(OpenBox) { CatchesPointer = false }.Stretched(),
        Pictures.Thing(picture, 100).At(Side.Center, -2, 0),
        // The open page and the sheet are one piece of paper.
        new Image { Color = Color.Hex("#FFF2DB"), CatchesPointer = false }.Sized(26, Height - 16)
            .At(Side.TopRight, Side.TopLeft, -22, -8));

    private static RoundedBox Box(Color top, Color bottom, Color rim) =>
        new() { Radius = 30, Top = top, Bottom = bottom, Rim = 8, RimColor = rim };
}
