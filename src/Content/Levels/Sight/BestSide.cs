namespace Content.Levels;

/// <summary>
/// Turns a camera to the side from where what the hero does looks best, but not while he walks or aims: whoever steers goes
/// where he wants to go, and whoever clicks hits what he sees.
/// </summary>
internal sealed class BestSide
{
    /// <summary>Degrees at most by which it goes round, and from one side that it tries to the next.</summary>
    private const int Round = 60, Step = 12;

    /// <summary>By how much another side has to be better: it doesn't swing to and fro.</summary>
    private const float WorthATurn = 0.6f;

    /// <summary>Seconds between two looks, and for which another side has to be better: rivals come from everywhere.</summary>
    private const float LookEvery = 0.5f, Patience = 1.4f;

    /// <summary>Seconds for which it stays on a side that it has chosen.</summary>
    private const float Rest = 6;

    /// <summary>Degrees a second.</summary>
    private const float Fastest = 20;

    /// <summary>Seconds in which a turn begins and ends.</summary>
    private const float Gentle = 0.6f;

    private float _speed;
    private float _goal;
    private float _untilLook;
    private float _wrong;

    /// <summary>The next that it tries, and the best so far.</summary>
    private int _side = -Round;

    private float _best;
    private float _least;

    /// <summary>Degrees by which it has gone round.</summary>
    public float Heading { get; private set; }

    /// <param name="isHeld">It may not turn now.</param>
    /// <param name="seconds">That have passed.</param>
    public void Turn(in FightFrame frame, GameLoop loop, bool isHeld, float seconds)
    {
        _untilLook -= seconds;
        if (isHeld)
            _side = -Round;
        else if (_untilLook <= 0 || _side > -Round)
            Look(frame, loop);
        var speed = isHeld ? 0 : Math.Clamp((_goal - Heading) / Gentle, -Fastest, Fastest);
        _speed += (speed - _speed) * Eases.Follow(seconds, Gentle / 2);
        Heading += _speed * seconds;
    }

    /// <summary>PERF: only one side in each frame; all at once would take as long as the rest of it.</summary>
    private void Look(in FightFrame frame, GameLoop loop)
    {
        if (_side == -Round)
            (_best, _least, _untilLook) = (_goal, frame.Flaws(_goal) + frame.Cover(_goal, loop) - WorthATurn, LookEvery);
        if (frame.Flaws(_side) is var flaws && flaws < _least
            && flaws + frame.Cover(_side, loop) is var all && all < _least)
            (_best, _least) = (_side, all);
        _side += Step;
        if (_side <= Round)
            return;
        _side = -Round;
        _wrong = _best == _goal ? 0 : _wrong + LookEvery;
        if (_wrong > Patience)
            (_goal, _wrong, _untilLook) = (_best, 0, Rest);
    }
}
