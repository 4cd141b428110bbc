using Engine.Loop;

namespace Engine.Tweens;

public enum Repeat
{
    /// <summary>Every round runs from start to end.</summary>
    Restart,

    /// <summary>Every second round runs backwards.</summary>
    Yoyo,
}

/// <summary>
/// A change over time. It starts by itself in the frame after its creation, unless it is added to a
/// <see cref="Sequence"/>:
/// <code>
/// coin.Transform.MoveTo(chest, 0.4f).Eased(Ease.InBack).OnComplete(Land);
/// </code>
/// <see cref="Change"/>, <see cref="TransformTweens"/> and <see cref="LookTweens"/> create tweens, and
/// <see cref="TweenSettings"/> configures them.
/// </summary>
public abstract class Tween : LoopTask
{
    public const int Endless = -1;

    private double _time;
    private long _round;
    private bool _hasBegun;

    protected Tween(float seconds)
    {
        Seconds = Math.Max(0, seconds);
        GameLoop.Current.Module<TweenRunner>().Add(this);
    }

    /// <summary>The object that the tween changes. All tweens of a target can be killed together.</summary>
    public object? Target { get; internal set; }

    /// <summary>Another key by which the tween can be killed.</summary>
    public object? Id { get; internal set; }

    /// <summary>Total seconds, including the delay and all rounds. Infinite for an endless tween.</summary>
    public double Duration => Delay + (Rounds == Endless ? double.PositiveInfinity : (double)Seconds * Rounds);

    /// <summary>Whether it has reached its end, by itself or by <see cref="Complete"/>.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Duration of one round.</summary>
    internal float Seconds { get; private protected set; }

    internal float Delay { get; set; }

    internal int Rounds { get; set; } = 1;

    internal Repeat Repeat { get; set; }

    internal EaseFunction Ease { get; set; } = Eases.Default;

    internal bool IsUnscaled { get; set; }

    internal Action? Completed { get; set; }

    /// <summary>The sequence that contains the tween and updates it, if there is one.</summary>
    internal Sequence? Sequence { get; set; }

    internal bool HasBegun => _hasBegun;

    /// <summary>Kills all tweens with this target or id. The changed values stay as they are.</summary>
    public static void KillAll(object targetOrId) =>
        GameLoop.Current.Module<TweenRunner>().KillAll(targetOrId);

    /// <summary>Jumps to the end and makes all callbacks that are still due.</summary>
    public void Complete()
    {
        if (HasEnded)
            return;

        // An endless tween ends with its current round.
        if (Rounds == Endless)
            Rounds = (int)_round + 1;
        MoveTo(Duration);
    }

    /// <summary>
    /// Jumps to a time in seconds after the start, including the delay. Sequences also use it to go backwards.
    /// </summary>
    internal void MoveTo(double time)
    {
        _time = time;
        var activeTime = time - Delay;
        if (activeTime < -Clock.Tolerance)
        {
            if (_hasBegun)
                Rewind();
            return;
        }

        if (!_hasBegun)
        {
            _hasBegun = true;
            OnBegin();
        }

        var isAtEnd = time >= Duration - Clock.Tolerance;
        var round = isAtEnd ? Math.Max(0, Rounds - 1) : GetRoundAt(activeTime);
        var fraction = isAtEnd || Seconds <= 0 ? 1 : Math.Clamp(activeTime / Seconds - round, 0, 1);
        if (round > _round)
            OnRound(round - _round, ApplyEase(1));
        _round = round;
        Render(ApplyEase((float)fraction));

        if (isAtEnd && !IsComplete && !HasEnded)
            End();
        else if (!isAtEnd)
            IsComplete = false;
    }

    /// <summary>Restores the state before the start. The start values aren't read again.</summary>
    internal void Rewind()
    {
        _time = 0;
        _round = 0;
        IsComplete = false;
        if (_hasBegun)
            Render(Ease(time: 0, duration: 1, Eases.DefaultOvershoot, period: 0));
    }

    protected sealed override void OnStep(Clock clock) =>
        MoveTo(_time + (IsUnscaled ? Math.Min(clock.UnscaledDelta, Clock.MaxDelta) : clock.Delta));

    /// <summary>Called once before the first change, to read the start values.</summary>
    protected virtual void OnBegin()
    {
    }

    /// <summary>Called when one or more rounds have ended, before the next one is shown.</summary>
    /// <param name="endFraction">The eased progress at the end of a round.</param>
    protected virtual void OnRound(long roundCount, float endFraction)
    {
    }

    /// <param name="fraction">The eased progress. It can exceed the range from 0 to 1.</param>
    protected abstract void Render(float fraction);

    /// <summary>Without a length, an endless tween runs one round in each frame.</summary>
    private long GetRoundAt(double activeTime) => Seconds > 0 ? (long)(activeTime / Seconds) : _round + 1;

    private float ApplyEase(float fraction)
    {
        if (Repeat == Repeat.Yoyo && _round % 2 != 0)
            fraction = 1 - fraction;
        var eased = Ease(fraction, duration: 1, Eases.DefaultOvershoot, period: 0);

        // Corrects rounding errors, so that 1 is reached exactly.
        return Eases.IsEnd(eased - 1) ? 1 : eased;
    }

    private void End()
    {
        IsComplete = true;

        // Ends before the callback, which may start another tween or check this one.
        if (Sequence is null)
            Kill();
        Completed.InvokeSafely();
    }
}
