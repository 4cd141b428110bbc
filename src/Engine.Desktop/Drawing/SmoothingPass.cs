using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Smooth edges for machines on which multisampling costs half the frames.</summary>
internal sealed unsafe class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly FlatSheet _sheet = new();
    private readonly uint[] _targets = new uint[2];
    private readonly uint[] _textures = new uint[2];
    private Vector2 _size;
    private int _turn;

    /// <summary>Whether a picture of this size waits to be shown.</summary>
    public bool HasPicture(Vector2 size) => _size == size;

    /// <summary>What is drawn until <see cref="End"/> will be smoothed. The last picture can still be shown.</summary>
    public void Begin(Vector2 size)
    {
        if (size != _size)
            Resize(size);
        _turn = 1 - _turn;
        Rlgl.EnableFramebuffer(_targets[_turn]);
    }

    public static void End() => Rlgl.DisableFramebuffer();

    /// <summary>Fills the window with what was drawn last.</summary>
    public void Show()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.SetTexture("picture", 1, _textures[_turn]);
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
        for (var i = 0; i < 2; i++)
            (_targets[i], _textures[i]) = Make((int)size.X, (int)size.Y);
    }

    private static (uint Target, uint Texture) Make(int width, int height)
    {
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        var target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, texture, FramebufferAttachType.ColorChannel0,
            FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(target, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth,
            FramebufferAttachTextureType.Renderbuffer, 0);
        return (target, texture);
    }

    private void Release()
    {
        if (_targets[0] == 0)
            return;
        for (var i = 0; i < 2; i++)
        {
            // The depths go with it.
            Rlgl.UnloadFramebuffer(_targets[i]);
            Rlgl.UnloadTexture(_textures[i]);
        }
    }
}
