using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A corner of a mesh. Kept small, as there are about a million. The layout must match the vertex shaders.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Vertex
{
    /// <summary>A normal has ten bits for each axis, one of them for the sign. This value stands for 1.</summary>
    private const int One = 511;

    private readonly uint _normal;

    public Vertex(Vector3 position, Vector3 normal, uint rgba8)
    {
        Position = position;
        Normal = normal;
        Rgba8 = rgba8;
    }

    public Vector3 Position { get; init; }

    /// <summary>Accurate to a tenth of a degree.</summary>
    public Vector3 Normal
    {
        get => new Vector3(Part(0), Part(10), Part(20)) / One;
        init => _normal = Bits(value.X) | Bits(value.Y) << 10 | Bits(value.Z) << 20;
    }

    public uint Rgba8 { get; init; }

    private static uint Bits(float part) => (uint)(int)MathF.Round(part * One) & 0x3FF;

    /// <summary>One axis of the normal. Shifted to the top and back, since that extends its sign.</summary>
    private int Part(int shift) => (int)(_normal << 22 - shift) >> 22;
}
