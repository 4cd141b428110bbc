using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The world slightly out of focus, behind what the player looks at: he still knows where he is.</summary>
internal sealed class BlurPass : IDisposable
{
    /// <summary>Rows of the small picture in which it blurs, whatever the size of the window.</summary>
    private const float Rows = 360;

    /// <summary>Of its pixels.</summary>
    private const float Reach = 2.6f;

    private readonly ShaderProgram _blur = new("smooth", pixels: "blur");
    private readonly ShaderProgram _lay = new("smooth", pixels: "lay");
    private readonly FlatSheet _sheet = new();
    private DrawTarget? _first;
    private DrawTarget? _second;

    /// <summary>Takes a picture as large as the window, to be laid over it.</summary>
    public void Take(DrawTarget picture)
    {
        var size = Vector2.Max(Vector2.One, Vector2.Round(picture.Size * (Rows / picture.Size.Y)));
        if (_first?.Size != size)
        {
            DisposeTargets();
            (_first, _second) = (new DrawTarget(size), new DrawTarget(size));
        }

        BeginFlat();
        _blur.Use();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        // Each reading blends two pixels a side.
        Blur(picture, _first, Vector2.One / size, MathF.Ceiling(picture.Size.Y / size.Y / 2));
        Blur(_first, _second!, new Vector2(Reach) / size, 3);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)picture.Size.X, (int)picture.Size.Y);
        Rlgl.EnableBackfaceCulling();
    }

    /// <param name="strength">Below 1, what is in the window shines through.</param>
    public void Lay(float strength)
    {
        BeginFlat();
        if (strength < 1)
            Rlgl.EnableColorBlend();
        _lay.Use();
        _lay.Set("strength", strength);
        _lay.SetTexture("picture", 1, _second!.Texture);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        DisposeTargets();
        _blur.Dispose();
        _lay.Dispose();
        _sheet.Dispose();
    }

    private static void BeginFlat()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
    }

    private void Blur(DrawTarget from, DrawTarget to, Vector2 reach, float readings)
    {
        to.Begin();
        _blur.Set("reach", reach);
        _blur.Set("readings", readings);
        _blur.SetTexture("picture", 1, from.Texture);
        _sheet.Draw();
    }

    private void DisposeTargets()
    {
        _first?.Dispose();
        _second?.Dispose();
    }
}
