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
    private (ulong Mark, Vector2 Size) _drawn;
    private (ulong Mark, Vector2 Size) _wanted;

    /// <summary>What stands and what doesn't in the picture that was gathered last.</summary>
    public StandingParts Parts { get; } = new();

    /// <summary>Whether it still shows what stands. If not, it wants <see cref="Begin"/>.</summary>
    public bool IsCurrent => _drawn == _wanted;

    /// <summary>Asked once for each picture.</summary>
    /// <returns>False while something else stands in each of them: keeping that would only cost more.</returns>
    public bool Follow(Vector2 size)
    {
        var before = _wanted;
        _wanted = (Parts.Mark, size);
        return !Parts.Standing.IsEmpty && (_wanted == before || IsCurrent);
    }

    /// <summary>Empties it and makes it what is drawn into.</summary>
    public void Begin()
    {
        _drawn = _wanted;
        _layer.Begin(_drawn.Size);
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
        _sheet.Draw(Parts.Places, _drawn.Size);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        _layer.Dispose();
        _shader.Dispose();
        _sheet.Dispose();
    }
}
