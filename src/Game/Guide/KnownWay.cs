using System.Numerics;

namespace Game.Guide;

/// <summary>
/// Notices whether somebody needs to be shown a place. Who is on his way there doesn't, until he stands still or strays. Who
/// has read where it is and goes about something else doesn't either, until he stands about.
/// </summary>
internal sealed class KnownWay
{
    /// <summary>After work.</summary>
    private const float SecondsToLookUp = 1;

    private const float SecondsToTrust = 0.6f, SecondsToDoubt = 1.6f, SecondsToStray = 0.4f;

    /// <summary>Of each step, how much has to bring him nearer: ways wind round houses.</summary>
    private const float Share = 0.25f;

    private const float SecondsToRead = 3.5f, SecondsToWonder = 3;

    /// <summary>Of the first, who walks on after he has stood about.</summary>
    private const float LastGlance = 1;

    /// <summary>Units a second.</summary>
    private const float Standing = 0.5f;

    private Vector3? _place;
    private float _trust;
    private float _read;
    private float _stood;
    private float _work;

    public bool IsTaken { get; private set; }

    public bool IsAtWork => _work > 0;

    /// <summary>He stands about, and may not know where to go.</summary>
    public bool IsLost => _stood > SecondsToWonder;

    public bool IsRead => _read >= SecondsToRead;

    /// <param name="works">He stands there for a reason.</param>
    public void Watch(Vector3 place, Vector3 target, bool works, float seconds)
    {
        var before = _place ?? place;
        _place = place;
        var step = Vector3.Distance(before, place);
        var nearer = Vector3.Distance(before, target) - Vector3.Distance(place, target);
        var change = step > 0 && nearer > Share * step ? 1 / SecondsToTrust
            : nearer < -Share * step ? -1 / SecondsToStray : -1 / SecondsToDoubt;
        _trust = Math.Clamp(_trust + change * seconds, 0, 1);
        IsTaken = IsTaken ? _trust > 0 : _trust >= 1;
        _work = works ? SecondsToLookUp : MathF.Max(0, _work - seconds);
        _stood = IsAtWork || step > Standing * seconds ? 0 : _stood + seconds;
        _read = IsLost ? MathF.Min(_read, SecondsToRead - LastGlance) : _read + seconds;
    }
}
