namespace Content.Theme;

public static class Pointing
{
    /// <summary>Share of the picture's height.</summary>
    private const float Near = 0.06f;

    /// <summary>After that the mouse has only been left there.</summary>
    private const double Seconds = 4;

    /// <summary>Whoever looks for something comes near with the mouse, and doesn't hit what isn't there yet.</summary>
    public static bool IsPointedNear(this SceneComponent part)
    {
        if (!part.IsRunning || part.Clock.UnscaledTime - part.Loop.Module<Pointers>().MovedAt > Seconds)
            return false;
        var room = part.RectOf().WorldBounds.Inset(-Near * part.Loop.Module<Screen>().Size.Y);
        return room.Contains(part.Loop.Module<Pointers>().Position);
    }
}
