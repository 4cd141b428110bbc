using Engine.Desktop.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Ui;

/// <summary>
/// A transparent texture as large as the window, for parts of the UI that are combined before they are shown.
/// </summary>
internal sealed class UiLayer : IDisposable
{
    private DrawTarget? _target;

    public uint Texture => _target?.Texture ?? 0;

    /// <summary>Clears the texture and makes it the render target.</summary>
    public void Begin(Vector2 size)
    {
        if (_target?.Size != size)
        {
            _target?.Dispose();
            _target = new DrawTarget(size);
        }

        _target.Begin();
        Rlgl.ClearColor(0, 0, 0, 0);
        Rlgl.ClearScreenBuffers();
    }

    public void Dispose() => _target?.Dispose();
}
