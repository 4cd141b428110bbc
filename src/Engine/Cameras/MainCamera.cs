using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>The camera that the scene is rendered with.</summary>
public sealed class MainCamera : LoopModule
{
    private CameraView _view;
    private Frustum _frustum;

    /// <summary>
    /// Raised in every frame when the view is final. UI that follows things in the world should be placed then.
    /// </summary>
    public event Action? Updated;

    /// <remarks>PERF: a reference, since the structure is large and read hundreds of times per frame.</remarks>
    public ref readonly CameraView View => ref _view;

    /// <summary>Whether a sphere is at least partly within the view, even if something hides it.</summary>
    public bool Sees(Vector3 center, float radius) => _frustum.Touches(center, radius);

    public void Show(Vector3 position, Quaternion rotation, float fieldOfView)
    {
        SetView(position, rotation, fieldOfView);
        Updated.InvokeSafely();
    }

    protected override void OnAttached() => SetView(new Vector3(0, 12, -10), Rotations.Euler(50, 0, 0), 35);

    private void SetView(Vector3 position, Quaternion rotation, float fieldOfView)
    {
        _view = new CameraView(position, rotation, fieldOfView, Loop.Module<Screen>().Size);
        _frustum = new Frustum(_view.ViewProjection);
    }
}
