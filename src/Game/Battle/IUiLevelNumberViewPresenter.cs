namespace Game.Battle;

/// <summary>
/// The heading of an island. It shows the number of the island, the stars, messages, and the time left until the battle is
/// lost.
/// </summary>
public interface IUiLevelNumberViewPresenter
{
    /// <summary>The countdown to defeat. Null while it isn't running.</summary>
    Tween? DefeatTimerTween { get; }

    /// <param name="key">Localization key of the text.</param>
    /// <param name="isDone">
    /// If set, the text is a hint that stays until this returns true. Otherwise, it disappears after the time needed to read
    /// it.
    /// </param>
    void ShowMessage(string key, Func<bool>? isDone = null);

    /// <param name="time">Seconds until the battle is lost.</param>
    void ShowDefeatTimer(float time);

    void HideDefeatTimer();

    void Hide();
}
