using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A square of what the sun sees: white where its light reaches the ground, and depths on demand.</summary>
internal sealed class SunMap : IDisposable
{
    private readonly int _size;
    private readonly uint _target;

    public unsafe SunMap(int size, bool hasDepths)
    {
        _size = size;
        Sheet = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedGrayscale, 1);
        Rlgl.TextureParameters(Sheet, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Sheet, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Sheet, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(Sheet, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        _target = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_target);
        Attach(Sheet, FramebufferAttachType.ColorChannel0);
        if (hasDepths)
        {
            Depths = GraphicsDriver.LoadDepths(size);
            Attach(Depths, FramebufferAttachType.Depth);
        }

        Rlgl.DisableFramebuffer();

        void Attach(uint texture, FramebufferAttachType type) =>
            Rlgl.FramebufferAttach(_target, texture, type, FramebufferAttachTextureType.Texture2D, 0);
    }

    public uint Sheet { get; }

    public uint Depths { get; }

    /// <summary>Makes it what is drawn into.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(_target);
        Rlgl.Viewport(0, 0, _size, _size);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(_target);
        Rlgl.UnloadTexture(Sheet);
        if (Depths != 0)
            Rlgl.UnloadTexture(Depths);
    }
}
