using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A texture to draw into in place of the window.</summary>
internal sealed unsafe class DrawTarget : IDisposable
{
    private readonly uint _target;

    /// <param name="depths">A buffer for them, if there shall be any. It ends with the target.</param>
    /// <param name="depthsAreTexture">They can be read then.</param>
    public DrawTarget(Vector2 size, uint depths = 0, bool depthsAreTexture = false)
    {
        Size = size;
        Depths = depths;
        var (width, height) = ((int)size.X, (int)size.Y);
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
        // The depths go with it.
        Rlgl.UnloadFramebuffer(_target);
        Rlgl.UnloadTexture(Texture);
    }
}
