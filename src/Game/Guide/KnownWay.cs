using System.Numerics;

namespace Game.Guide;

/// <summary>Notices whether somebody is on his way to a place. Who stands still is shown it again, and who strays at once.</summary>
internal sealed class KnownWay
{
    private const float SecondsToTrust = 0.6f, SecondsToDoubt = 1.6f, SecondsToStray = 0.4f;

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
        var nearer = Vector3.Distance(before, target) - Vector3.Distance(place, target);
        var change = step > 0 && nearer > Share * step ? 1 / SecondsToTrust
            : nearer < -Share * step ? -1 / SecondsToStray : -1 / SecondsToDoubt;
        _trust = Math.Clamp(_trust + change * seconds, 0, 1);
        IsTaken = IsTaken ? _trust > 0 : _trust >= 1;
    }
}
