using System.Numerics;

namespace Game.Guide;

/// <summary>
/// Notices whether somebody needs to be shown a place. Who works or is on his way doesn't, only who has stood about for a
/// while.
/// </summary>
internal sealed class KnownWay
{
    /// <summary>After work.</summary>
    private const float SecondsToLookUp = 1;

    private const float SecondsToTrust = 0.6f;

    /// <summary>Units a second.</summary>
    private const float Standing = 0.5f;

    private Vector3? _place;
    private float _idle;
    private float _work;

    public bool IsLost { get; private set; }

    /// <summary>He has asked for the way.</summary>
    public void Lose() => (_idle, IsLost) = (float.MaxValue, true);

    /// <param name="works">He stands there for a reason.</param>
    /// <param name="goal">Where he has asked to be led: only steps towards it count.</param>
    /// <param name="patience">Seconds for which he may stand about.</param>
    /// <param name="seconds">That have passed.</param>
    public void Watch(Vector3 place, bool works, Vector3? goal, float patience, float seconds)
    {
        var before = _place ?? place;
        var step = goal is { } there ? Vector3.Distance(before, there) - Vector3.Distance(place, there)
            : Vector3.Distance(before, place);
        _place = place;
        _work = works ? SecondsToLookUp : MathF.Max(0, _work - seconds);
        var change = _work > 0 || step > Standing * seconds ? -patience / SecondsToTrust : 1;
        _idle = Math.Clamp(_idle + change * seconds, 0, patience);
        IsLost = IsLost ? _idle > 0 : _idle >= patience;
    }
}
