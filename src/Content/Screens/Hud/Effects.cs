using Content.Theme;
using Game.UiViews;

namespace Content.Screens;

/// <summary>What flies over all screens.</summary>
internal static class Effects
{
    private static readonly Template<UiFxItemView> ItemTemplate = new("Flying", () => Item().Object);

    public static UiFxView Canvas() => new UiFxView { FxItemView = ItemTemplate, ColorSpent = Tone.Danger.Light }.Stretched();

    private static UiFxItemView Item()
    {
        var view = new UiFxItemView();
        return view.Sized(56, 56).With(
            view.ImageIcon = Pieces.Icon(56),
            // Below it: beside it stands what else is paid, or the edge of the picture.
            view.TextAmount = Labels.Number("", 36).Sized(120, 44).At(Side.Bottom, Side.Top, 0, 8));
    }
}
