using System.Numerics;
using Engine.Desktop.Drawing;
using Engine.Ui.Painting;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>
/// A picture of all that stands still of the UI. Without a graphics card the UI takes up to a quarter of a frame's time,
/// though little of it changes from one to the next.
/// </summary>
internal sealed class KeptUi : IDisposable
{
    private readonly UiLayer _layer = new();
    private readonly ShaderProgram _shader = new("soften", pixels: "restore");
    private readonly FlatSheet _sheet = new();
    private (ulong Parts, Vector2 Size) _drawn;
    private (ulong Parts, Vector2 Size) _last;

    public StandingParts Parts { get; } = new();

    /// <summary>While something else stands in each frame, keeping it would only cost more.</summary>
    public bool IsWorthIt(Vector2 size)
    {
        var now = (Parts.Mark, size);
        var isSettled = now == _last;
        _last = now;
        return !Parts.Standing.IsEmpty && (isSettled || now == _drawn);
    }

    /// <summary>If it is out of date, empties it and makes it what is drawn into.</summary>
    public bool BeginIfOld()
    {
        if (_drawn == _last)
            return false;
        _drawn = _last;
        _layer.Begin(_drawn.Size);
        return true;
    }

    /// <summary>Lays it over the window.</summary>
    public void Show()
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        _shader.Use();
        _shader.SetTexture("sheet", 1, _layer.Texture);
        var size = _drawn.Size;
        foreach (var place in Parts.Places)
        {
            var (from, to) = (FirstPixel(place.Min), FirstPixel(place.Max));
            Rlgl.Viewport((int)from.X, (int)from.Y, (int)(to.X - from.X), (int)(to.Y - from.Y));
            _sheet.Draw();
        }

        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);

        // The first whose middle lies beyond; just less than a half, as shares of odd sizes aren't exact.
        Vector2 FirstPixel(Vector2 share)
        {
            var place = share * size - new Vector2(0.499f);
            return new Vector2(MathF.Ceiling(place.X), MathF.Ceiling(place.Y));
        }
    }

    public void Dispose()
    {
        _layer.Dispose();
        _shader.Dispose();
        _sheet.Dispose();
    }
}
