namespace Engine.Tweens;

/// <summary>
/// Tweens, pauses and callbacks on a common timeline. Unless another target is set, it has that of its first tween.
/// <code>
/// new Sequence()
///     .Append(door.TurnTo(new(0, 90, 0), 0.3f))
///     .Join(lamp.FadeTo(1, 0.2f))
///     .Wait(1)
///     .Call(Enter);
/// </code>
/// </summary>
public sealed class Sequence : Tween
{
    private readonly List<Part> _parts = [];
    private double _currentTime;
    private double _lastStart;

    public Sequence() : base(seconds: 0) => Ease = Eases.Get(Tweens.Ease.Linear);

    /// <summary>Starts the tween when everything added so far has ended.</summary>
    public Sequence Append(Tween tween) => Insert(Seconds, tween);

    /// <summary>Starts the tween together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    /// <summary>Starts the tween at a time in seconds after the start of the sequence.</summary>
    public Sequence Insert(double startTime, Tween tween)
    {
        if (HasBegun || tween.HasBegun || tween.Sequence is not null || tween == this)
        {
            throw new InvalidOperationException(
                "[Sequence] a tween can only be added once, before it and the sequence start");
        }

        if (double.IsInfinity(tween.Duration))
        {
            throw new ArgumentException(
                "[Sequence] an endless tween can't be added, since the sequence would never end");
        }

        tween.Sequence = this;
        Target ??= tween.Target;

        startTime = Math.Max(0, startTime);
        var index = _parts.Count;
        while (index > 0 && _parts[index - 1].Start > startTime)
            index--;
        _parts.Insert(index, new Part(startTime, tween));

        _lastStart = startTime;
        Seconds = Math.Max(Seconds, (float)(startTime + tween.Duration));
        return this;
    }

    /// <summary>Adds a pause at the end.</summary>
    public Sequence Wait(float seconds) => Append(Change.Wait(seconds));

    /// <summary>Calls back when everything added so far has ended.</summary>
    public Sequence Call(Action call) => CallAt(Seconds, call);

    /// <summary>Calls back at a time in seconds after the start of the sequence. 0 is the first update.</summary>
    public Sequence CallAt(double startTime, Action call)
    {
        var lastStart = _lastStart;
        Insert(startTime, Change.Wait(0).OnComplete(call));
        _lastStart = lastStart;
        return this;
    }

    protected override void OnRound(long roundCount, float endFraction)
    {
        Render(endFraction);
        if (Repeat == Repeat.Yoyo)
            return;

        // A long frame can contain several rounds. Each is played to its end, so that no callback is left out.
        for (var remainingRounds = roundCount; remainingRounds > 0 && !HasEnded; remainingRounds--)
        {
            for (var i = _parts.Count - 1; i >= 0; i--)
                Leave(_parts[i]);
            _currentTime = 0;
            if (remainingRounds > 1)
                Render(endFraction);
        }
    }

    protected override void Render(float fraction)
    {
        var time = Math.Clamp(fraction, 0, 1) * (double)Seconds;
        if (time >= _currentTime)
            GoForward(time);
        else
            GoBack(time);
        _currentTime = time;
    }

    protected override void OnEnded()
    {
        foreach (var part in _parts)
            part.Tween.Kill();
    }

    private void GoForward(double time)
    {
        for (var i = 0; i < _parts.Count && !HasEnded; i++)
        {
            var part = _parts[i];
            if (part.Start > time + 1e-6)
                return;
            if (part.Tween.HasEnded || part.Tween.IsComplete || part.Tween.HasLostOwner)
                continue;

            part.IsEntered = true;
            part.Tween.MoveTo(time - part.Start);
        }
    }

    private void GoBack(double time)
    {
        for (var i = _parts.Count - 1; i >= 0 && !HasEnded; i--)
        {
            var part = _parts[i];
            if (part.Start > time)
                Leave(part);
            else if (part.IsEntered && time - part.Start < part.Tween.Duration && !part.Tween.HasLostOwner)
                part.Tween.MoveTo(time - part.Start);
        }
    }

    private static void Leave(Part part)
    {
        if (part.IsEntered && !part.Tween.HasEnded && !part.Tween.HasLostOwner)
            part.Tween.Rewind();
        part.IsEntered = false;
    }

    private sealed class Part(double start, Tween tween)
    {
        public readonly double Start = start;
        public readonly Tween Tween = tween;
        public bool IsEntered;
    }
}
