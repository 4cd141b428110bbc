using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>The one camera that the picture is drawn with.</summary>
public sealed class MainCamera : LoopModule
{
    private Frustum _sight;

    /// <summary>Raised in every frame once the view is final: the time to place what follows the world on screen.</summary>
    public event Action? Updated;

    public CameraView View
    {
        get;
        private set
        {
            field = value;
            _sight = new Frustum(value.ViewProjection);
        }
    }

    /// <summary>Whether a ball reaches into the picture, whatever stands before it.</summary>
    public bool Sees(Vector3 center, float radius) => _sight.Touches(center, radius);

    public void Show(Vector3 position, Quaternion rotation, float fieldOfView)
    {
        View = new CameraView(position, rotation, fieldOfView, Loop.Module<Screen>().Size);
        Updated.Tell();
    }

    protected override void OnAttached() =>
        View = new CameraView(new Vector3(0, 12, -10), Rotations.Euler(50, 0, 0), 35, Loop.Module<Screen>().Size);
}
