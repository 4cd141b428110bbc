using Game.Ui;

namespace Content.Theme;

/// <summary>A page of a window, which is opened with a tab.</summary>
/// <param name="Picture">Icon on the tab.</param>
public sealed record Page(Picture Picture, UiView View);

/// <summary>The tabs of a window, built as <see cref="UiTabPresenter{TView}"/> expects them.</summary>
internal static class Pages
{
    private const float Width = 112;
    private const float Height = 122;

    /// <summary>Height of the part of a tab that is hidden behind the sheet.</summary>
    public const float HiddenHeight = 26;

    private static readonly RoundedBox OpenBox = Box(Tone.Cream, Color.Hex("#FDEFD4"), Color.Hex("#B98552"));

    private static readonly RoundedBox ClosedBox =
        Box(Color.Hex("#D2A871"), Color.Hex("#BE8F58"), Color.Hex("#94633A"));

    /// <summary>The tabs side by side. Place them behind the upper edge of the sheet.</summary>
    public static Row Tabs(IReadOnlyList<Page> pages)
    {
        var tabs = new Row { Spacing = 10 }.Fitting();
        var group = new ToggleGroup();
        foreach (var page in pages)
            tabs.With(Tab(page, group));
        return tabs;
    }

    /// <summary>The pages of a window that switches between them by itself.</summary>
    public static Box WithoutTabs(params ReadOnlySpan<UiView> pages)
    {
        var box = new Box();
        var group = new ToggleGroup();
        foreach (var page in pages)
        {
            var toggle = new Toggle { Group = group };
            box.With(toggle.And(new ToggleState { Toggle = toggle, View = page }));
        }

        return box;
    }

    private static Toggle Tab(Page page, ToggleGroup group)
    {
        var toggle = new Toggle { Group = group };
        var openBackground = new Image(OpenBox) { CatchesPointer = false }.Stretched(new Margins(-5, -5, -12, 0));
        var badges = Badges.States().At(Side.TopRight, Side.Center, -12, -8);
        var lockIcon = Badges.Locked().At(Side.Center, 26, -8).Hidden();
        return toggle.Sized(Width, Height)
            .And(new Image(ClosedBox),
                new AttentionState { AttentionRoot = badges.Object },
                new ToggleState
                {
                    Toggle = toggle,
                    StateOn = openBackground.Object,
                    StateLocked = lockIcon.Object,
                    View = page.View,
                })
            .With(openBackground, Pictures.WithShadow(page.Picture, 84).At(Side.Center, 0, HiddenHeight / 2), badges, lockIcon);
    }

    private static RoundedBox Box(Color top, Color bottom, Color border) =>
        new() { Radius = 30, Top = top, Bottom = bottom, BorderWidth = 8, BorderColor = border };
}
