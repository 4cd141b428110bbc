namespace Game.Battle;

/// <summary>
/// The heading of an island. It shows the number of the island, the stars, messages, and the time left until the battle is
/// lost.
/// </summary>
public interface IUiLevelNumberViewPresenter
{
    /// <summary>The countdown to defeat. Null while it isn't running.</summary>
    Tween? DefeatTimerTween { get; }

    /// <summary>Where the player should go according to the current hint.</summary>
    SceneComponent? Place { get; }

    /// <param name="key">Localization key of the text.</param>
    /// <param name="isDone">
    /// If set, the text is a hint that stays until this returns true. Otherwise, it disappears after the time needed to read
    /// it.
    /// </param>
    /// <param name="place">Where the player should go, if the guide arrow wouldn't point there anyway.</param>
    void ShowMessage(string key, Func<bool>? isDone = null, SceneComponent? place = null);

    void ShowDefeatTimer(float time);

    void HideDefeatTimer();

    void Hide();
}
