using Engine.Loop;

namespace Engine.Tweens;

public enum Repeat
{
    /// <summary>Each round begins where the first one did.</summary>
    Restart,

    /// <summary>There and back.</summary>
    Yoyo,
}

/// <summary>
/// A change over time. It runs by itself from the frame after the one in which it is made, unless it becomes part of a
/// <see cref="Sequence"/>:
/// <code>
/// coin.Transform.MoveTo(chest, 0.4f).Eased(Ease.InBack).OnComplete(Land);
/// </code>
/// The makers are in <see cref="Change"/>, <see cref="TransformTweens"/> and <see cref="LookTweens"/>, the settings in
/// <see cref="TweenSettings"/>.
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

    /// <summary>What the tween changes; all tweens of a target can be killed together.</summary>
    public object? Target { get; internal set; }

    /// <summary>Another name to kill it by.</summary>
    public object? Id { get; internal set; }

    /// <summary>Seconds from the start to the end, with delay and rounds; infinite for an endless one.</summary>
    public double Duration => Delay + (Rounds == Endless ? double.PositiveInfinity : (double)Seconds * Rounds);

    /// <summary>True once it has reached its end by itself or by <see cref="Complete"/>.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Seconds of one round.</summary>
    internal float Seconds { get; private protected set; }

    internal float Delay { get; set; }

    internal int Rounds { get; set; } = 1;

    internal Repeat Repeat { get; set; }

    internal EaseFunction Ease { get; set; } = Eases.Default;

    internal bool IsUnscaled { get; set; }

    internal Action? Completed { get; set; }

    /// <summary>Set while it runs inside a sequence, which then keeps its time.</summary>
    internal Sequence? Sequence { get; set; }

    internal bool HasBegun => _hasBegun;

    /// <summary>Kills every tween with this target or id, where it is.</summary>
    public static void KillAll(object targetOrId) =>
        GameLoop.Current.Module<TweenRunner>().KillAll(targetOrId);

    /// <summary>Jumps to the end, with everything that would have been called on the way.</summary>
    public void Complete()
    {
        if (IsOver)
            return;
        var end = Rounds == Endless ? Delay + (_round + 1) * (double)Seconds : Duration;
        if (Rounds == Endless)
            Rounds = (int)_round + 1;
        MoveTo(end);
    }

    /// <summary>Goes to a time since the start, delay included. A sequence moves its tweens backwards too.</summary>
    internal void MoveTo(double time)
    {
        _time = time;
        var active = time - Delay;
        if (active < -Clock.Rounding)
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

        var isAtEnd = time >= Duration - Clock.Rounding;
        var round = isAtEnd ? Math.Max(0, Rounds - 1) : Seconds > 0 ? (long)(active / Seconds) : _round + 1;
        var share = isAtEnd || Seconds <= 0 ? 1 : Math.Clamp(active / Seconds - round, 0, 1);
        if (round > _round)
            OnRound(round - _round, Eased(1));
        _round = round;
        Render(Eased((float)share));
        if (isAtEnd && !IsComplete && !IsOver)
            End();
        else if (!isAtEnd)
            IsComplete = false;
    }

    /// <summary>Back to the state before the start; the values that it began with stay known.</summary>
    internal void Rewind()
    {
        _time = 0;
        _round = 0;
        IsComplete = false;
        if (_hasBegun)
            Render(Ease(0, 1, Eases.UsualOvershoot, 0));
    }

    protected sealed override void OnStep(Clock clock) =>
        MoveTo(_time + (IsUnscaled ? Math.Min(clock.UnscaledDelta, Clock.LongestDelta) : clock.Delta));

    /// <summary>Once, before the first change: the place to read what the tween starts from.</summary>
    protected virtual void OnBegin()
    {
    }

    /// <summary>One or more rounds are over, and the next one is about to be shown.</summary>
    protected virtual void OnRound(long passed, float end)
    {
    }

    /// <param name="share">How much of the change is done, eased: it may leave the range from 0 to 1.</param>
    protected abstract void Render(float share);

    private float Eased(float share)
    {
        if (Repeat == Repeat.Yoyo && _round % 2 != 0)
            share = 1 - share;
        var eased = Ease(share, 1, Eases.UsualOvershoot, 0);
        // Whoever waits for 1 shall see 1.
        return Eases.IsEnd(eased - 1) ? 1 : eased;
    }

    private void End()
    {
        IsComplete = true;
        // Over before the call, so that the call may start the next one or look at this one.
        if (Sequence is null)
            Kill();
        Completed.Tell();
    }
}
