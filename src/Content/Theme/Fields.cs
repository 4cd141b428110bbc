using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Content.Theme;

/// <summary>Lists, text fields and choices.</summary>
public static class Fields
{
    private static readonly RoundedBox InputBox = new()
    {
        Radius = 20,
        Fill = Color.White,
        Rim = 4,
        RimColor = Color.Hex("#C9A26E"),
    };

    private static readonly RoundedBox BarBox = new() { Radius = 9, Fill = Color.Hex("#E5CDA2") };
    private static readonly RoundedBox HandleBox = new() { Radius = 9, Fill = Color.Hex("#A87C4F") };

    /// <summary>A view with its bar, side by side. A short list has no bar and stands in the middle.</summary>
    public static Box List(ScrollView view)
    {
        const float width = 18, gap = 14;
        var handle = new Image(HandleBox).Sized(width, 60);
        return new Box().Stretched().And(new Centring(view)).With(
            view.Stretched(new Margins(0, width + gap, 0, 0)),
            new ScrollBar { View = view, Handle = handle.Rect }.Along(Side.Right, width).And(new Image(BarBox)).With(handle));
    }

    public static TextInput Input(string hint, float width = 460)
    {
        var text = Labels.Plain("", 30);
        var empty = Labels.Plain(hint, 30, Tone.Faint.WithAlpha(0.7f));
        text.LeastSize = 0;
        return new TextInput { Text = text, Hint = empty }.Sized(width, 74).And(new Image(InputBox)).With(
            new Box().Stretched(new Margins(22, 8)).And(new Mask()).With(empty.Stretched(), text.Stretched()));
    }

    public static DropDown Choice(IReadOnlyList<string> options, float width = 360)
    {
        var caption = Labels.Plain("", 30);
        return new DropDown { Options = options, Caption = caption, BuildList = OpenList, Swells = false }
            .Sized(width, 74).And(new Image(InputBox)).With(
                caption.Stretched(new Margins(22, 64, 4, 4)),
                Labels.Sign(Signs.OpenList, 34, Tone.Writing).At(Side.Right, -20));
    }

    private sealed class Centring(ScrollView view) : SceneComponent
    {
        protected override void OnLateUpdate() =>
            view.Rect.AnchoredPosition = new Vector2(view.Room.Y > 0 ? view.Rect.SizeDelta.X / 2 : 0, 0);
    }

    private static Column OpenList(DropDown field)
    {
        var list = new Column { Padding = 10, Stretches = true }.Wide(field.Rect.Width).Fitting(Axes.Vertical)
            .And(new Image(InputBox));
        for (var i = 0; i < field.Options.Count; i++)
        {
            var isChosen = i == field.Value;
            list.With(new Button { Swells = false }.High(62)
                .And(new Image(BarBox) { Color = isChosen ? Color.White : Color.Clear })
                .With(Labels.Plain(field.Options[i], 28).Stretched(new Margins(16, 4))));
        }

        return list;
    }
}
