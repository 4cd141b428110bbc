using Content.Theme;

namespace Content.Screens;

/// <summary>
/// Doors, gifts, offers and the like in the lower right corner. Each is a picture, and tells its name when asked.
/// </summary>
internal static class QuietRow
{
    public const float Size = 58;

    private static readonly RoundedBox LitBox = new()
    {
        Radius = 16,
        Top = Tone.Reward.Light.WithAlpha(0.95f),
        Bottom = Tone.Reward.Color.WithAlpha(0.85f),
    };

    /// <summary>A button with a picture. What it is about is told under the pointer.</summary>
    /// <param name="light">Of <see cref="Light"/>, if something can wait there.</param>
    public static Button Button(Picture picture, Box? light = null) => Button(new Image(picture), light);

    public static Button Button(Image picture, Box? light = null)
    {
        picture.Drop = 3;
        return Glass.Button(Glass.ThinBox, Size, Size,
            (light ?? new Box()).Stretched(), picture.Sized(Size + 4, Size + 4).At(Side.Bottom));
    }

    /// <summary>Something behind the door is worth a visit. Several may say so at the same time, so it is small.</summary>
    public static Box Mark() => Badges.States(15).At(Side.TopRight, Side.Center, -7, -7);

    /// <summary>Something waits behind the door: there is light in its window, which neither moves nor calls.</summary>
    public static Box Light() => new Box().With(new Image(LitBox) { CatchesPointer = false }.Stretched());

    /// <summary>Words over a button of the row while the pointer is there.</summary>
    /// <param name="matters">Says that they are seen anyway.</param>
    public static Image Tip(Selectable button, Func<bool>? matters, params ReadOnlySpan<UiPart> words) =>
        Glass.Tip(button, matters, words).At(Side.TopRight, Side.BottomRight, 0, Glass.Gap);
}
