namespace Game.Guide;

/// <summary>Points at something new.</summary>
public interface IUiAccentHandViewPresenter
{
    /// <summary>Waits until the target can be seen.</summary>
    /// <param name="captionKey">Why the player should go there.</param>
    /// <param name="close">Called when the player has clicked anywhere: it leads him on.</param>
    void Open(RectTransform target, string captionKey, Action? close);

    /// <summary>The hand points nowhere else, and no window lies over the target.</summary>
    bool CanPointTo(RectTransform target);

    bool IsShow();

    void Close();
}
