using System.Numerics;

namespace Game.Guide;

/// <summary>Notices whether somebody is on his way to a place. Who stands still or strays is shown it again.</summary>
internal sealed class KnownWay
{
    private const float SecondsToTrust = 0.6f, SecondsToDoubt = 1.6f;

    /// <summary>Of each step, how much has to bring him nearer: ways wind round houses.</summary>
    private const float Share = 0.25f;

    private Vector3? _place;
    private float _trust;

    public bool IsTaken { get; private set; }

    public void Watch(Vector3 place, Vector3 target, float seconds)
    {
        var before = _place ?? place;
        _place = place;
        var step = Vector3.Distance(before, place);
        var isNearing = step > 0 && Vector3.Distance(before, target) - Vector3.Distance(place, target) > Share * step;
        _trust = Math.Clamp(_trust + (isNearing ? seconds / SecondsToTrust : -seconds / SecondsToDoubt), 0, 1);
        IsTaken = IsTaken ? _trust > 0 : _trust >= 1;
    }
}
