using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>
/// Cards for what gets better level by level, side by side: each in a colour of its own, with the thing large on it and
/// its price at the foot.
/// </summary>
public static class Upgrades
{
    public const float Width = 222, Height = 322;

    /// <summary>What cards are painted in.</summary>
    public static readonly Color
        Red = Color.Hex("#EE8577"), Violet = Color.Hex("#B79BE8"), Blue = Color.Hex("#5AA9E6"), Yellow = Color.Hex("#F2C14E"),
        Green = Color.Hex("#7BC47F"), Grey = Color.Hex("#9AB0C4"), Turquoise = Color.Hex("#6CC5C1"), Pink = Color.Hex("#F0A7C0");

    /// <summary>Size of the thing on a card.</summary>
    public const float Picture = 144;

    public const float Gap = 16;

    private const float Edge = 12, FootHeight = 74;

    /// <summary>From the foot of a card to what it gives.</summary>
    private const float AboveFoot = 22 + FootHeight + 4;

    /// <summary>White, to take the colour of the thing.</summary>
    private static readonly RoundedBox PlateBox = new()
    {
        Radius = 32,
        Top = Color.White,
        Bottom = Color.White.Shade(0.8f),
        Rim = 4,
        RimColor = Color.White.Shade(0.5f),
        Lip = 8,
        LipColor = Color.White.Shade(0.6f),
        Gloss = 0.12f,
        Shadow = 10,
        ShadowDrop = 5,
        ShadowColor = Color.Hex("#7A4A20").WithAlpha(0.35f),
    };

    /// <summary>Four in a row.</summary>
    public static GridLayout Cards() => new()
    {
        CellSize = new(Width, Height),
        Spacing = new(Gap, Gap),
        Padding = new Margins(4, 0, 2, 6),
        Alignment = Side.Top,
    };

    /// <summary>Takes any colour. It stays while what stands on it changes.</summary>
    public static Image Plate(params ReadOnlySpan<UiPart> parts) =>
        BarePlate(Behind(new Rays { Color = Color.White.WithAlpha(0.32f), DegreesPerSecond = 0 })).With(parts);

    /// <summary>The same without light.</summary>
    public static Image BarePlate(params ReadOnlySpan<UiPart> parts) =>
        new Image(PlateBox) { CatchesPointer = false }.Stretched().With(parts);

    /// <summary>Behind the thing on a plate, when it is ready to be taken.</summary>
    public static Rays Light() => Behind(new Rays { Color = Color.Hex("#FFF3B8") });

    /// <param name="effect">Such as <see cref="Gain"/>.</param>
    /// <param name="actions">What can be done, one at a time: buttons of <see cref="Prices"/>.</param>
    public static Box Face(Image icon, Text name, UiPart effect, params ReadOnlySpan<UiPart> actions) => new Box().Stretched().With(
        icon.At(Side.Top, 0, -44),
        name.Along(Side.Top, 40, new Margins(Edge, Edge, 8, 0)),
        new Box().Along(Side.Bottom, 90, new Margins(Edge, Edge, 0, AboveFoot)).With(effect),
        new Box().AsPrice().With(actions));

    public static T AsPrice<T>(this T button) where T : SceneComponent =>
        button.Along(Side.Bottom, FootHeight, new Margins(Edge, Edge, 0, 22));

    /// <summary>How far it has come, at the corner of its picture.</summary>
    public static Image Level(Text number)
    {
        var star = Labels.Sign(Signs.Star, 66).At(Side.TopLeft, 4, -42).With(number.Stretched(new Margins(0, 0, 4, 0)));
        star.Color = Tone.Reward.Color;
        return star;
    }

    /// <summary>The value now and after the next level.</summary>
    public static Row Gain(Text now, Text next)
    {
        next.Color = Color.Hex("#B6F58A");
        return new Row { Spacing = 10, Alignment = Side.Center }.Along(Side.Bottom, 46)
            .With(now, Labels.Sign(Signs.ArrowRight, 32), next);
    }

    /// <summary>What opens it, in the place of a price.</summary>
    /// <param name="key">A picture of it, rather than a lock.</param>
    public static Image Locked(Text? need = null, Sign? key = null)
    {
        var plate = Panels.Shade().Stretched();
        if (need is null)
            return plate.With(Labels.Sign(Signs.Lock, 44).At(Side.Center));
        need.Wraps = true;
        return plate.With(Labels.Sign(key ?? Signs.Lock, 36).At(Side.Left, 10, 0), need.Stretched(new Margins(50, 10, 4, 4)));
    }

    private static Rays Behind(Rays light) => light.Sized(130, 130).At(Side.Top, 0, -50);
}
