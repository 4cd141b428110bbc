using Game.Ui;

namespace Game.Guide;

/// <summary>Advice over the level.</summary>
public interface IUiHintsViewPresenter
{
    /// <summary>The key of what stays until it is hidden; null for none.</summary>
    string? Advice { get; }

    /// <summary>Stays until it is hidden, and comes back when whatever has covered it is gone.</summary>
    /// <param name="key">Of its words: the player may choose another language meanwhile.</param>
    UiView ShowSimpleHint(string key);

    void HideSimpleHint(Action? complete = null);

    /// <summary>Celebrates what the player has just understood.</summary>
    void ShowRewardFx();
}
