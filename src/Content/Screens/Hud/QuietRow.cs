using Content.Theme;
using Engine.Drawing;
using Engine.Ui;

namespace Content.Screens;

/// <summary>
/// Doors, gifts, offers and the like in the lower right corner. Each is a picture, and tells its name when asked.
/// </summary>
internal static class QuietRow
{
    public const float Size = 58;

    /// <summary>A button with a picture. What it is about is told under the pointer.</summary>
    public static Button Button(Picture picture, params ReadOnlySpan<UiPart> parts) => Button(new Image(picture), parts);

    public static Button Button(Image picture, params ReadOnlySpan<UiPart> parts)
    {
        picture.Drop = 3;
        return Glass.Button(Glass.ThinBox, Size, Size, picture.Sized(Size + 4, Size + 4).At(Side.Bottom)).With(parts);
    }

    /// <summary>Words over a button of the row while the pointer is there.</summary>
    /// <param name="matters">Says that they are seen anyway.</param>
    public static Image Tip(Selectable button, Func<bool>? matters, params ReadOnlySpan<UiPart> words) =>
        Glass.Tip(button, matters, words).At(Side.TopRight, Side.BottomRight, 0, Glass.Gap);
}
