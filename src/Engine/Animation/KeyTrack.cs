using System.Collections;
using Engine.Tweens;

namespace Engine.Animation;

/// <summary>
/// Keyframes. Values change smoothly between them, without overshooting and without stopping at intermediate keys. A
/// key with an ease is approached by that ease instead.
/// </summary>
public abstract class KeyTrack : IEnumerable
{
    private readonly List<Key> _keys = [];
    private Vector4[]? _slopes;

    public bool IsEmpty => _keys.Count == 0;

    public float LastTime => IsEmpty ? 0 : _keys[^1].Time;

    /// <summary>Whether the end continues smoothly into the beginning.</summary>
    internal bool Loops { get; set; }

    IEnumerator IEnumerable.GetEnumerator() => _keys.GetEnumerator();

    internal Vector4 At(float time)
    {
        if (_keys.Count == 0)
            return default;

        _slopes ??= FindSlopes();
        var nextIndex = 0;
        while (nextIndex < _keys.Count && _keys[nextIndex].Time <= time)
            nextIndex++;

        if (nextIndex == 0)
            return _keys[0].Value;
        if (nextIndex == _keys.Count)
            return _keys[^1].Value;

        var from = _keys[nextIndex - 1];
        var to = _keys[nextIndex];
        var span = to.Time - from.Time;
        var fraction = (time - from.Time) / span;
        return to.Ease == Ease.Unset
            ? Hermite(from.Value, _slopes[nextIndex - 1] * span, to.Value, _slopes[nextIndex] * span, fraction)
            : from.Value + (to.Value - from.Value) * Eases.At(to.Ease, fraction);
    }

    protected void AddKey(float time, Vector4 value, Ease ease)
    {
        var index = _keys.Count;
        while (index > 0 && _keys[index - 1].Time > time)
            index--;
        _keys.Insert(index, new Key(time, value, ease));
        _slopes = null;
    }

    /// <summary>A cubic curve between two values with the given slopes at its ends.</summary>
    private static Vector4 Hermite(Vector4 from, Vector4 slopeFrom, Vector4 to, Vector4 slopeTo, float t)
    {
        var t2 = t * t;
        var t3 = t * t * t;
        return from * (2 * t3 - 3 * t2 + 1) + slopeFrom * (t3 - 2 * t2 + t)
            + to * (3 * t2 - 2 * t3) + slopeTo * (t3 - t2);
    }

    private Vector4[] FindSlopes()
    {
        var slopes = new Vector4[_keys.Count];
        for (var i = 1; i < slopes.Length - 1; i++)
            slopes[i] = SlopeAt(SlopeAfter(i - 1), SlopeAfter(i));

        if (Loops && slopes.Length > 2)
        {
            var slopeAtSeam = SlopeAt(SlopeAfter(slopes.Length - 2), SlopeAfter(0));
            slopes[0] = slopeAtSeam;
            slopes[^1] = slopeAtSeam;
        }

        return slopes;
    }

    /// <summary>The slope of the straight line from a key to the next one.</summary>
    private Vector4 SlopeAfter(int index) =>
        (_keys[index + 1].Value - _keys[index].Value) / Math.Max(1e-6f, _keys[index + 1].Time - _keys[index].Time);

    /// <summary>
    /// The slope at a key: zero at turning points, otherwise the harmonic mean of both sides, which never overshoots.
    /// </summary>
    private static Vector4 SlopeAt(Vector4 before, Vector4 after)
    {
        return new Vector4(Mean(before.X, after.X), Mean(before.Y, after.Y), Mean(before.Z, after.Z),
            Mean(before.W, after.W));

        static float Mean(float a, float b) => a * b <= 0 ? 0 : 2 * a * b / (a + b);
    }

    private readonly record struct Key(float Time, Vector4 Value, Ease Ease);
}
