using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Smooths edges in a post-processing pass, for machines on which multisampling would halve the frame rate. On all machines,
/// it also blurs the world while that is out of focus.
/// </summary>
internal sealed class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly ShaderProgram _cutOutShader = new("smooth", variant: "CLEAR_GROUND");
    private readonly UnitSquare _square = new();
    private readonly BlurPass _blurPass = new();
    private DrawTarget? _target;
    private bool _holdsFrame;
    private bool _isBlurred;

    /// <summary>Whether there is a frame of this size to show. It can be shown several times.</summary>
    public bool HasFrame(Vector2 size) => _holdsFrame && _target?.Size == size;

    /// <summary>
    /// Redirects all drawing until <see cref="End"/> to a texture. The last frame in it must have been shown.
    /// </summary>
    public void Begin(Vector2 size)
    {
        BeginTarget(size);
        _holdsFrame = true;
    }

    public static void End() => Rlgl.DisableFramebuffer();

    /// <summary>Draws the last frame to the window, with smooth edges.</summary>
    /// <param name="blur">From 0 (sharp) to 1 (out of focus).</param>
    public void Show(float blur)
    {
        if (blur < 1)
            ShowSharp();
        if (blur == 0)
            return;

        if (!_isBlurred)
            _blurPass.Capture(_target!);
        _isBlurred = true;
        _blurPass.Draw(blur);
    }

    private void ShowSharp()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.SetTexture("picture", 1, _target!.Texture);
        _square.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>
    /// Redirects all drawing to the same texture, which is transparent at first. <see cref="DrawOver"/> then draws it over the
    /// window. The last frame in it must have been shown.
    /// </summary>
    public void BeginCutOut(Vector2 size)
    {
        BeginTarget(size);
        _holdsFrame = false;
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    /// <param name="areas">
    /// Areas that contain everything that was drawn, in pixels from the bottom left. Only these are copied.
    /// </param>
    public void DrawOver(IEnumerable<Rect> areas)
    {
        End();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);

        _cutOutShader.Use();
        _cutOutShader.SetTexture("picture", 1, _target!.Texture);
        foreach (var area in areas)
        {
            Rlgl.Viewport((int)area.Min.X, (int)area.Min.Y, (int)area.Width, (int)area.Height);
            _square.Draw();
        }

        Rlgl.Viewport(0, 0, (int)_target!.Size.X, (int)_target!.Size.Y);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _target?.Dispose();
        _blurPass.Dispose();
        _shader.Dispose();
        _cutOutShader.Dispose();
        _square.Dispose();
    }

    private void BeginTarget(Vector2 size)
    {
        if (_target?.Size != size)
        {
            _target?.Dispose();
            _target = new DrawTarget(size, Rlgl.LoadTextureDepth((int)size.X, (int)size.Y, useRenderBuffer: true));
        }

        _target.Begin();
        _isBlurred = false;
    }
}
