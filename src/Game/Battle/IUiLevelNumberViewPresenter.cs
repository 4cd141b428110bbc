using Engine.Tweens;

namespace Game.Battle;

/// <summary>
/// The heading of an island: its number, the stars won so far, and how long one can still turn the battle.
/// </summary>
public interface IUiLevelNumberViewPresenter
{
    /// <summary>Null while nobody counts down.</summary>
    Tween? DefeatTimerTween { get; }

    /// <summary>For a moment: who falls may be out of sight.</summary>
    /// <param name="key">Of the text.</param>
    void Tell(string key);

    void ShowDefeatTimer(float time);

    void HideDefeatTimer();

    void Hide();
}
