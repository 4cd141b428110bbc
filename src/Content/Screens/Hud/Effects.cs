using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>Icons that fly across the screen.</summary>
internal static class Effects
{
    private static readonly Template<UiFxItemView> ItemTemplate = new("Flying", () => Item().Object);

    public static UiFxView Canvas() => new UiFxView { FxItemView = ItemTemplate, ColorSpent = Tone.Danger.Light }.Stretched();

    private static UiFxItemView Item()
    {
        var view = new UiFxItemView();
        return view.Sized(56, 56).With(
            view.ImageIcon = Elements.Icon(56),
            // The amount is below the icon: next to it there may be another cost, or the edge of the screen.
            view.TextAmount = Labels.Number("", 36).Sized(120, 44).At(Side.Bottom, Side.Top, 0, 8));
    }
}
