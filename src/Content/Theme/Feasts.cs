namespace Content.Theme;

/// <summary>
/// What the player has earned stands at the foot of the bright picture: hero, castle and chest are in sight above it.
/// </summary>
public static class Feasts
{
    public const float CellSize = 128;

    /// <summary>Height of a button beside the cells.</summary>
    public const float ButtonHeight = 72;

    /// <param name="rows">From top to bottom, the last one right over the edge of the picture.</param>
    public static Stage Of(params ReadOnlySpan<UiPart> rows)
    {
        var body = new Box().Stretched().With(
            new Column { Spacing = 16, Alignment = Side.Bottom }.Fitting().At(Side.Bottom, 0, 24).And(new WithinPicture()).With(rows));
        var ground = new Button { Swells = false, GreysWhenLocked = false }.Stretched().And(new Image { Color = Color.Clear });
        return new Stage(new Box().Stretched().With(ground,
            new Box().Stretched().And(new SafeArea { LargestScale = 1.15f }).With(body)), body.RectOf(), ground);
    }

    public static Text Title(float size = 54) => Labels.Bright("", size);

    /// <summary>What somebody may have, or should know, on a plate of its own.</summary>
    public static Row Plate(float spacing, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = spacing, Alignment = Side.Center, Padding = new Margins(30, 30, 14, 14) }
            .And(new Image(Glass.Box) { CatchesPointer = false }).With(parts);

    /// <summary>Gains and what can be done with them, side by side on paper.</summary>
    public static Row Sheet(Box heading, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = 22, Alignment = Side.Center, Padding = new Margins(40, 40, 58, 42) }
            .And(new Image(Panels.SheetBox) { CatchesPointer = false })
            .With(heading.Fitting(Axes.Horizontal).At(Side.Top, Side.Center, 0, -4).Free()).With(parts);

    /// <summary>The same in one line, where the hero stands right above it.</summary>
    public static Row Strip(Box heading, params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = 44, Alignment = Side.Center, Padding = new Margins(54, 30, 14, 18) }
            .And(new Image(Panels.SheetBox) { CatchesPointer = false })
            .With(heading.Fitting(Axes.Horizontal)).With(parts);

    /// <summary>It keeps its colour after the click: the player has done nothing wrong.</summary>
    public static T Alive<T>(this T button) where T : Selectable
    {
        button.GreysWhenLocked = false;
        return button;
    }

    /// <param name="Body">All but the ground.</param>
    /// <param name="Ground">Catches every click that was meant for the world.</param>
    public sealed record Stage(Box Root, RectTransform Body, Button Ground);
}
