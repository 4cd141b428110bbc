using Engine.Desktop.Drawing;
using Engine.Ui.Painting;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>
/// Caches the static parts of the UI in a texture. Without a graphics card, drawing the UI takes up to a quarter of a
/// frame, though little of it changes.
/// </summary>
internal sealed class UiCache : IDisposable
{
    private readonly UiLayer _layer = new();
    private readonly ShaderProgram _shader = new("soften", fragment: "copyPixel");
    private readonly UnitSquare _square = new();
    private (ulong Hash, Vector2 Size) _drawnContent;
    private (ulong Hash, Vector2 Size) _currentContent;

    /// <summary>The static and moving parts of the current frame.</summary>
    public StaticUiParts Parts { get; } = new();

    /// <summary>
    /// Whether the texture shows the current static parts. If not, they must be drawn after <see cref="Begin"/>.
    /// </summary>
    public bool IsCurrent => _drawnContent == _currentContent;

    /// <summary>Compares the static parts of this frame with those of the last one. Must be called once in each frame.</summary>
    /// <returns>
    /// False if there are no static parts or they change in every frame, when caching them would only take longer.
    /// </returns>
    public bool UpdateParts(Vector2 size)
    {
        var previousContent = _currentContent;
        _currentContent = (Parts.Hash, size);
        return !Parts.StaticBatches.IsEmpty && (_currentContent == previousContent || IsCurrent);
    }

    /// <summary>Clears the texture and makes it the render target.</summary>
    public void Begin()
    {
        _drawnContent = _currentContent;
        _layer.Begin(_drawnContent.Size);
    }

    /// <summary>Draws the texture over the window.</summary>
    public void Show()
    {
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();

        _shader.Use();
        _shader.SetTexture("source", 1, _layer.Texture);
        _square.Draw(Parts.StaticAreas, _drawnContent.Size);

        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    public void Dispose()
    {
        _layer.Dispose();
        _shader.Dispose();
        _square.Dispose();
    }
}
