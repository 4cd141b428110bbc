using Content.Theme;

namespace Content.Screens;

/// <summary>
/// The row of buttons in the lower right corner, for windows, gifts and offers. They only have icons, and show their names
/// while they are hovered.
/// </summary>
internal static class HudButtonRow
{
    public const float Size = 58;

    private static readonly RoundedBox LitBox = new()
    {
        Radius = 16,
        Top = Tone.Reward.Light.WithAlpha(0.95f),
        Bottom = Tone.Reward.Color.WithAlpha(0.85f),
    };

    /// <summary>A button with an icon. Its name is a separate <see cref="Tip"/>.</summary>
    /// <param name="light">The result of <see cref="LightBackground"/>, for an offer that can be reduced.</param>
    public static Button Button(Picture picture, Box? light = null) => Button(new Image(picture), light);

    public static Button Button(Image picture, Box? light = null)
    {
        picture.ShadowOffset = 3;
        return HudStyle.Button(Size, Size,
            (light ?? new Box()).Stretched(), picture.Sized(Size + 4, Size + 4).At(Side.Bottom));
    }

    /// <summary>
    /// A badge for a window that needs the player's attention. It is small, since several buttons can have one.
    /// </summary>
    public static Box Badge() => Badges.States(15).At(Side.TopRight, Side.Center, -7, -7);

    /// <summary>
    /// A bright background for an offer at a reduced price. It isn't animated, so that it doesn't distract.
    /// </summary>
    public static Box LightBackground() => new Box().With(new Image(LitBox) { CatchesPointer = false }.Stretched());

    /// <summary>A text above a button of the row, visible while the button is hovered or has the focus.</summary>
    /// <param name="isForced">Returns whether the text is visible regardless of the pointer.</param>
    public static Image Tip(Selectable button, Func<bool>? isForced, params ReadOnlySpan<UiPart> words) =>
        HudStyle.Tip(button, isForced, words).At(Side.TopRight, Side.BottomRight, 0, HudStyle.Gap);
}
