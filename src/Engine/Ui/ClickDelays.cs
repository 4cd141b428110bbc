using Engine.Input;
using Engine.Loop;

namespace Engine.Ui;

/// <summary>Until when something ignores clicks. Both the time and the frame must be reached.</summary>
/// <param name="EndTime">In seconds, on the clock of <see cref="ClickDelays"/>.</param>
internal readonly record struct ClickDelay(double EndTime, long EndFrame);

/// <summary>
/// Lets buttons ignore clicks for a moment after the UI has changed under the pointer, as they were aimed at what was
/// there before.
/// </summary>
public sealed class ClickDelays
{
    /// <summary>Time for which clicks are ignored after a window has opened or closed.</summary>
    private const double WindowSeconds = 1.0 / 3;

    /// <summary>
    /// Time for which a pay button that has appeared in the world ignores clicks: the player was about to walk there,
    /// not to buy.
    /// </summary>
    private const double NewButtonSeconds = 0.7;

    /// <summary>Longest time for which continued clicking after a purchase keeps pay buttons locked.</summary>
    private const double MaxPayLockSeconds = 1.5;

    /// <summary>
    /// Number of frames that each of these delays lasts at least: a slow machine may not have drawn the change earlier.
    /// </summary>
    private const int MinFrames = 3;

    private readonly GameLoop _loop;
    private ClickDelay _clickDelay;
    private ClickDelay _repeatedClickDelay;
    private ClickDelay _payLock;
    private double _payLockLimit;

    /// <summary>
    /// Unscaled time in seconds, with long frames shortened: a delay must not pass while a slow window is still
    /// opening.
    /// </summary>
    private double _time;

    internal ClickDelays(GameLoop loop)
    {
        _loop = loop;
        loop.On(LoopPhase.Continue, () => _time += Math.Min(loop.Clock.UnscaledDelta, Clock.MaxDelta));
    }

    /// <summary>
    /// Whether buttons ignore clicks because a window has just opened or closed, at least where the player has clicked
    /// last. Clicks that miss all buttons still make the hero walk, unless they repeat a click on a button.
    /// </summary>
    public bool IgnoresClicks => IgnoresAnswers || IgnoresRepeatedClicks;

    /// <summary>Whether the player hasn't seen yet what a click or a key would press.</summary>
    internal bool IgnoresAnswers => IsRunning(_clickDelay);

    /// <summary>Whether buttons ignore a second click in the same position.</summary>
    internal bool IgnoresRepeatedClicks => IsRunning(_repeatedClickDelay);

    /// <summary>
    /// Whether pay buttons ignore clicks because something has just been bought: many players double-click everything.
    /// </summary>
    internal bool ArePayButtonsLocked => IsRunning(_payLock);

    /// <summary>
    /// Ignores clicks on buttons for a moment. To be called when a window opens, or when a button changes its meaning.
    /// </summary>
    public void IgnoreClicks() => _clickDelay = Start(WindowSeconds);

    /// <summary>
    /// Ignores clicks for a moment after a window has closed, or comes back. If the player has just done this, he knows
    /// what he sees now. Only a second click in the same position is ignored then, since many players double-click
    /// everything.
    /// </summary>
    internal void IgnoreRepeatedClicks()
    {
        if (_loop.Module<Pointers>().HasJustPressed || _loop.Module<FocusNavigator>().HasJustAnswered)
            _repeatedClickDelay = Start(WindowSeconds);
        else
            IgnoreClicks();
    }

    /// <summary>Locks all pay buttons for a moment after a purchase.</summary>
    public void LockPayButtons()
    {
        _payLock = Start(Pointers.DoubleClickSeconds);
        _payLockLimit = _time + MaxPayLockSeconds;
    }

    /// <summary>
    /// Keeps pay buttons locked while the player continues to click in one position after a purchase.
    /// </summary>
    internal void ExtendPayLock()
    {
        if (ArePayButtonsLocked && _time < _payLockLimit)
            _payLock = Start(Pointers.DoubleClickSeconds);
    }

    /// <summary>Starts the delay of a pay button that appears now.</summary>
    internal ClickDelay StartForNewButton() => Start(NewButtonSeconds);

    internal bool IsRunning(ClickDelay delay) => _time < delay.EndTime || _loop.Clock.Frame < delay.EndFrame;

    private ClickDelay Start(double seconds) => new(_time + seconds, _loop.Clock.Frame + MinFrames);
}
