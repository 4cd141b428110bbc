using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>What the graphics card needs to know of one copy of a mesh. The layout is that of the vertex shaders.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct MeshInstance
{
    /// <summary>The columns of the world matrix that give x, y and z.</summary>
    public Vector4 X;
    public Vector4 Y;
    public Vector4 Z;

    public uint Tint;
    public uint Glow;

    /// <summary>Sway in the wind, own light, light at the rim and whether it is cut open, a byte each.</summary>
    public uint Traits;

    public void Place(in Matrix4x4 world)
    {
        X = new Vector4(world.M11, world.M21, world.M31, world.M41);
        Y = new Vector4(world.M12, world.M22, world.M32, world.M42);
        Z = new Vector4(world.M13, world.M23, world.M33, world.M43);
    }
}
