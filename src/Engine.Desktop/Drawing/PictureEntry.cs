using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The texture of a picture in <see cref="PictureTextures"/>, and what is needed to render it again.</summary>
internal sealed unsafe class PictureEntry
{
    public uint Texture { get; set; }

    public uint Target { get; private set; }

    /// <summary>Fraction of its full size at which the picture was rendered.</summary>
    public float Fraction { get; set; }

    public long LastUsedFrame { get; set; }

    public PortraitCamera? Camera { get; set; }

    public void CreateTarget(int width, int height, bool hasDepths = false)
    {
        Texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Textures.Smooth(Texture);
        Target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(Target, Texture, FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D, 0);
        if (hasDepths)
        {
            var depths = Rlgl.LoadTextureDepth(width, height, useRenderBuffer: true);
            Rlgl.FramebufferAttach(Target, depths, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        }
    }

    public void Release()
    {
        ReleaseTarget();
        if (Texture != 0)
            Rlgl.UnloadTexture(Texture);
        Texture = 0;
    }

    /// <summary>Deletes the render target with its depth buffer, but not the texture.</summary>
    public void ReleaseTarget()
    {
        if (Target != 0)
            Rlgl.UnloadFramebuffer(Target);
        Target = 0;
    }
}
