using System.Numerics;

namespace Game.Guide;

/// <summary>
/// Notices whether somebody needs to be shown a place. Who is on his way there doesn't, until he stands still or strays. Who
/// has read where it is and goes about something else doesn't either, until he stands about.
/// </summary>
internal sealed class KnownWay
{
    private const float SecondsToTrust = 0.6f, SecondsToDoubt = 1.6f, SecondsToStray = 0.4f;

    /// <summary>Of each step, how much has to bring him nearer: ways wind round houses.</summary>
    private const float Share = 0.25f;

    private const float SecondsToRead = 3.5f, SecondsToWonder = 2.5f;

    /// <summary>Units a second.</summary>
    private const float Standing = 0.5f;

    private Vector3? _place;
    private float _trust;
    private float _read;
    private float _stood;

    public bool IsTaken { get; private set; }

    public bool IsRead => _read >= SecondsToRead;

    /// <param name="isBusy">He stands there for a reason.</param>
    public void Watch(Vector3 place, Vector3 target, bool isBusy, float seconds)
    {
        var before = _place ?? place;
        _place = place;
        var step = Vector3.Distance(before, place);
        var nearer = Vector3.Distance(before, target) - Vector3.Distance(place, target);
        var change = step > 0 && nearer > Share * step ? 1 / SecondsToTrust
            : nearer < -Share * step ? -1 / SecondsToStray : -1 / SecondsToDoubt;
        _trust = Math.Clamp(_trust + change * seconds, 0, 1);
        IsTaken = IsTaken ? _trust > 0 : _trust >= 1;
        _stood = isBusy || step > Standing * seconds ? 0 : _stood + seconds;
        _read = _stood > SecondsToWonder ? 0 : _read + seconds;
    }
}
