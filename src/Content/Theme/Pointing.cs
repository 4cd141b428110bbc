namespace Content.Theme;

public static class Pointing
{
    /// <summary>Distance that still counts as near, as a fraction of the screen height.</summary>
    private const float HoverMargin = 0.06f;

    /// <summary>Seconds after which a mouse that hasn't moved doesn't count. It was only left there.</summary>
    private const double MaxIdleSeconds = 4;

    /// <summary>
    /// Whether the mouse has just moved near an element. Controls that are hidden at first appear when the player looks for
    /// them.
    /// </summary>
    public static bool IsPointedNear(this SceneComponent part)
    {
        if (!part.IsRunning || part.Clock.UnscaledTime - part.Loop.Module<Pointers>().LastMoveTime > MaxIdleSeconds)
            return false;

        var area = part.RectOf().WorldBounds.Inset(-HoverMargin * part.Loop.Module<Screen>().Size.Y);
        return area.Contains(part.Loop.Module<Pointers>().Position);
    }
}
