using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>The camera that the scene is rendered with.</summary>
public sealed class MainCamera : LoopModule
{
    private Frustum _frustum;

    /// <summary>
    /// Raised in every frame when the view is final. UI that follows things in the world should be placed then.
    /// </summary>
    public event Action? Updated;

    public CameraView View
    {
        get;
        private set
        {
            field = value;
            _frustum = new Frustum(value.ViewProjection);
        }
    }

    /// <summary>Whether a sphere is at least partly within the view, even if something hides it.</summary>
    public bool Sees(Vector3 center, float radius) => _frustum.Touches(center, radius);

    public void Show(Vector3 position, Quaternion rotation, float fieldOfView)
    {
        View = new CameraView(position, rotation, fieldOfView, Loop.Module<Screen>().Size);
        Updated.InvokeSafely();
    }

    protected override void OnAttached() =>
        View = new CameraView(new Vector3(0, 12, -10), Rotations.Euler(50, 0, 0), 35, Loop.Module<Screen>().Size);
}
