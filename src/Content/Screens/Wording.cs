using Game.Ui;

namespace Content.Screens;

internal static class Wording
{
    /// <summary>Shows the translation of a localization key.</summary>
    public static Text Localized(this Text text, UiView view, string key)
    {
        view.Localize(text, key);
        return text;
    }

    /// <summary>Shows the translation of a localization key in a text that doesn't belong to a view.</summary>
    public static Text Localized(this Text text, string key) => text.And(new LocalizationHelper(text, key));
}
