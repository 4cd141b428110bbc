using R3;

namespace Content.Theme;

/// <summary>Helpers for lists in which one entry is selected.</summary>
internal static class Choices
{
    /// <summary>Details of an entry, visible while it is selected. All entries show theirs at the same place.</summary>
    public static Box Details(Toggle choice, Box area, params ReadOnlySpan<UiPart> parts)
    {
        var fade = new FadeGroup();
        fade.Show(false);
        choice.Changed.Subscribe(fade.Show);
        var size = area.RectOf().SizeDelta;
        return new Box().Sized(size.X, size.Y).At(Side.Center).And(fade, new StandsAt(area.RectOf())).With(parts);
    }
}
