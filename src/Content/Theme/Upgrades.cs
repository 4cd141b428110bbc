using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>Cards for what gets better level by level: two in a row.</summary>
public static class Upgrades
{
    /// <summary>With a value; a sentence takes 20 more.</summary>
    public const float CardHeight = 230;

    private const float Inside = 166;

    public static Row Pair(UiPart left, UiPart right, float height = CardHeight) =>
        new Row { Spacing = 16, Stretches = true }.High(height).With(left, right);

    /// <param name="middle">What it does: <see cref="Effect"/> or <see cref="Gain"/>; the time while it is learned.</param>
    /// <param name="action">What can be done now: a button of <see cref="Prices"/>.</param>
    public static Image Card(Picture icon, Color color, string name, string? level, SceneComponent middle, SceneComponent action) =>
        new Image(Tone.Card).Growing().With(
            Plate(icon, color, level).Along(Side.Left, 136, new Margins(16, 0, 16, 22)),
            Labels.Plain(name, 32).Along(Side.Top, 42, new Margins(Inside, 16, 14, 0)),
            middle.Stretched(new Margins(Inside, 16, 56, 118)),
            action.Along(Side.Bottom, Prices.Height, new Margins(Inside, 16, 0, 22)));

    /// <summary>A sentence with its value, whose colours are made for dark ground.</summary>
    public static Image Effect(string text)
    {
        var words = Labels.Plain(text, 25, Color.White);
        words.Wraps = true;
        return new Image(new RoundedBox { Radius = 18, Fill = Tone.Plum.WithAlpha(0.9f) }) { CatchesPointer = false }.With(words.Stretched(new Margins(14, 8, 11, 11)));
    }

    /// <summary>The value now and after the next level.</summary>
    public static Row Gain(string now, string next) => new Row { Spacing = 14, Alignment = Side.Left }.With(
        Labels.Plain(now, 40), Labels.Sign(Signs.ArrowRight, 38, Tone.Buy.Color), Labels.Plain(next, 44, Tone.Buy.Dark));

    public static Image Locked(Picture icon, string name, string? need = null)
    {
        var picture = new Image(icon) { Greyness = 0.85f, Color = Color.White.WithAlpha(0.7f), CatchesPointer = false };
        var card = new Image(Tone.Card) { Color = Color.Hex("#D9CDC6") }.Growing().With(
            picture.Sized(124, 124).At(Side.TopLeft, 22, -24), Badges.Locked().Sized(54, 54).At(Side.TopLeft, 100, -104),
            Labels.Plain(name, 34, Color.Hex("#7D7480")).Along(Side.Top, 44, new Margins(Inside, 16, need is null ? 102 : 56, 0)));
        return need is null ? card : card.With(Labels.Plain(need, 34, Color.Hex("#7D7480")).Along(Side.Top, 44, new Margins(Inside, 16, 108, 0)));
    }

    private static Image Plate(Picture icon, Color color, string? level)
    {
        var plate = new Image(new RoundedBox
        {
            Radius = 24,
            Top = Color.Lerp(color, Color.White, 0.42f),
            Bottom = color,
            Rim = 4,
            RimColor = Color.Hex("#A8733F"),
        })
        { CatchesPointer = false }.With(Pictures.Thing(icon, 116).At(Side.Center, 0, level is null ? 0 : 18));
        return level is null ? plate : plate.With(Labels.Number(level, 44).Along(Side.Bottom, 50, new Margins(0, 0, 0, 10)));
    }
}
