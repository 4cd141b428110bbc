/*
 * Draws each icon of UiIcons large, small and with its name, and finds them by reflection, so a
 * new one appears without a change here.
 */
using System.Reflection;
using Content.Theme;

namespace Showcase.Widgets;

/// <summary>All icons that are drawn from shapes, large and small.</summary>
public sealed class SignSheet : UiExhibit
{
    protected override SceneComponent CreateContent()
    {
        var grid = new GridLayout { CellSize = new(150, 150), Spacing = new(16), Alignment = Side.Center }.Stretched(40);
        foreach (var field in typeof(UiIcons).GetFields(BindingFlags.Public | BindingFlags.Static))
        {
            // Each public static field of UiIcons must hold a VectorIcon: a null or a value of
            // another type would end the sheet with an exception.
            var sign = (VectorIcon)field.GetValue(null)!;
            grid.With(new Box().With(
                Labels.Icon(sign, 84).At(Side.Top),
                Labels.Icon(sign, 30, Tone.Writing).At(Side.BottomLeft, 10, 30),
                Labels.Bright(sign.Name, 20).Sized(150, 30).At(Side.Bottom)));
        }

        return grid;
    }
}
