using Engine.Drawing;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>
/// What the player has earned stands at the foot of the bright picture, without a window: hero, castle and chest are in
/// sight above it.
/// </summary>
public static class Feasts
{
    public const float CellSize = 116;

    /// <summary>Height of a button beside the cells.</summary>
    public const float ButtonHeight = 88;

    /// <summary>White letters need something dark behind them. It begins without an edge.</summary>
    private static readonly RoundedBox Dusk = new()
    {
        Radius = 0,
        Top = Tone.Dusk.WithAlpha(0),
        Bottom = Color.Lerp(Tone.Dusk, Tone.Ink, 0.4f).WithAlpha(0.88f),
    };

    /// <param name="rows">From top to bottom, the last one right over the edge of the picture.</param>
    public static Stage Of(params ReadOnlySpan<UiPart> rows)
    {
        var body = new Box().Stretched().With(
            new Column { Spacing = 14, Alignment = Side.Bottom }.Fitting().At(Side.Bottom, 0, 28).With(rows));
        var ground = new Button { Swells = false, GreysWhenLocked = false }.Stretched().And(new Image { Color = Color.Clear });
        var dusk = new Image(Dusk) { CatchesPointer = false }.Along(Side.Bottom, 520);
        return new Stage(new Box().Stretched().With(ground, dusk,
            new Box().Stretched().And(new SafeArea { LargestScale = 1.15f }).With(body)), body.RectOf(), ground, dusk);
    }

    public static Text Title(float size = 58) => Labels.Bright("", size).High(68);

    /// <summary>Gains and what can be done with them, side by side.</summary>
    public static Row Line(params ReadOnlySpan<UiPart> parts) =>
        new Row { Spacing = 22, Alignment = Side.Center }.High(CellSize).With(parts);

    /// <summary>It keeps its colour after the click: the player has done nothing wrong.</summary>
    public static T Alive<T>(this T button) where T : Selectable
    {
        button.GreysWhenLocked = false;
        return button;
    }

    /// <param name="Body">All but the ground.</param>
    /// <param name="Ground">Catches every click that was meant for the world.</param>
    /// <param name="Dusk">What darkens the picture's foot.</param>
    public sealed record Stage(Box Root, RectTransform Body, Button Ground, Image Dusk);
}
