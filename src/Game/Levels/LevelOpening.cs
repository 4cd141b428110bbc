using Game.App;
using Game.Buildings;
using Game.Online;
using Game.Tables;
using Game.Units;
using Game.World;
using R3;

namespace Game.Levels;

/// <summary>
/// The opening of a level: reveals it, shows the castle or the island, and moves the camera to the hero. After that, the
/// player gets control.
/// </summary>
public sealed class LevelOpening(
    SignalBus signalBus,
    ISceneController sceneController,
    LevelTransition levelTransition,
    ITargetCameraController targetCameraController,
    ICharactersController charactersController,
    IBuildingsProvider buildingsProvider,
    IInputProvider inputProvider,
    GameData gameData,
    GameLoop loop)
    : IInitialize, IDisposable
{
    /// <summary>Seconds for which the camera shows the island or the castle before it moves on.</summary>
    private const float LookSeconds = 1;

    private DisposableBag _disposable;
    private IDisposable? _hiddenInput;

    public bool IsComplete { get; private set; }

    public void Initialize() => _hiddenInput = inputProvider.HideInput();

    /// <summary>Starts the opening. When the player returns home, the camera starts with a wider view.</summary>
    public void Begin()
    {
        var isHomecoming = levelTransition.Open() == ECurtain.Clouds && !sceneController.IsTravelLevel;
        if (isHomecoming)
        {
            targetCameraController.SetCameraInFov();
            CallAfter(LookSeconds, () => targetCameraController.CameraIn());
        }

        FlyToHero(isHomecoming ? 2 * LookSeconds : LookSeconds);
    }

    public void Dispose() => _disposable.Dispose();

    private void FlyToHero(float lookSeconds)
    {
        var heroPosition = charactersController.GetPlayerMainSpawnPoint();
        if (FindStartPosition() is not { } startPosition)
        {
            targetCameraController.SetPositionTo(heroPosition);
            Complete();
            return;
        }

        var followBlock = targetCameraController.BlockFollowToLeader();
        targetCameraController.SetPositionTo(startPosition);
        CallAfter(lookSeconds, () => targetCameraController.MoveToBySpeed(heroPosition, gameData.speedMoveToRespawn,
            complete: Arrive, interrupted: Arrive));

        void Arrive()
        {
            followBlock.Dispose();
            Complete();
        }
    }

    /// <summary>Returns the island or the castle that the camera shows first.</summary>
    private Vector3? FindStartPosition() =>
        buildingsProvider.GetActiveOpenIsland()?.OpenIslandCameraTargetPoint?.Transform.Position
        ?? buildingsProvider.GetBuildingViewById(BuildingData.CastleId)?.Transform.Position;

    private void Complete()
    {
        _hiddenInput?.Dispose();
        signalBus.Fire<SignalLevelPrepareComplete>();

        // Fired last, since subscribers of the signal above decide whether the player gets advertisements.
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialLevelStart));
        IsComplete = true;
    }

    private void CallAfter(float seconds, Action call) =>
        loop.Timers.AfterUnscaled(seconds, call).AddTo(ref _disposable);
}
