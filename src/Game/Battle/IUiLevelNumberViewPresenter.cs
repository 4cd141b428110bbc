namespace Game.Battle;

/// <summary>
/// The heading of an island: its number, the stars won so far, and how long one can still turn the battle.
/// </summary>
public interface IUiLevelNumberViewPresenter
{
    /// <summary>Null while nobody counts down.</summary>
    Tween? DefeatTimerTween { get; }

    /// <summary>Where the advice sends the player that stands there now.</summary>
    SceneComponent? Place { get; }

    /// <param name="key">Of the text.</param>
    /// <param name="isDone">Of advice, which stays until then. News is gone when it can have been read.</param>
    /// <param name="place">Where it sends him, if the arrow wouldn't lead there anyway.</param>
    void Tell(string key, Func<bool>? isDone = null, SceneComponent? place = null);

    void ShowDefeatTimer(float time);

    void HideDefeatTimer();

    void Hide();
}
