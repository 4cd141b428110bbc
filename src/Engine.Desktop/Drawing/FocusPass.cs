using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Shows the world out of focus, as a lens does that looks at something nearer.</summary>
internal sealed class FocusPass : IDisposable
{
    /// <summary>What is blurred needs few pixels.</summary>
    private const int Coarseness = 4;

    /// <summary>Between two samples, as a share of the picture's height.</summary>
    private const float Gap = 0.0011f;

    private readonly ShaderProgram _blur = new("smooth", pixels: "blur");
    private readonly ShaderProgram _mix = new("smooth", pixels: "focus");
    private readonly FlatSheet _sheet = new();
    private DrawTarget? _across;
    private DrawTarget? _blurred;

    /// <summary>Fills the window.</summary>
    /// <param name="softness">0 shows the picture as it is, 1 as soft as it gets.</param>
    public void Show(DrawTarget picture, float softness)
    {
        var size = Vector2.Max(picture.Size / Coarseness, Vector2.One);
        if (_across?.Size != size)
        {
            Forget();
            (_across, _blurred) = (new DrawTarget(size), new DrawTarget(size));
        }

        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        _blur.Use();
        var gap = Gap * softness;
        Blur(picture, _across, new Vector2(gap * picture.Size.Y / picture.Size.X, 0));
        Blur(_across, _blurred!, new Vector2(0, gap));
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)picture.Size.X, (int)picture.Size.Y);
        _mix.Use();
        _mix.SetTexture("picture", 1, picture.Texture);
        _mix.SetTexture("blurred", 2, _blurred!.Texture);
        _mix.Set("softness", MathF.Min(softness * 3, 1));
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        Forget();
        _blur.Dispose();
        _mix.Dispose();
        _sheet.Dispose();
    }

    private void Blur(DrawTarget from, DrawTarget to, Vector2 gap)
    {
        to.Begin();
        _blur.SetTexture("picture", 1, from.Texture);
        _blur.Set("gap", gap);
        _sheet.Draw();
    }

    private void Forget()
    {
        _across?.Dispose();
        _blurred?.Dispose();
    }
}
