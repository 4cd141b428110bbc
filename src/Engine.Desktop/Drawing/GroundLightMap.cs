using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Light map of the ground as the sun sees it: white where sunlight arrives. Can have a depth texture, too.</summary>
internal sealed class GroundLightMap : IDisposable
{
    private readonly int _size;
    private readonly uint _target;

    public unsafe GroundLightMap(int size)
    {
        _size = size;
        Texture = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedGrayscale, 1);
        Textures.Smooth(Texture);
        _target = CreateTarget(Texture);
    }

    /// <summary>Creates a map with a depth texture. It draws to the light map of another one, which must outlive it.</summary>
    public GroundLightMap(GroundLightMap owner)
    {
        _size = owner._size;
        Texture = owner.Texture;
        Depths = SoftwareDrawing.CreateDepthTexture(_size);
        _target = CreateTarget(Texture, Depths);
    }

    public uint Texture { get; }

    public uint Depths { get; }

    /// <summary>Makes the map the render target.</summary>
    public void Begin()
    {
        Rlgl.EnableFramebuffer(_target);
        Rlgl.Viewport(0, 0, _size, _size);
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(_target);

        // Maps with a depth texture don't own their light map.
        Rlgl.UnloadTexture(Depths != 0 ? Depths : Texture);
    }

    private static uint CreateTarget(uint lightMap, uint depths = 0)
    {
        var target = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(target);
        Attach(lightMap, FramebufferAttachType.ColorChannel0);
        if (depths != 0)
            Attach(depths, FramebufferAttachType.Depth);
        Rlgl.DisableFramebuffer();
        return target;

        void Attach(uint texture, FramebufferAttachType type) =>
            Rlgl.FramebufferAttach(target, texture, type, FramebufferAttachTextureType.Texture2D, 0);
    }
}
