using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The world out of focus, behind what the player looks at.</summary>
internal sealed class BlurPass : IDisposable
{
    /// <summary>Rows of the small picture in which it blurs, whatever the size of the window.</summary>
    private const float Rows = 180;

    /// <summary>Of its pixels, in each turn.</summary>
    private const float Reach = 2.2f;

    private readonly ShaderProgram _shader = new("smooth", pixels: "blur");
    private readonly FlatSheet _sheet = new();
    private DrawTarget? _first;
    private DrawTarget? _second;

    /// <summary>Lays the blurred picture over the window.</summary>
    /// <param name="strength">Below 1, what is there shines through.</param>
    public void Lay(uint picture, Vector2 size, float strength)
    {
        var small = Vector2.Max(Vector2.One, Vector2.Round(size * (Rows / size.Y)));
        if (_first?.Size != small)
        {
            DisposeTargets();
            (_first, _second) = (new DrawTarget(small), new DrawTarget(small));
        }

        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        _shader.Use();
        _shader.Set("strength", 1f);
        Rlgl.Viewport(0, 0, (int)small.X, (int)small.Y);
        // Each reading blends two pixels a side.
        Draw(picture, _first, Vector2.One / small, MathF.Ceiling(size.Y / small.Y / 2));
        Draw(_first.Texture, _second!, new Vector2(Reach) / small, 3);
        Draw(_second!.Texture, _first, new Vector2(Reach) / small, 3);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        if (strength < 1)
            Rlgl.EnableColorBlend();
        _shader.Set("strength", strength);
        DrawSheet(_first.Texture, Vector2.Zero, 1);
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        DisposeTargets();
        _shader.Dispose();
        _sheet.Dispose();
    }

    private void Draw(uint picture, DrawTarget target, Vector2 reach, float readings)
    {
        target.Begin();
        DrawSheet(picture, reach, readings);
    }

    private void DrawSheet(uint picture, Vector2 reach, float readings)
    {
        _shader.Set("reach", reach);
        _shader.Set("readings", readings);
        _shader.SetTexture("picture", 1, picture);
        _sheet.Draw();
    }

    private void DisposeTargets()
    {
        _first?.Dispose();
        _second?.Dispose();
    }
}
