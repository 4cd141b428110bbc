namespace Content.Theme;

/// <summary>
/// Screens that show what the player has earned. Their content is at the bottom, so that hero, castle and chest stay
/// visible above it.
/// </summary>
public static class RewardLayouts
{
    public const float CellSize = 128;

    /// <summary>Height of the buttons next to the cells.</summary>
    public const float ButtonHeight = 72;

    /// <param name="rows">From top to bottom. The last one is just above the lower edge of the screen.</param>
    public static Stage Of(params ReadOnlySpan<UiPart> rows)
    {
        var body = new Box().Stretched().With(
            new Column { Spacing = 16, Alignment = Side.Bottom }.Fitting().At(Side.Bottom, 0, 24)
                .And(new ScaledToFit()).With(rows));
        var background =
            new Button { ScalesOnHover = false, GreysWhenLocked = false }.Stretched().And(new Image { Color = Color.Clear });
        return new Stage(new Box().Stretched().With(background,
            new Box().Stretched().And(new SafeArea { MaxScale = 1.15f }).With(body)), body.RectOf(), background);
    }

    public static Text Title(float size = 54) => Labels.Bright("", size);

    /// <summary>A plate for an extra reward or a hint.</summary>
    public static Row Plate(float spacing, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = spacing, Alignment = Side.Center, Padding = new Margins(30, 30, 14, 14) }
            .And(new Image(HudStyle.Box) { CatchesPointer = false }).With(parts);

    /// <summary>Rewards and the buttons for them, side by side on a sheet of paper.</summary>
    public static Row Sheet(Box heading, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = 22, Alignment = Side.Center, Padding = new Margins(40, 40, 58, 42) }
            .And(new Image(Panels.SheetBox) { CatchesPointer = false })
            .With(heading.Fitting(Axes.Horizontal).At(Side.Top, Side.Center, 0, -4).Free()).With(parts);

    /// <summary>
    /// Like <see cref="Sheet"/>, but in a single line, for screens on which the hero stands right above it.
    /// </summary>
    public static Row Strip(Box heading, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = 44, Alignment = Side.Center, Padding = new Margins(54, 30, 14, 18) }
            .And(new Image(Panels.SheetBox) { CatchesPointer = false })
            .With(heading.Fitting(Axes.Horizontal)).With(parts);

    /// <summary>
    /// Makes the button keep its colour while it is disabled. If it turned grey after a click, it would look like a
    /// mistake.
    /// </summary>
    public static T KeepsColor<T>(this T button) where T : Selectable
    {
        button.GreysWhenLocked = false;
        return button;
    }

    /// <param name="Body">Everything except the background.</param>
    /// <param name="Background">Covers the screen and catches all clicks that don't hit the content.</param>
    public sealed record Stage(Box Root, RectTransform Body, Button Background);
}
