using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Smooth edges for machines on which multisampling costs half the frames.</summary>
internal sealed class SmoothingPass : IDisposable
{
    private readonly ShaderProgram _shader = new("smooth");
    private readonly ShaderProgram _cutOut = new("smooth", variant: "CLEAR_GROUND");
    private readonly FlatSheet _sheet = new();
    private readonly BlurPass _blur = new();
    private DrawTarget? _target;
    private bool _holdsPicture;
    private bool _isBlurred;

    /// <summary>Whether a picture of this size waits to be shown.</summary>
    public bool HasPicture(Vector2 size) => _holdsPicture && _target?.Size == size;

    /// <summary>What is drawn until <see cref="End"/> will be smoothed. The last picture must have been shown.</summary>
    public void Begin(Vector2 size)
    {
        BeginTarget(size);
        _holdsPicture = true;
    }

    public static void End() => Rlgl.DisableFramebuffer();

    /// <summary>Fills the window with what was drawn last.</summary>
    /// <param name="blur">1 shows it out of focus.</param>
    public void Show(float blur)
    {
        if (blur < 1)
            ShowSharp();
        if (blur == 0)
            return;
        if (!_isBlurred)
            _blur.Take(_target!);
        _isBlurred = true;
        _blur.Lay(blur);
    }

    private void ShowSharp()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.SetTexture("picture", 1, _target!.Texture);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>
    /// What is drawn until <see cref="Lay"/> will lie on the window, before all that is there. It takes the place of the picture,
    /// which must have been shown.
    /// </summary>
    public void BeginCutOut(Vector2 size)
    {
        BeginTarget(size);
        _holdsPicture = false;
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
        _cutOut.SetTexture("picture", 1, _target!.Texture);
        foreach (var place in places)
        {
            Rlgl.Viewport((int)place.Min.X, (int)place.Min.Y, (int)place.Width, (int)place.Height);
            _sheet.Draw();
        }

        Rlgl.Viewport(0, 0, (int)_target!.Size.X, (int)_target!.Size.Y);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _target?.Dispose();
        _blur.Dispose();
        _shader.Dispose();
        _cutOut.Dispose();
        _sheet.Dispose();
    }

    private void BeginTarget(Vector2 size)
    {
        if (_target?.Size != size)
        {
            _target?.Dispose();
            _target = new DrawTarget(size, Rlgl.LoadTextureDepth((int)size.X, (int)size.Y, true));
        }

        _target.Begin();
        _isBlurred = false;
    }
}
