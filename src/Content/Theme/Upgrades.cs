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

    /// <summary>Where the words begin, right of the picture.</summary>
    private const float Inside = 166;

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
            plate.Along(Side.Left, 136, new Margins(16, 0, 16, 22)),
            name.Along(Side.Top, 42, new Margins(Inside, 16, 14, 0)),
            new Box().Stretched(new Margins(Inside, 16, 56, 118)).With(effect),
            new Box().Along(Side.Bottom, Prices.Height, new Margins(Inside, 16, 0, 22)).With(actions));

    /// <summary>Covers effect and action of a card while it takes its time.</summary>
    public static T OverCard<T>(this T waiting) where T : SceneComponent =>
        waiting.Stretched(new Margins(Inside, 16, 60, 22));

    /// <summary>Takes any colour.</summary>
    /// <param name="icon">116 wide.</param>
    public static Image Plate(SceneComponent icon, Text? level = null)
    {
        var plate = new Image(PlateBox) { CatchesPointer = false }.With(
            new Image(GlossBox) { CatchesPointer = false }.Stretched(4),
            icon.At(Side.Center, 0, level is null ? 0 : 18));
        return level is null ? plate : plate.With(level.Along(Side.Bottom, 50, new Margins(0, 0, 0, 10)));
    }

    /// <summary>The icon of a card, for what is ready to be taken.</summary>
    public static Box Shining(Image icon, out SceneObject light)
    {
        var rays = Shines.Light(190).At(Side.Center);
        light = rays.Object;
        return new Box().Sized(116, 116).With(rays, icon.At(Side.Center));
    }

    /// <summary>A sentence with its value, whose colours are made for dark ground.</summary>
    public static Image Effect(Text words)
    {
        (words.Color, words.Wraps) = (Color.White, true);
        return Panels.Shade(words.Stretched(new Margins(14, 8, 11, 11)));
    }

    /// <summary>The value now and after the next level.</summary>
    public static Row Gain(Text now, Text next) => new Row { Spacing = 14, Alignment = Side.Left }.With(
        now, Labels.Sign(Signs.ArrowRight, 38, Tone.Buy.Color), next);

    /// <param name="icon">124 wide.</param>
    /// <param name="need">What opens it.</param>
    public static Image Locked(Image icon, Text name, Text? need = null)
    {
        (icon.Greyness, icon.Color, name.Color) = (0.85f, Color.White.WithAlpha(0.7f), LockedWords);
        var card = new Image(Panels.CardBox) { Color = LockedCard }.Growing().With(
            icon.At(Side.TopLeft, 22, -24),
            Badges.Locked().Sized(54, 54).At(Side.TopLeft, 100, -104),
            name.Along(Side.Top, 44, new Margins(Inside, 16, need is null ? 102 : 56, 0)));
        if (need is null)
            return card;
        need.Color = LockedWords;
        return card.With(need.Along(Side.Top, 44, new Margins(Inside, 16, 108, 0)));
    }
}
