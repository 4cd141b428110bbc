using Game.Ui;

namespace Game.Guide;

/// <summary>Advice over the level.</summary>
public interface IUiHintsViewPresenter
{
    /// <summary>What stays until it is hidden; null for none.</summary>
    string? Advice { get; }

    /// <summary>Stays until it is hidden, and comes back when whatever has covered it is gone.</summary>
    UiView ShowSimpleHint(string caption);

    void HideSimpleHint(Action? complete = null);

    /// <summary>Celebrates what the player has just understood.</summary>
    void ShowRewardFx();
}
