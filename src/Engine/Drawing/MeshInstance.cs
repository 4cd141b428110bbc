using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>What the graphics card needs to know of one instance of a mesh. The layout must match the vertex shaders.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshInstance
{
    /// <summary>
    /// The first three columns of the world matrix: the dot product with a position gives its x, y and z in the world.
    /// </summary>
    public Vector4 X;
    public Vector4 Y;
    public Vector4 Z;

    public uint Tint;
    public uint Glow;

    /// <summary>Four bytes: sway, emission, rim light and whether it is cut open.</summary>
    public uint Traits;

    public void SetWorldMatrix(in Matrix4x4 world)
    {
        X = new Vector4(world.M11, world.M21, world.M31, world.M41);
        Y = new Vector4(world.M12, world.M22, world.M32, world.M42);
        Z = new Vector4(world.M13, world.M23, world.M33, world.M43);
    }

    public readonly Matrix4x4 GetWorldMatrix() => new(
        X.X, Y.X, Z.X, 0,
        X.Y, Y.Y, Z.Y, 0,
        X.Z, Y.Z, Z.Z, 0,
        X.W, Y.W, Z.W, 1);
}
