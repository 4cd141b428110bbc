using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>
/// Cards for what gets better level by level, one below the other: at the left the thing, at the right its price.
/// </summary>
public static class Upgrades
{
    public const float CardHeight = 152;

    private const float LockedHeight = 84;

    /// <summary>Between the edges of a card and its words: at the left stands the picture, at the right the price.</summary>
    private const float Before = 146, Behind = 262;

    private static readonly Color LockedCard = Color.Hex("#D9CDC6");
    private static readonly Color LockedWords = Color.Hex("#7D7480");

    private static readonly RoundedBox PlateBox = new()
    {
        Radius = 24,
        Fill = Color.White,
        Rim = 4,
        RimColor = Color.Hex("#A8835F"),
    };

    private static readonly RoundedBox GlossBox = new()
    {
        Radius = 20,
        Top = Color.White.WithAlpha(0.45f),
        Bottom = Color.White.WithAlpha(0.04f),
    };

    /// <param name="plate"><see cref="Plate"/>.</param>
    /// <param name="effect"><see cref="Effect"/> or <see cref="Gain"/>.</param>
    /// <param name="actions">What can be done, one at a time: buttons of <see cref="Prices"/>.</param>
    public static Image Card(Image plate, Text name, UiPart effect, params ReadOnlySpan<UiPart> actions) =>
        new Image(Panels.CardBox) { CatchesPointer = false }.With(
            plate.Along(Side.Left, 112, new Margins(16, 0, 14, 22)),
            name.Along(Side.Top, 40, new Margins(Before, Behind, 10, 0)),
            new Box().Stretched(new Margins(Before, Behind, 52, 24)).With(effect),
            new Box().AsPrice().With(actions));

    /// <summary>The bar of what takes its time stands where the effect was.</summary>
    public static T AsEffect<T>(this T bar) where T : SceneComponent => bar.Stretched(new Margins(Before, Behind, 64, 36));

    public static T AsPrice<T>(this T button) where T : SceneComponent =>
        button.Along(Side.Right, 228, new Margins(0, 18, 26, 34));

    /// <summary>Takes any colour.</summary>
    /// <param name="icon">92 wide.</param>
    public static Image Plate(SceneComponent icon, Text? level = null)
    {
        var plate = new Image(PlateBox) { CatchesPointer = false }.With(
            new Image(GlossBox) { CatchesPointer = false }.Stretched(4),
            icon.At(Side.Center, 0, level is null ? 0 : 12));
        return level is null ? plate : plate.With(level.Along(Side.Bottom, 40, new Margins(0, 0, 0, 4)));
    }

    /// <summary>The icon of a card, for what is ready to be taken.</summary>
    public static Box Shining(Image icon, out SceneObject light)
    {
        var rays = Shines.Light(160).At(Side.Center);
        light = rays.Object;
        return new Box().Sized(92, 92).With(rays, icon.At(Side.Center));
    }

    /// <summary>A sentence with its value, whose colours are made for dark ground.</summary>
    public static Image Effect(Text words)
    {
        (words.Color, words.Wraps) = (Color.White, true);
        return Panels.Shade(words.Stretched(new Margins(14, 8, 4, 6)));
    }

    /// <summary>The value now and after the next level.</summary>
    public static Row Gain(Text now, Text next) => new Row { Spacing = 14, Alignment = Side.Left }.With(
        now, Labels.Sign(Signs.ArrowRight, 38, Tone.Buy.Color), next);

    /// <summary>Small and quiet.</summary>
    /// <param name="icon">60 wide.</param>
    /// <param name="need">What opens it.</param>
    public static Image Locked(Image icon, Text name, Text? need = null)
    {
        (icon.Greyness, icon.Color, name.Color) = (0.85f, Color.White.WithAlpha(0.7f), LockedWords);
        var card = new Image(Panels.CardBox) { Color = LockedCard, CatchesPointer = false }.High(LockedHeight).With(
            icon.At(Side.Left, 42, 4),
            name.Stretched(new Margins(Before, need is null ? 80 : 330, 10, 18)),
            Labels.Sign(Signs.Lock, 38, LockedWords).At(Side.Right, -26, 4));
        if (need is null)
            return card;
        (need.Color, need.Alignment) = (LockedWords, Side.Right);
        return card.With(need.Along(Side.Right, 250, new Margins(0, 76, 10, 18)));
    }
}
