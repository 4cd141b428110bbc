using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A square of what the sun sees: white where its light reaches the ground, and depths on demand.</summary>
internal sealed class SunMap : IDisposable
{
    private readonly int _size;
    private readonly uint _target;

    public unsafe SunMap(int size)
    {
        _size = size;
        Sheet = Rlgl.LoadTexture(null, size, size, PixelFormat.UncompressedGrayscale, 1);
        Textures.Smooth(Sheet);
        _target = Target(Sheet);
    }

    /// <summary>Has depths as well, and draws on the sheet of another map, which must outlive it.</summary>
    public SunMap(SunMap lender)
    {
        _size = lender._size;
        Sheet = lender.Sheet;
        Depths = SoftwareDrawing.LoadDepths(_size);
        _target = Target(Sheet, Depths);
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
        // Only a map with depths has borrowed its sheet.
        Rlgl.UnloadTexture(Depths != 0 ? Depths : Sheet);
    }

    private static uint Target(uint sheet, uint depths = 0)
    {
        var target = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(target);
        Attach(sheet, FramebufferAttachType.ColorChannel0);
        if (depths != 0)
            Attach(depths, FramebufferAttachType.Depth);
        Rlgl.DisableFramebuffer();
        return target;

        void Attach(uint texture, FramebufferAttachType type) =>
            Rlgl.FramebufferAttach(target, texture, type, FramebufferAttachTextureType.Texture2D, 0);
    }
}
