namespace Game.World;

public interface ICameraProvider
{
    /// <summary>The view of the last frame.</summary>
    CameraView Camera { get; }

    /// <summary>Returns the position in pixels from the bottom left. Points behind the camera are below the screen.</summary>
    Vector2 GetScreenPosition(Vector3 worldPosition);

    /// <summary>
    /// Returns a point close to the camera that is seen at this screen position. Loot flies there on its way to the HUD.
    /// </summary>
    Vector3 GetWorldPosition(Vector2 screenPosition);
}

public interface IGameCameraProvider : ICameraProvider;

/// <summary>The camera for effects in front of the UI. It has the same view as that of the level.</summary>
public interface IFxCameraProvider : ICameraProvider;

public sealed class GameCameraProvider(GameLoop loop) : IGameCameraProvider, IFxCameraProvider
{
    /// <summary>Distance to the camera at which a piece of loot is as large as an icon, in world units.</summary>
    private const float LootDistance = 12;

    private readonly MainCamera _camera = loop.Module<MainCamera>();

    public CameraView Camera => _camera.View;

    public Vector2 GetScreenPosition(Vector3 worldPosition)
    {
        var screen = Camera.WorldToScreen(worldPosition);

        // Points behind the camera are projected upside down, often into the visible area.
        return new Vector2(screen.X, screen.Z > 0 ? screen.Y : -Camera.ScreenSize.Y);
    }

    public Vector3 GetWorldPosition(Vector2 screenPosition) => Camera.ScreenToWorld(screenPosition, LootDistance);
}
