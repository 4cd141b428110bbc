using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Smooth edges for machines on which multisampling costs half the frames.</summary>
internal sealed class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly FlatSheet _sheet = new();
    private readonly DrawTarget?[] _targets = new DrawTarget?[2];
    private int _turn;

    /// <summary>Whether a picture of this size waits to be shown.</summary>
    public bool HasPicture(Vector2 size) => _targets[_turn]?.Size == size;

    /// <summary>What is drawn until <see cref="End"/> will be smoothed. The last picture can still be shown.</summary>
    public void Begin(Vector2 size)
    {
        _turn = 1 - _turn;
        if (_targets[_turn]?.Size != size)
        {
            Release();
            // Nobody needs the depths of the last picture.
            var depths = Rlgl.LoadTextureDepth((int)size.X, (int)size.Y, true);
            for (var i = 0; i < _targets.Length; i++)
                _targets[i] = new DrawTarget(size, depths);
        }

        _targets[_turn]!.Begin();
    }

    public static void End() => Rlgl.DisableFramebuffer();

    /// <summary>Fills the window with what was drawn last.</summary>
    public void Show()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.SetTexture("picture", 1, _targets[_turn]!.Texture);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Release();
        _shader.Dispose();
        _sheet.Dispose();
    }

    private void Release()
    {
        foreach (var target in _targets)
            target?.Dispose();
    }
}
