using Content.Theme;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Showcase.Widgets;

/// <summary>Texts in all sizes and with all tags.</summary>
public sealed class Lettering : UiExhibit
{
    protected override SceneComponent Make()
    {
        var column = new Column { Spacing = 10, Padding = 50, Alignment = Side.Top }.Stretched();
        foreach (var size in new[] { 16, 20, 26, 34, 48, 72, 110 })
            column.With(Labels.Bright($"Holmward {size}: Build your castle! 0123456789", size));
        column.With(
            Labels.Number("1.5K  2:45  +250  x3", 60),
            Labels.Plain("Storage <size=44>+25%</size> and <color=#5FC943>faster</color> workers", 30),
            Labels.Plain("Äpfel, Größe, Быстрее, Größter 漢字 gap", 30),
            Labels.Paragraph("A paragraph goes on in the next line where its box ends, and "
                + "<nobr>what belongs together</nobr> stays in one line. Nothing is cut.", 26).Wide(700));
        return column;
    }
}
