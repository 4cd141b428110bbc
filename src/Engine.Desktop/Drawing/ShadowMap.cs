using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A square depth texture of what the sun sees. Everything behind that is in the shadow.</summary>
internal sealed class ShadowMap : IDisposable
{
    private readonly uint _target;

    public ShadowMap(int size)
    {
        Size = size;
        Texture = SoftwareDrawing.CreateDepthTexture(size);
        _target = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_target);
        Rlgl.FramebufferAttach(_target, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
    }

    public int Size { get; }

    public uint Texture { get; }

    /// <summary>Clears the map and makes it the render target.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(_target);
        Rlgl.Viewport(0, 0, Size, Size);
        Rlgl.ClearScreenBuffers();
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(_target);
        Rlgl.UnloadTexture(Texture);
    }
}
