using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <param name="Softness">0 has a hard rim, 1 fades from the middle on.</param>
/// <param name="Shine">0 covers what is behind, 1 adds its light to it.</param>
/// <param name="Star">1 draws the sides in until four points are left.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct SoftRim(float Softness, float Shine, float Star);

/// <param name="Across">From -1 to 1 over the shape in both directions; it ends where the length is 1.</param>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct SoftVertex(Vector3 Position, Vector2 Across, SoftRim Rim, uint Rgba8);

/// <summary>Flat shapes with soft rims that face the camera: round particles, trails and lines.</summary>
public sealed class SoftGeometry
{
    /// <summary>Each shape has four corners, and the graphics card counts corners in 16 bits.</summary>
    public const int MostQuads = ushort.MaxValue / 4;

    private SoftVertex[] _vertices = new SoftVertex[256];
    private int _count;

    public int QuadCount => _count / 4;

    public ReadOnlySpan<SoftVertex> Vertices => _vertices.AsSpan(0, _count);

    /// <summary>Room for the four corners of one more shape, in a circle; empty when the picture is full of them.</summary>
    public Span<SoftVertex> AddQuad()
    {
        if (QuadCount == MostQuads)
            return default;
        if (_count + 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        _count += 4;
        return _vertices.AsSpan(_count - 4, 4);
    }

    internal void Clear() => _count = 0;
}
