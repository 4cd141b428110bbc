using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <param name="Softness">0 for a hard edge, 1 for a shape that fades from its centre on.</param>
/// <param name="Shine">0 covers what is behind, 1 adds its light to it.</param>
/// <param name="Star">0 for a round shape, 1 for a star with four points.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct SoftRim(float Softness, float Shine, float Star);

/// <param name="Across">From -1 to 1 over the shape in both directions. The shape ends where the length is 1.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct SoftVertex(Vector3 Position, Vector2 Across, SoftRim Rim, uint Rgba8);

/// <summary>Flat shapes with soft edges: round particles, lights, trails and lines.</summary>
public sealed class SoftGeometry
{
    /// <summary>Each shape has four vertices, and indices have 16 bits.</summary>
    public const int MaxQuads = ushort.MaxValue / 4;

    private SoftVertex[] _vertices = new SoftVertex[256];
    private int _count;

    public int QuadCount => _count / 4;

    public ReadOnlySpan<SoftVertex> Vertices => _vertices.AsSpan(0, _count);

    /// <summary>
    /// Adds a shape and returns its four vertices, to be filled in going round; empty if there are too many shapes.
    /// </summary>
    public Span<SoftVertex> AddQuad()
    {
        if (QuadCount == MaxQuads)
            return default;

        if (_count + 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        _count += 4;
        return _vertices.AsSpan(_count - 4, 4);
    }

    internal void Clear() => _count = 0;
}
