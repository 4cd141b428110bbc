using System.Numerics;
using Engine.Cameras;
using Engine.Composition;
using Engine.Loop;
using Engine.Scenes;
using Engine.Tweens;
using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.World;

/// <inheritdoc/>
public sealed class TargetCameraController(GameData gameData, ICharactersController charactersController, Scene scene,
    GameLoop loop) : ITargetCameraController, ISceneDataLoad, ITick, IDisposable
{
    private List<VirtualCamera> _cameras = [];
    private Holds? _followHolds;
    private VirtualCamera? _defaultVirtualCamera;
    private Tween? _moveTween;
    private Action? _interrupted;
    private TimedCall? _dampingAfterRelease;
    private float _startFieldOfView;
    private Vector3 _startDamping;

    public TargetCameraView? TargetCamera { get; private set; }

    public VirtualCamera? VirtualCamera { get; private set; }

    public bool IsBlockFollowToLeader => _followHolds?.Any == true;

    /// <summary>Whoever has sent the camera somewhere may have stopped it on the way.</summary>
    private bool IsMoving => _moveTween is { IsOver: false };

    private float WideFieldOfView => _startFieldOfView + gameData.cameraIncrementFov;

    public void SetSceneData(SceneLoadedDto sceneData)
    {
        _cameras = sceneData.VirtualCameras;
        if (TargetCamera is null)
        {
            TargetCamera = new TargetCameraView();
            scene.Add(new SceneObject("CameraTarget") { Components = { TargetCamera } });
        }

        SetCameraPreset(gameData.useRemoteConfig ? gameData.RemoteConfig().camera_preset : gameData.defaultCameraPreset);
        SetDamping(gameData.cameraStartDamping);
    }

    public void Tick()
    {
        if (!IsBlockFollowToLeader && !IsMoving && TargetCamera is not null
            && charactersController.PlayerMain is { } hero && hero.Exists())
            TargetCamera.Transform.Position = hero.Transform.Position;
    }

    public Tween MoveToBySpeed(Vector3 position, float speed, Action? complete = null, Action? interrupted = null) =>
        MoveToByDuration(position, Vector3.Distance(TargetCamera!.Transform.Position, position) / speed, complete,
            interrupted);

    public Tween MoveToByDuration(Vector3 position, float duration, Action? complete = null, Action? interrupted = null)
    {
        SetDamping(gameData.cameraMoveToTargetDamping);
        var before = IsMoving ? _interrupted : null;
        _moveTween?.Kill();
        var flight = _moveTween = TargetCamera!.Transform.MoveTo(position, duration).Eased(Ease.Linear);
        if (complete is not null)
            flight.OnComplete(complete);
        _interrupted = interrupted;
        // Only now: what the other one does may need the camera in turn.
        before?.Invoke();
        return flight;
    }

    public void SetPositionTo(Vector3 position)
    {
        TargetCamera!.Transform.Position = position;
        VirtualCamera?.Snap();
    }

    public IDisposable BlockFollowToLeader()
    {
        _dampingAfterRelease?.Kill();
        return (_followHolds ??= new Holds(RestoreDamping)).Take();
    }

    public void SetCameraPreset(int value)
    {
        if (_cameras.Count == 0)
            return;
        _defaultVirtualCamera = _cameras[Math.Clamp(value - 1, 0, _cameras.Count - 1)];
        SetDefaultCamera();
        _startFieldOfView = _defaultVirtualCamera.FieldOfView;
        _startDamping = _defaultVirtualCamera.Lag;
    }

    public void CameraOut(Action? complete = null) =>
        ChangeFieldOfView(_startFieldOfView, WideFieldOfView, gameData.cameraOutDuration, complete);

    public void CameraIn(Action? complete = null) =>
        ChangeFieldOfView(WideFieldOfView, _startFieldOfView, gameData.cameraInDuration, complete);

    public void SetCameraInFov()
    {
        if (VirtualCamera is not null)
            VirtualCamera.FieldOfView = WideFieldOfView;
    }

    public void SetVirtualCamera(VirtualCamera virtualCamera, bool checkPriority)
    {
        if (checkPriority && VirtualCamera is not null
            && _cameras.IndexOf(virtualCamera) < _cameras.IndexOf(VirtualCamera))
            return;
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

    private void RestoreDamping() => _dampingAfterRelease = loop.Timers.After(1, () =>
    {
        if (!IsMoving)
            SetDamping(_startDamping);
    });

    private void SetDamping(Vector3 damping)
    {
        if (VirtualCamera is not null)
            VirtualCamera.Lag = damping;
    }

    private void ChangeFieldOfView(float from, float to, float seconds, Action? complete)
    {
        if (VirtualCamera is { } camera)
        {
            Change.Value(from, to, seconds, degrees => camera.FieldOfView = degrees).Eased(Ease.Linear).For(camera)
                .OnComplete(() => complete?.Invoke());
        }
    }
}
