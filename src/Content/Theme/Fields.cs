namespace Content.Theme;

/// <summary>Lists and text fields.</summary>
public static class Fields
{
    private static readonly RoundedBox InputBox = new()
    {
        Radius = 20,
        Fill = Color.White,
        BorderWidth = 4,
        BorderColor = Color.Hex("#C9A26E"),
    };

    private static readonly RoundedBox BarBox = new() { Radius = 9, Fill = Color.Hex("#E5CDA2") };
    private static readonly RoundedBox HandleBox = new() { Radius = 9, Fill = Color.Hex("#A87C4F") };

    /// <summary>
    /// A scroll view with its scroll bar. If the list is short, the bar is hidden and the view is centred.
    /// </summary>
    public static Box List(ScrollView view)
    {
        const float width = 18;
        const float gap = 14;
        var handle = new Image(HandleBox).Sized(width, 60);
        return new Box().Stretched().And(new Centring(view)).With(
            view.Stretched(new Margins(0, width + gap, 0, 0)),
            new ScrollBar { View = view, Handle = handle.Rect }.Along(Side.Right, width).And(new Image(BarBox)).With(handle));
    }

    public static TextInput Input(string hint, float width = 460)
    {
        var text = Labels.Plain("", 30);
        var hintText = Labels.Plain(hint, 30, Tone.Faint.WithAlpha(0.7f));
        text.MinSize = 0;
        return new TextInput { Text = text, Hint = hintText }.Sized(width, 74).And(new Image(InputBox)).With(
            new Box().Stretched(new Margins(22, 8)).And(new Mask()).With(hintText.Stretched(), text.Stretched()));
    }

    private sealed class Centring(ScrollView view) : SceneComponent
    {
        protected override void OnLateUpdate()
        {
            // The space for the scroll bar is at the right, or half on each side while there is no bar.
            var hasScrollBar = view.MaxOffset.Y > 0;
            view.Rect.AnchoredPosition = new Vector2(hasScrollBar ? view.Rect.SizeDelta.X / 2 : 0, 0);
        }
    }
}
