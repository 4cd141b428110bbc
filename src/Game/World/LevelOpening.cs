/*
 * Leads from the hidden level to the moment when the player has control. Initialize hides the
 * input, and Begin opens the curtain and starts the camera's flight, whose end calls Complete.
 * Complete gives the input back and announces that the level is ready. The waiting steps are
 * timers in one bag, so Dispose cancels those still pending.
 */
using Game.Buildings;
using Game.Rewards;
using Game.Tables;
using Game.Units;
using R3;

namespace Game.World;

/// <summary>Opens the curtain, shows the castle or the island, and flies to the hero. Then the player may play.</summary>
public sealed class LevelOpening(SignalBus signalBus, ISceneController sceneController, LevelCurtain curtain,
    ITargetCameraController targetCameraController, ICharactersController charactersController,
    IBuildingsProvider buildingsProvider, IInputProvider inputProvider, GameData gameData, GameLoop loop)
    : IInitialize, IDisposable
{
    private const float LookSeconds = 1;

    private DisposableBag _disposable;
    private IDisposable? _hiddenInput;

    public bool IsComplete { get; private set; }

    public void Initialize() => _hiddenInput = inputProvider.HideInput();

    /// <summary>Who comes home sees all of it first.</summary>
    public void Begin()
    {
        var isHomecoming = curtain.Open() == ECurtain.Clouds && !sceneController.IsTravelLevel;
        if (isHomecoming)
        {
            targetCameraController.SetCameraInFov();
            After(LookSeconds, () => targetCameraController.CameraIn());
        }

        // Coming home, the camera moves in after 1 second and leaves for the hero after 2.
        // Otherwise it leaves after 1.
        FlyToHero(isHomecoming ? 2 * LookSeconds : LookSeconds);
    }

    public void Dispose() => _disposable.Dispose();

    private void FlyToHero(float lookSeconds)
    {
        var hero = charactersController.GetPlayerMainSpawnPoint();
        // With neither an island nor a castle to show, the camera jumps to the hero and the
        // opening ends within this call.
        if (FindStart() is not { } start)
        {
            targetCameraController.SetPositionTo(hero);
            Complete();
            return;
        }

        // Keeps the camera from following the hero during the look and the flight. Arrive is
        // passed for both callbacks, so either one releases it.
        var hold = targetCameraController.BlockFollowToLeader();
        targetCameraController.SetPositionTo(start);
        After(lookSeconds, () => targetCameraController.MoveToBySpeed(hero, gameData.speedMoveToRespawn, Arrive, Arrive));

        void Arrive()
        {
            hold.Dispose();
            Complete();
        }
    }

    private Vector3? FindStart() =>
        buildingsProvider.GetActiveOpenIsland()?.OpenIslandCameraTargetPoint?.Transform.Position
        ?? buildingsProvider.GetBuildingViewById(BuildingData.CastleId)?.Transform.Position;

    private void Complete()
    {
        _hiddenInput?.Dispose();
        signalBus.Fire<SignalLevelPrepareComplete>();
        // Only now it is settled whether this player may be interrupted.
        signalBus.Fire(new SignalShowInterstitial(AdPlacement.AdInterstitialLevelStart));
        // Set last, so code that runs within the two signals above still reads false.
        IsComplete = true;
    }

    private void After(float seconds, Action call) =>
        loop.Timers.AfterUnscaled(seconds, call).AddTo(ref _disposable);
}
