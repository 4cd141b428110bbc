using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>Detects objects that have looked the same for a while, so that nothing has to announce its movements.</summary>
public sealed class ChangeDetector
{
    /// <summary>Frames without any change after which an object counts as resting.</summary>
    private const int MinRestFrames = 12;

    /// <summary>
    /// Largest value of <see cref="_requiredFrames"/>. An object that moves again is watched four times as long
    /// the next time, as legs may stop for a moment only.
    /// </summary>
    private const int MaxRestFrames = 3000;

    /// <summary>
    /// Objects come to rest only every so many frames, all at once, so that their cached picture is drawn less often.
    /// </summary>
    private const int RestInterval = 16;

    private long _unchangedSince;
    private long _lastFrame;
    private int _requiredFrames = MinRestFrames;
    private bool _isAtRest;

    /// <summary>Hash of everything that makes up the object's look.</summary>
    internal ulong LookHash { get; private set; }

    /// <summary>Must be called in every frame: after a gap, the count starts again.</summary>
    /// <returns>Whether the object has looked the same for long enough.</returns>
    internal bool Update(in PlacedMesh placed, long frame)
    {
        var hash = ComputeLookHash(placed);
        if (hash != LookHash && _isAtRest)
            _requiredFrames = Math.Min(_requiredFrames * 4, MaxRestFrames);
        if (hash != LookHash || _lastFrame < frame - 1)
        {
            LookHash = hash;
            _unchangedSince = frame;
        }

        _lastFrame = frame;

        // Rounded down to the last frame in which objects may come to rest.
        _isAtRest = _unchangedSince + _requiredFrames <= frame - frame % RestInterval;
        return _isAtRest;
    }

    private static ulong ComputeLookHash(in PlacedMesh placed)
    {
        var tint = placed.Tint;
        var glow = placed.Glow;
        var meshHash = (uint)RuntimeHelpers.GetHashCode(placed.Mesh);
        var materialHash = (uint)RuntimeHelpers.GetHashCode(placed.Material);
        var hash = (ulong)meshHash << 32 | materialHash;

        // Only the matrix of the instance is set: three vectors of 16 bytes, so six numbers. The rim light is left out, since it
        // only changes together with the material.
        var instance = MemoryMarshal.Cast<MeshInstance, ulong>(new ReadOnlySpan<MeshInstance>(in placed.Instance));
        hash = Mix(hash, instance[..6]);
        hash = Mix(hash, MemoryMarshal.Cast<Color, ulong>(new ReadOnlySpan<Color>(in tint)));
        return Mix(hash, MemoryMarshal.Cast<Color, ulong>(new ReadOnlySpan<Color>(in glow)));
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
