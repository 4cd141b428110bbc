using Game.Tables;
using Game.Units;
using Game.World;

namespace Game.Levels;

/// <inheritdoc/>
public sealed class TargetCameraController(GameData gameData, ICharactersController charactersController, Scene scene,
    GameLoop loop) : ITargetCameraController, ISceneDataLoad, ITick, IDisposable
{
    /// <summary>
    /// Maximum distance between the hero and a place that is shown together with him, in world units. Beyond it, both would
    /// be too small.
    /// </summary>
    private const float MaxSharedDistance = 13;

    /// <summary>Margin for the HUD at the sides and at the bottom, as a fraction of the screen size.</summary>
    private const float Margin = 0.16f;

    /// <summary>Upper limit of the space that the HUD leaves free, as a fraction of the screen height.</summary>
    private const float TopLimit = 0.66f;

    /// <summary>
    /// Factor for the height of the camera's arc over long distances. In the middle, the height is a quarter of this times the
    /// distance beyond <see cref="MaxSharedDistance"/>.
    /// </summary>
    private const float ArcHeight = 1.1f;

    /// <summary>Seconds after a movement until the camera follows the hero with its usual damping again.</summary>
    private const float DampingRestoreSeconds = 1;

    private List<VirtualCamera> _cameras = [];
    private Holds? _followHolds;
    private VirtualCamera? _defaultVirtualCamera;
    private Tween? _moveTween;
    private Action? _onInterrupted;
    private TimedCall? _dampingAfterRelease;
    private Vector3 _startDamping;

    public TargetCameraView? TargetCamera { get; private set; }

    public VirtualCamera? VirtualCamera { get; private set; }

    public bool IsBlockFollowToLeader => _followHolds?.Any == true;

    /// <summary>Whether the camera is on its way somewhere. The caller may have killed the tween.</summary>
    private bool IsMoving => _moveTween is { HasEnded: false };

    public void SetSceneData(SceneLoadedDto sceneData)
    {
        _cameras = sceneData.VirtualCameras;
        if (TargetCamera is null)
        {
            TargetCamera = new TargetCameraView();
            scene.Add(new SceneObject("CameraTarget") { Components = { TargetCamera } });
        }

        SetCameraPreset(gameData.useRemoteConfig ? gameData.RemoteConfig().camera_preset : gameData.defaultCameraPreset);
        VirtualCamera?.Lag = gameData.cameraStartDamping;
    }

    public void Tick()
    {
        if (IsBlockFollowToLeader || TargetCamera is null)
            return;

        TargetCamera.Goal = null;
        if (!IsMoving && charactersController.PlayerMain is { } hero && hero.Exists())
            TargetCamera.Transform.Position = hero.Transform.Position;
    }

    public Tween MoveToBySpeed(Vector3 position, float speed, Action? complete = null, Action? interrupted = null) =>
        MoveToByDuration(position, Vector3.Distance(TargetCamera!.Transform.Position, position) / speed, complete,
            interrupted);

    public Tween MoveToByDuration(Vector3 position, float duration, Action? complete = null, Action? interrupted = null)
    {
        VirtualCamera?.Lag = gameData.cameraMoveToTargetDamping;
        var previousOnInterrupted = IsMoving ? _onInterrupted : null;
        _moveTween?.Kill();

        // Moves in an arc, so that the camera doesn't pass through roofs.
        var target = TargetCamera!.Transform;
        var startPosition = target.Position;
        var arc = Vector3.UnitY * MathF.Max(0, Vector3.Distance(startPosition, position) - MaxSharedDistance) * ArcHeight;
        var moveTween = Change.Value(0f, 1f, duration, fraction =>
                target.Position = Vector3.Lerp(startPosition, position, fraction) + arc * fraction * (1 - fraction))
            .Eased(Ease.InOutSine).EndWith(target.Object).OnComplete(() =>
            {
                // Nothing else restores the damping if following the hero wasn't blocked.
                RestoreDamping();
                complete?.Invoke();
            });
        _moveTween = moveTween;
        _onInterrupted = interrupted;

        // Called last, since the callback may move the camera as well.
        previousOnInterrupted?.Invoke();
        return moveTween;
    }

    public Vector3 LookWithHero(Vector3 position, float minFraction = 0)
    {
        TargetCamera!.Goal = position;
        if (charactersController.PlayerMain is not { } hero || !hero.Exists()
            || Vector3.Distance(hero.Transform.Position, position) > MaxSharedDistance)
        {
            return position;
        }

        var view = loop.Module<MainCamera>().View;
        var cameraPosition = TargetCamera.Transform.Position;
        const float step = 0.1f;

        // Finds the shortest movement that is sufficient. Instead of the camera, the points are moved in the opposite direction.
        for (var fraction = minFraction; fraction < 1; fraction += step)
        {
            var offset = (position - cameraPosition) * fraction;
            if (IsClearlyVisible(position - offset))
                return IsClearlyVisible(hero.Transform.Position - offset) ? cameraPosition + offset : position;
        }

        return position;

        bool IsClearlyVisible(Vector3 point)
        {
            var screenPosition = view.WorldToScreen(point);
            var x = screenPosition.X / view.ScreenSize.X;
            var y = screenPosition.Y / view.ScreenSize.Y;
            return screenPosition.Z > 0 && x is > Margin and < 1 - Margin && y is > Margin and < TopLimit;
        }
    }

    public void SetPositionTo(Vector3 position)
    {
        TargetCamera!.Transform.Position = position;
        loop.Module<CameraDirector>().Cut();
    }

    public IDisposable BlockFollowToLeader()
    {
        _dampingAfterRelease?.Kill();
        _followHolds ??= new Holds(RestoreDamping);
        return _followHolds.Take();
    }

    public void SetCameraPreset(int value)
    {
        if (_cameras.Count == 0)
            return;

        _defaultVirtualCamera = _cameras[Math.Clamp(value - 1, 0, _cameras.Count - 1)];
        SetDefaultCamera();
        _startDamping = _defaultVirtualCamera.Lag;
    }

    public void CameraOut(Action? complete = null) =>
        Widen(0, gameData.cameraIncrementFov, gameData.cameraOutDuration, complete);

    public void CameraIn(Action? complete = null) =>
        Widen(gameData.cameraIncrementFov, 0, gameData.cameraInDuration, complete);

    public void SetCameraInFov() => VirtualCamera?.Widening = gameData.cameraIncrementFov;

    public void SetVirtualCamera(VirtualCamera virtualCamera, bool checkPriority)
    {
        if (checkPriority && VirtualCamera is not null
            && _cameras.IndexOf(virtualCamera) < _cameras.IndexOf(VirtualCamera))
        {
            return;
        }

        // The old camera may be in the middle of a movement. When it is used again, it has to keep up with the hero, with its
        // usual field of view.
        if (VirtualCamera is { } previous && previous != virtualCamera)
        {
            previous.Lag = _startDamping;
            virtualCamera.Widening = previous.Widening;
            previous.Widening = 0;
        }

        foreach (var camera in _cameras)
            camera.Object.Active = camera == virtualCamera;
        virtualCamera.Object.Active = true;
        virtualCamera.Follow = TargetCamera?.Transform;
        VirtualCamera = virtualCamera;
    }

    public void SetDefaultCamera()
    {
        if (_defaultVirtualCamera is not null)
            SetVirtualCamera(_defaultVirtualCamera, checkPriority: false);
    }

    public void Dispose()
    {
        _dampingAfterRelease?.Kill();
        _moveTween?.Kill();
    }

    private void RestoreDamping()
    {
        _dampingAfterRelease?.Kill();
        _dampingAfterRelease = loop.Timers.After(DampingRestoreSeconds, () =>
        {
            if (!IsMoving && !IsBlockFollowToLeader)
                VirtualCamera?.Lag = _startDamping;
        });
    }

    /// <summary>Changes the field of view from one increment to another, in degrees.</summary>
    private void Widen(float from, float to, float seconds, Action? complete)
    {
        if (VirtualCamera is not { } camera)
            return;

        // Another camera may take over meanwhile.
        Change.Value(from, to, seconds, degrees => VirtualCamera.Widening = degrees).Eased(Ease.InOutSine).EndWith(camera)
            .OnComplete(() => complete?.Invoke());
    }
}
