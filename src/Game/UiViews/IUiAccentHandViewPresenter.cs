using Engine.Ui;

namespace Game.UiViews;

/// <summary>Points at something new.</summary>
public interface IUiAccentHandViewPresenter
{
    /// <param name="close">Called when the player has followed the hand.</param>
    void Open(RectTransform target, Action? close);

    bool IsShow();

    void Close();
}
