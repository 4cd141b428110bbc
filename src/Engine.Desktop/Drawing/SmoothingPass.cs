using System.Numerics;
using Engine.Ui;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Smooth edges for machines on which multisampling costs half the frames.</summary>
internal sealed class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly ShaderProgram _cutOut = new("smooth", variant: "CLEAR_GROUND");
    private readonly FlatSheet _sheet = new();
    private readonly DrawTarget?[] _targets = new DrawTarget?[2];
    private int _turn;

    /// <summary>Free until the next picture is drawn.</summary>
    private DrawTarget Waiting => _targets[1 - _turn]!;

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

    /// <summary>What is drawn until <see cref="Lay"/> will lie on the window, before all that is there.</summary>
    public void BeginCutOut()
    {
        Waiting.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <param name="places">All that was drawn lies there, in pixels from the bottom left. The rest is left alone.</param>
    public void Lay(IEnumerable<Rect> places)
    {
        End();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _cutOut.Use();
        _cutOut.SetTexture("picture", 1, Waiting.Texture);
        foreach (var place in places)
        {
            Rlgl.Viewport((int)place.Min.X, (int)place.Min.Y, (int)place.Width, (int)place.Height);
            _sheet.Draw();
        }

        Rlgl.Viewport(0, 0, (int)Waiting.Size.X, (int)Waiting.Size.Y);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Release();
        _shader.Dispose();
        _cutOut.Dispose();
        _sheet.Dispose();
    }

    private void Release()
    {
        foreach (var target in _targets)
            target?.Dispose();
    }
}
