using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Blurs the world behind windows of the UI. The player can still recognise it.</summary>
internal sealed class BlurPass : IDisposable
{
    /// <summary>Height of the texture in which the blurred frame is stored, for all window sizes.</summary>
    private const float BlurredHeight = 360;

    /// <summary>Width of the area that is averaged for a pixel, in pixels of that texture.</summary>
    private const float BlurWidth = 2.6f;

    private readonly ShaderProgram _blurShader = new("smooth", fragment: "blur");
    private readonly ShaderProgram _overlayShader = new("smooth", fragment: "overlay");
    private readonly UnitSquare _square = new();
    private DrawTarget? _blurredFrame;

    /// <summary>Blurs a frame. <see cref="Draw"/> then draws the result.</summary>
    public void Capture(DrawTarget frame)
    {
        var size = Vector2.Max(Vector2.One, Vector2.Round(frame.Size * (BlurredHeight / frame.Size.Y)));
        if (_blurredFrame?.Size != size)
        {
            _blurredFrame?.Dispose();
            _blurredFrame = new DrawTarget(size);
        }

        BeginFlat();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        _blurredFrame.Begin();

        _blurShader.Use();
        _blurShader.Set("areaSize", new Vector2(BlurWidth) / size);

        // As linear filtering averages two pixels in each direction, these samples cover most of the area.
        _blurShader.Set("sampleCount", MathF.Ceiling(frame.Size.Y / size.Y));
        _blurShader.SetTexture("picture", 1, frame.Texture);
        _square.Draw();

        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)frame.Size.X, (int)frame.Size.Y);
        Rlgl.EnableBackfaceCulling();
    }

    /// <param name="opacity">Opacity of the blurred frame over the sharp one.</param>
    public void Draw(float opacity)
    {
        BeginFlat();
        if (opacity < 1)
            Rlgl.EnableColorBlend();

        _overlayShader.Use();
        _overlayShader.Set("opacity", opacity);
        _overlayShader.SetTexture("picture", 1, _blurredFrame!.Texture);
        _square.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _blurredFrame?.Dispose();
        _blurShader.Dispose();
        _overlayShader.Dispose();
        _square.Dispose();
    }

    private static void BeginFlat()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
    }
}
