namespace Content.Theme;

public static class Pointing
{
    /// <summary>As a fraction of the screen height.</summary>
    private const float HoverMargin = 0.06f;

    /// <summary>If the mouse hasn't moved for longer, it was only left there.</summary>
    private const double MaxIdleSeconds = 4;

    /// <summary>
    /// Whether the mouse has just moved near it. Controls that are hidden at first appear when the player looks for
    /// them.
    /// </summary>
    public static bool IsPointedNear(this SceneComponent part)
    {
        if (!part.IsRunning || part.Clock.UnscaledTime - part.Loop.Module<Pointers>().MovedAt > MaxIdleSeconds)
            return false;

        var area = part.RectOf().WorldBounds.Inset(-HoverMargin * part.Loop.Module<Screen>().Size.Y);
        return area.Contains(part.Loop.Module<Pointers>().Position);
    }
}
