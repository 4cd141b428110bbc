/*
 * Stacks sample texts in a column, from plain lines in seven sizes to numbers, tags, other scripts
 * and a wrapped paragraph.
 */
using Content.Theme;

namespace Showcase.Widgets;

/// <summary>Texts in all sizes and with all tags.</summary>
public sealed class Lettering : UiExhibit
{
    protected override SceneComponent CreateContent()
    {
        var column = new Column { Spacing = 10, Padding = 50, Alignment = Side.Top }.Stretched();
        // The size is also written into the text, so each line tells its own.
        foreach (var size in new[] { 16, 20, 26, 34, 48, 72, 110 })
            column.With(Labels.Bright($"Holmward {size}: Build your castle! 0123456789", size));
        // The inner column has a sheet behind its texts. Its paragraph is held to a width of 700,
        // so it has to wrap, and the words inside the nobr tag must move to the next line
        // together.
        return column.With(
            Labels.Number("1.5K  2:45  +250  x3", 60),
            new Column { Spacing = 8, Padding = new Margins(50, 30), Alignment = Side.Top }
                .And(new Image(Panels.SheetBox)).With(
                Labels.Plain("Storage <size=44>+25%</size> and <color=#5FC943>faster</color> workers", 30),
                Labels.Plain("Äpfel, Größe, Быстрее, no 漢字 in these fonts", 30),
                new Text("A paragraph goes on in the next line where its box ends, and "
                    + "<nobr>what belongs together</nobr> stays in one line. Nothing is cut.")
                { Size = 26, Color = Tone.Faint, Wraps = true }.Wide(700)));
    }
}
