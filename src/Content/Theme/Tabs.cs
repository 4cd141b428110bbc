/*
 * Builds one tab as a toggle with two complete looks, light for the open page and dull for the
 * others; the group passed in ties the tabs of a window together.
 */
using Engine.Drawing;
using Engine.Ui;

namespace Content.Theme;

/// <summary>Pages of a window: the open one is light and belongs to the sheet below it.</summary>
public static class Tabs
{
    private static readonly RoundedBox OpenBox = new()
    {
        Radius = 26,
        Top = Tone.Neutral.Light,
        Bottom = Tone.Neutral.Color,
        Rim = 4,
        RimColor = Tone.Ink,
        Gloss = 0.2f,
    };

    private static readonly RoundedBox ClosedBox = new()
    {
        Radius = 26,
        Fill = Color.Hex("#D9C3A0"),
        Rim = 4,
        RimColor = Color.Hex("#A98860"),
    };

    public static Toggle Tab(ToggleGroup group, string text, Sign? sign = null)
    {
        // Both looks ignore the pointer, so this clear image is what gives the tab an area to
        // click.
        return new Toggle { Group = group, OnLook = Look(OpenBox, true), OffLook = Look(ClosedBox, false) }
            .Sized(260, 76).And(new Image { Color = Color.Clear }).WithLooks();

        // Runs once per look, so each has its own label and sign and neither has to be restyled
        // later.
        Image Look(RoundedBox box, bool isOpen)
        {
            var label = isOpen ? Labels.Bright(text, 30) : Labels.Plain(text, 28, Color.Hex("#7A6046"));
            var row = Panels.Line(10, new Margins(18, 4)).Stretched();
            if (sign is not null)
                row.With(Labels.Sign(sign, 40, isOpen ? null : Color.Hex("#7A6046")));
            return new Image(box) { CatchesPointer = false }.Stretched().With(row.With(label));
        }
    }
}
