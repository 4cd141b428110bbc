using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Smooth edges for machines on which multisampling costs half the frames.</summary>
internal sealed unsafe class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly FlatSheet _sheet = new();
    private uint _target;
    private uint _texture;
    private Vector2 _size;

    /// <summary>What is drawn until <see cref="End"/> is smoothed.</summary>
    public void Begin(Vector2 size)
    {
        if (size != _size)
            Resize(size);
        Rlgl.EnableFramebuffer(_target);
    }

    public void End()
    {
        Rlgl.DisableFramebuffer();
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.SetTexture("picture", 1, _texture);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Release();
        _shader.Dispose();
        _sheet.Dispose();
    }

    private void Resize(Vector2 size)
    {
        Release();
        _size = size;
        var (width, height) = ((int)size.X, (int)size.Y);
        _texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(_texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        _target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_target, _texture, FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(_target, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Renderbuffer, 0);
    }

    private void Release()
    {
        if (_target == 0)
            return;
        // The depths go with it.
        Rlgl.UnloadFramebuffer(_target);
        Rlgl.UnloadTexture(_texture);
    }
}
