namespace Game.Guide;

/// <summary>Shows a hand that points to something new on the screen.</summary>
public interface IUiAccentHandViewPresenter
{
    /// <summary>
    /// Shows the hand as soon as the player isn't shown anything else, and no button is highlighted. If he has used the button
    /// by then, the hand doesn't come.
    /// </summary>
    /// <param name="captionKey">Text key of the explanation.</param>
    /// <param name="close">Called when the player has clicked the hint. Should open what the hand points to.</param>
    void Open(Button target, string captionKey, Action? close);

    void Close();
}
