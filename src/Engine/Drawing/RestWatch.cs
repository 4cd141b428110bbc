using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Notices when a thing has looked the same for a while. Nobody has to say what moves.</summary>
public sealed class RestWatch
{
    /// <summary>A thing rests when it has looked the same in so many pictures.</summary>
    private const int ShortestWatch = 12;

    /// <summary>
    /// The same for legs that stop now and then: whatever goes on again is watched four times as long next time.
    /// </summary>
    private const int LongestWatch = 3000;

    /// <summary>Whatever comes to rest within so many pictures does so in the same one.</summary>
    private const int Together = 16;

    private long _since;
    private long _last;
    private int _watch = ShortestWatch;
    private bool _rests;

    /// <summary>Differs once the thing looks otherwise.</summary>
    internal ulong Look { get; private set; }

    /// <summary>Asked in each picture; a single one without the question begins the watch anew.</summary>
    internal bool Rests(in PlacedMesh thing, long picture)
    {
        var look = LookOf(thing);
        if (look != Look && _rests)
            _watch = Math.Min(_watch * 4, LongestWatch);
        if (look != Look || _last < picture - 1)
            (Look, _since) = (look, picture);
        _last = picture;
        return _rests = _since + _watch <= picture - picture % Together;
    }

    private static ulong LookOf(in PlacedMesh thing)
    {
        var (tint, glow) = (thing.Tint, thing.Glow);
        var look = (ulong)(uint)RuntimeHelpers.GetHashCode(thing.Mesh) << 32 | (uint)RuntimeHelpers.GetHashCode(thing.Material);
        look = Mix(look, MemoryMarshal.Cast<MeshInstance, ulong>(new ReadOnlySpan<MeshInstance>(in thing.Place))[..6]);
        look = Mix(look, MemoryMarshal.Cast<Color, ulong>(new ReadOnlySpan<Color>(in tint)));
        return Mix(look, MemoryMarshal.Cast<Color, ulong>(new ReadOnlySpan<Color>(in glow)));
    }

    private static ulong Mix(ulong sum, ReadOnlySpan<ulong> parts)
    {
        foreach (var part in parts)
        {
            sum = (sum ^ part) * 0x9E3779B97F4A7C15;
            sum ^= sum >> 32;
        }

        return sum;
    }
}
