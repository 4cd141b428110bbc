namespace Game.World;

public interface ICameraProvider
{
    /// <summary>Of the last frame.</summary>
    CameraView Camera { get; }

    /// <summary>Pixels from the bottom left.</summary>
    Vector2 GetScreenPosition(Vector3 worldPosition);

    /// <summary>A point of the world that is seen there, shortly before the camera: where loot flies to a counter.</summary>
    Vector3 GetWorldPosition(Vector2 screenPosition);
}

public interface IGameCameraProvider : ICameraProvider;

/// <summary>Effects over the screens are seen as the level is.</summary>
public interface IFxCameraProvider : ICameraProvider;

public sealed class GameCameraProvider(GameLoop loop) : IGameCameraProvider, IFxCameraProvider
{
    /// <summary>A piece of loot is as large as an icon there.</summary>
    private const float Shortly = 12;

    private readonly MainCamera _camera = loop.Module<MainCamera>();

    public CameraView Camera => _camera.View;

    public Vector2 GetScreenPosition(Vector3 worldPosition)
    {
        var screen = Camera.WorldToScreen(worldPosition);
        return new Vector2(screen.X, screen.Y);
    }

    public Vector3 GetWorldPosition(Vector2 screenPosition) => Camera.ScreenToWorld(screenPosition, Shortly);
}
