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
    private DrawTarget? _small;

    /// <summary>Takes a picture as large as the window, to be laid over it.</summary>
    public void Take(DrawTarget picture)
    {
        var size = Vector2.Max(Vector2.One, Vector2.Round(picture.Size * (Rows / picture.Size.Y)));
        if (_small?.Size != size)
        {
            _small?.Dispose();
            _small = new DrawTarget(size);
        }

        BeginFlat();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        _small.Begin();
        _blur.Use();
        _blur.Set("reach", new Vector2(Reach) / size);
        // Each reading blends two pixels a side.
        _blur.Set("readings", MathF.Ceiling(picture.Size.Y / size.Y));
        _blur.SetTexture("picture", 1, picture.Texture);
        _sheet.Draw();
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
        _lay.SetTexture("picture", 1, _small!.Texture);
        _sheet.Draw();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        _small?.Dispose();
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
}
