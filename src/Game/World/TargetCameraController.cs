using Game.Saves;
using Game.Tables;
using Game.Units;

namespace Game.World;

/// <inheritdoc/>
public sealed class TargetCameraController(GameData gameData, ICharactersController charactersController, Scene scene,
    GameLoop loop) : ITargetCameraController, ISceneDataLoad, ITick, IDisposable
{
    /// <summary>Units from the hero to what can be shown beside him: farther off it is too small.</summary>
    private const float Together = 13;

    /// <summary>Shares of the picture within which one sees something well: above and at its sides lies the HUD.</summary>
    private const float Edge = 0.16f, Top = 0.66f;

    /// <summary>How high it flies over a long way: a quarter of this share in the middle.</summary>
    private const float Climb = 1.1f;

    private List<VirtualCamera> _cameras = [];
    private Holds? _followHolds;
    private VirtualCamera? _defaultVirtualCamera;
    private Tween? _moveTween;
    private Action? _interrupted;
    private TimedCall? _dampingAfterRelease;
    private Vector3 _startDamping;

    public TargetCameraView? TargetCamera { get; private set; }

    public VirtualCamera? VirtualCamera { get; private set; }

    public bool IsBlockFollowToLeader => _followHolds?.Any == true;

    /// <summary>Whoever has sent the camera somewhere may have stopped it on the way.</summary>
    private bool IsMoving => _moveTween is { IsOver: false };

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
        SetDamping(gameData.cameraMoveToTargetDamping);
        var before = IsMoving ? _interrupted : null;
        _moveTween?.Kill();
        var (target, from) = (TargetCamera!.Transform, TargetCamera.Transform.Position);
        // Over roofs, and not through them.
        var rise = Vector3.UnitY * MathF.Max(0, Vector3.Distance(from, position) - Together) * Climb;
        var flight = _moveTween = Change.Value(0f, 1f, duration, share =>
                target.Position = Vector3.Lerp(from, position, share) + rise * share * (1 - share))
            .Eased(Ease.InOutSine).EndWith(target.Object).OnComplete(() =>
            {
                // Nobody may have held it: a hero who has fallen is simply followed again.
                RestoreDamping();
                complete?.Invoke();
            });
        _interrupted = interrupted;
        // Only now: what the other one does may need the camera in turn.
        before?.Invoke();
        return flight;
    }

    public Vector3 LookWithHero(Vector3 place, float leastShare = 0)
    {
        TargetCamera!.Goal = place;
        if (charactersController.PlayerMain is not { } hero || !hero.Exists()
            || Vector3.Distance(hero.Transform.Position, place) > Together)
            return place;
        var view = loop.Module<MainCamera>().View;
        var from = TargetCamera.Transform.Position;
        const float step = 0.1f;
        // As few steps aside as it takes. The picture moves by each of them.
        for (var share = leastShare; share < 1; share += step)
        {
            var way = (place - from) * share;
            if (IsWellSeen(place - way))
                return IsWellSeen(hero.Transform.Position - way) ? from + way : place;
        }

        return place;

        bool IsWellSeen(Vector3 point)
        {
            var (seen, size) = (view.WorldToScreen(point), view.ScreenSize);
            return seen.Z > 0 && seen.X / size.X is > Edge and < 1 - Edge && seen.Y / size.Y is > Edge and < Top;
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
        return (_followHolds ??= new Holds(RestoreDamping)).Take();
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

    public void SetCameraInFov()
    {
        if (VirtualCamera is not null)
            VirtualCamera.Widening = gameData.cameraIncrementFov;
    }

    public void SetVirtualCamera(VirtualCamera virtualCamera, bool checkPriority)
    {
        if (checkPriority && VirtualCamera is not null
            && _cameras.IndexOf(virtualCamera) < _cameras.IndexOf(VirtualCamera))
            return;
        // It may be left in the middle of a flight, and shall keep up with the hero when he comes back to it.
        if (VirtualCamera != virtualCamera)
            SetDamping(_startDamping);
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
        _dampingAfterRelease = loop.Timers.After(1, () =>
        {
            if (!IsMoving && !IsBlockFollowToLeader)
                SetDamping(_startDamping);
        });
    }

    private void SetDamping(Vector3 damping)
    {
        if (VirtualCamera is not null)
            VirtualCamera.Lag = damping;
    }

    private void Widen(float from, float to, float seconds, Action? complete)
    {
        if (VirtualCamera is { } camera)
        {
            Change.Value(from, to, seconds, degrees => camera.Widening = degrees).Eased(Ease.InOutSine).For(camera)
                .OnComplete(() => complete?.Invoke());
        }
    }
}
