/*
 * Builds a tilted burst with a text, its measures derived from one size.
 */
using Engine.Ui;

namespace Content.Theme;

/// <summary>What cries out on a card.</summary>
public static class Marks
{
    /// <summary>How much cheaper it is.</summary>
    public static Image Discount(string text, float size)
    {
        // The outline stays at 4 up to a size of about 114; at 200 it is 7 and the text 64.
        var mark = new Image(Signs.Burst)
        {
            CatchesPointer = false,
            Color = Tone.Danger.Color,
            Outline = MathF.Max(4, size * 0.035f),
            OutlineColor = Tone.Ink,
        }.Sized(size, size).With(Labels.Number(text, size * 0.32f).Sized(size * 0.8f, size * 0.4f));
        mark.Transform.LocalEulerAngles = new System.Numerics.Vector3(0, 0, 10);
        return mark;
    }
}
