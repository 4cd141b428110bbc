namespace Content.Theme;

/// <summary>
/// Windows with a title on a ribbon and a close button. They are a little below the middle, so that the player's money
/// stays visible.
/// </summary>
public static class Windows
{
    private static readonly Margins ContentMargins = new(40, 40, 66, 46);

    /// <summary>A window for a question with its answers side by side.</summary>
    public static Box Small(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(900, 560, title, close, parts).At(Side.Center, 0, -38);

    /// <summary>A small window with space for a person at the left.</summary>
    public static Box SmallBeside(float height, Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(900, height, title, close, parts).At(Side.Center, 420, -38);

    /// <summary>A window for a single object and what can be done with it.</summary>
    public static Box Middle(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1180, 872, title, close, parts).At(Side.Center, 0, -38);

    public static Box Large(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1600, 872, title, close, parts).At(Side.Center, 0, -38);

    /// <summary>A window at the right, with space for a person next to it.</summary>
    public static Box Beside(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1060, 872, title, close, parts).At(Side.Bottom, 380, 66).AsHighAsList(460);

    /// <summary>
    /// Makes a window lower if its list is short, so that it covers less of the sky. The lower edge stays in place, or
    /// the boots of the hero behind the window would be visible.
    /// </summary>
    public static Box AsHighAsList(this Box window, float minHeight) =>
        window.And(new NoHigherThanList(window.RectOf().SizeDelta.Y, minHeight));

    public static Box Of(float width, float height, Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        new Box().Sized(width, height).And(new FocusScope { Cancel = close }).With(
            new Image(Panels.SheetBox).Stretched(),
            new Box().Stretched(ContentMargins).With(parts),
            Panels.Ribbon(Tone.Neutral, Math.Clamp(width * 0.42f, 560, 760), title).At(Side.Top, Side.Center, 0, -4),
            close.At(Side.TopRight, Side.Center, -16, -16));

    private sealed class NoHigherThanList(float maxHeight, float minHeight) : SceneComponent
    {
        private ScrollView[] _lists = [];

        protected override void OnStart() => _lists = [.. Object.GetAllInChildren<ScrollView>(withInactive: true)];

        protected override void OnLateUpdate()
        {
            if (Array.Find(_lists, static list => list.IsRunning) is not { } list)
                return;

            list.Content.LayoutNow();
            var window = this.RectOf();
            var height = Math.Clamp(window.Size.Y + list.Content.Size.Y - list.Rect.Size.Y, minHeight, maxHeight);
            if (MathF.Abs(height - window.Size.Y) > 0.5f)
                this.High(height);
        }
    }
}
