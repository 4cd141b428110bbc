using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A texture that can be drawn to instead of the window.</summary>
internal sealed unsafe class DrawTarget : IDisposable
{
    private readonly uint _target;

    /// <param name="depths">Depth buffer, or 0 for none. It is deleted with the target.</param>
    /// <param name="depthsAreTexture">Whether the depth buffer is a texture, which shaders can read.</param>
    public DrawTarget(Vector2 size, uint depths = 0, bool depthsAreTexture = false)
    {
        Size = size;
        Depths = depths;

        var width = (int)size.X;
        var height = (int)size.Y;
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Textures.Smooth(Texture);

        _target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_target, Texture, FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D, 0);
        if (depths != 0)
        {
            Rlgl.FramebufferAttach(_target, depths, FramebufferAttachType.Depth,
                depthsAreTexture ? FramebufferAttachTextureType.Texture2D : FramebufferAttachTextureType.Renderbuffer, 0);
        }
    }

    public Vector2 Size { get; }

    public uint Texture { get; }

    public uint Depths { get; }

    public void Begin() => Rlgl.EnableFramebuffer(_target);

    public void Dispose()
    {
        // This deletes the depth buffer, too.
        Rlgl.UnloadFramebuffer(_target);
        Rlgl.UnloadTexture(Texture);
    }
}
