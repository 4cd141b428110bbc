using Game.Ui;

namespace Content.Screens;

internal static class Wording
{
    /// <summary>The text says what the key means in the player's language.</summary>
    public static Text Says(this Text text, UiView view, string key)
    {
        view.Localize(text, key);
        return text;
    }
}
