namespace Content.Theme;

/// <summary>
/// Windows: a sheet with a ribbon for its title and a closing button. Those that stand lower leave the purse free.
/// </summary>
public static class Windows
{
    /// <summary>The room between the edges of a window and its content.</summary>
    private static readonly Margins Inside = new(40, 40, 66, 46);

    /// <summary>One question, its ways out side by side.</summary>
    public static Box Small(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(900, 560, title, close, parts).At(Side.Center, 0, -38);

    /// <summary>The same with room for somebody at the left.</summary>
    public static Box SmallBeside(float height, Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(900, height, title, close, parts).At(Side.Center, 420, -38);

    /// <summary>One thing and what can be done with it.</summary>
    public static Box Middle(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1180, 872, title, close, parts).At(Side.Center, 0, -38);

    public static Box Large(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1600, 872, title, close, parts).At(Side.Center, 0, -38);

    /// <summary>At the right, so that somebody has room beside it before the world itself.</summary>
    public static Box Beside(Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        Of(1060, 872, title, close, parts).At(Side.Bottom, 380, 66).AsHighAsList(460);

    /// <summary>
    /// A short list leaves the sky free: the foot of the window stays, and hides the hero behind it down to his boots.
    /// </summary>
    public static Box AsHighAsList(this Box window, float least) => window.And(new NoHigherThanList(window.RectOf().SizeDelta.Y, least));

    public static Box Of(float width, float height, Text title, Button close, params ReadOnlySpan<UiPart> parts) =>
        new Box().Sized(width, height).And(new FocusScope { Cancel = close }).With(
            new Image(Panels.SheetBox).Stretched(),
            new Box().Stretched(Inside).With(parts),
            Panels.Ribbon(Tone.Neutral, Math.Clamp(width * 0.42f, 560, 760), title).At(Side.Top, Side.Center, 0, -4),
            close.At(Side.TopRight, Side.Center, -16, -16));

    private sealed class NoHigherThanList(float most, float least) : SceneComponent
    {
        private ScrollView[] _lists = [];

        protected override void OnStart() => _lists = [.. Object.GetAllInChildren<ScrollView>(withInactive: true)];

        protected override void OnLateUpdate()
        {
            if (Array.Find(_lists, static list => list.IsRunning) is not { } list)
                return;
            list.Content.LayoutNow();
            var window = this.RectOf();
            var height = Math.Clamp(window.Size.Y + list.Content.Size.Y - list.Rect.Size.Y, least, most);
            if (MathF.Abs(height - window.Size.Y) > 0.5f)
                this.High(height);
        }
    }
}
