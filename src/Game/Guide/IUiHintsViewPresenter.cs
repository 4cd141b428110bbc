using Game.Ui;

namespace Game.Guide;

/// <summary>Shows hints during a level.</summary>
public interface IUiHintsViewPresenter
{
    /// <summary>Text key of the current hint, or null.</summary>
    string? HintKey { get; }

    /// <summary>Shows a hint until it is hidden. If something covers it, it reappears afterwards.</summary>
    /// <param name="key">Text key. It isn't the text, since the player may change the language while the hint is visible.</param>
    UiView ShowSimpleHint(string key);

    void HideSimpleHint(Action? complete = null);

    /// <summary>Plays the effect for a hint that the player has followed.</summary>
    void ShowRewardFx();
}
