using R3;

namespace Content.Theme;

/// <summary>Things of which one is chosen.</summary>
internal static class Choices
{
    /// <summary>What is said about a thing while it is chosen, where the others say it too.</summary>
    public static Box Words(Toggle choice, Box place, params ReadOnlySpan<UiPart> parts)
    {
        var fade = new FadeGroup();
        fade.Show(false);
        choice.Changed.Subscribe(fade.Show);
        var size = place.RectOf().SizeDelta;
        return new Box().Sized(size.X, size.Y).At(Side.Center).And(fade, new StandsAt(place.RectOf())).With(parts);
    }
}
