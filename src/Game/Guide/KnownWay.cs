using System.Numerics;

namespace Game.Guide;

/// <summary>
/// Notices whether somebody needs to be shown a place. Who works or is on his way there doesn't, only who has stood about or
/// strayed for a while.
/// </summary>
internal sealed class KnownWay
{
    /// <summary>After work.</summary>
    private const float SecondsToLookUp = 1;

    private const float SecondsToTrust = 0.6f;

    /// <summary>Of each step, how much has to bring him nearer: ways wind round houses.</summary>
    private const float Share = 0.25f;

    /// <summary>Who goes elsewhere may have something in mind: so much less does it count than standing about.</summary>
    private const float Straying = 0.3f;

    /// <summary>Units a second.</summary>
    private const float Standing = 0.5f;

    private Vector3? _place;
    private float _idle;
    private float _work;

    public bool IsLost { get; private set; }

    /// <param name="works">He stands there for a reason.</param>
    /// <param name="patience">Seconds for which he may stand about.</param>
    /// <param name="seconds">That have passed.</param>
    public void Watch(Vector3 place, Vector3 target, bool works, float patience, float seconds)
    {
        var before = _place ?? place;
        _place = place;
        var step = Vector3.Distance(before, place);
        var nearer = Vector3.Distance(before, target) - Vector3.Distance(place, target);
        _work = works ? SecondsToLookUp : MathF.Max(0, _work - seconds);
        var change = _work > 0 || (step > 0 && nearer > Share * step) ? -patience / SecondsToTrust
            : step > Standing * seconds ? Straying : 1;
        _idle = Math.Clamp(_idle + change * seconds, 0, patience);
        IsLost = IsLost ? _idle > 0 : _idle >= patience;
    }
}
