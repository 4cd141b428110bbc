/*
 * Brings fallen soldiers back to the squads of infirmaries. Update starts a chain of timers for an
 * infirmary whose squad lacks someone: a delay if just one is missing, then the production
 * interval, then the respawn. IsInProductionProcess stays set during the chain, so an infirmary
 * revives one soldier at a time. Cleanup kills the timers of destroyed infirmaries, and the loss
 * of the main castle kills those of the others and keeps Update from starting new ones.
 */
using Game.Units;

namespace Game.Battle;

/// <summary>
/// Revives the fallen soldiers of squads with an infirmary, one after the other, until the infirmary or the main castle is
/// destroyed.
/// </summary>
public sealed class SquadRepairExecuteSystem(GameContext gameContext, ICharactersController charactersController,
    SoldierTraining soldierTraining, SignalBus signalBus) : IInitializeSystem, IUpdateSystem, ICleanupSystem
{
    private readonly Group<GameEntity> _infirmaries = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.BuildingSquadRepair).NoneOf(GameMatcher.Destroyed));

    /// <summary>
    /// A separate group is needed, since an entity no longer matches the first one once it is
    /// marked as destroyed.
    /// </summary>
    private readonly Group<GameEntity> _destroyedInfirmaries = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.BuildingSquadRepair, GameMatcher.Destroyed));

    private bool _isStopped;

    public void Initialize() => signalBus.Subscribe<SignalBuildingCastleMainDestroy>(() =>
    {
        _isStopped = true;
        Stop(_infirmaries);
    });

    public void Update()
    {
        if (_isStopped)
            return;

        foreach (var entity in _infirmaries)
            CheckRepair(entity.BuildingSquadRepair.Data);
    }

    public void Cleanup() => Stop(_destroyedInfirmaries);

    /// <summary>
    /// Either timer may be the one that is running, depending on how far the chain has come, so
    /// both are killed.
    /// </summary>
    private static void Stop(Group<GameEntity> infirmaries)
    {
        foreach (var entity in infirmaries)
        {
            entity.BuildingSquadRepair.Data.StartDelayTween?.Kill();
            entity.BuildingSquadRepair.Data.StartProductionTween?.Kill();
        }
    }

    private void CheckRepair(OcSquadRepair infirmary)
    {
        if (infirmary.IsInProductionProcess || infirmary.Squad is not { } squad)
            return;

        var missingCount = squad.StartCharacters.Count - squad.GetCurrentCharactersCount();
        if (missingCount <= 0 || squad.GetDeathCharacter() is not { } fallen)
            return;

        // Has to be set before the timer starts, or the next update would begin a second chain for
        // the same soldier.
        infirmary.IsInProductionProcess = true;
        // If 4 of 5 soldiers are left, one is missing and StartDelay passes first. If 3 are left,
        // production starts at once, and the delay only comes before the last one.
        if (missingCount == 1)
        {
            infirmary.StartDelayTween = StartTimer(infirmary, OcSquadRepair.StartDelay,
                () => StartProduction(infirmary, fallen));
        }
        else
        {
            StartProduction(infirmary, fallen);
        }
    }

    private void StartProduction(OcSquadRepair infirmary, CharacterView fallen) =>
        infirmary.StartProductionTween = StartTimer(infirmary, infirmary.ProductionInterval, () =>
        {
            // The flag is cleared after the respawn, so that the next check already sees the
            // soldier who has returned.
            Respawn(infirmary, fallen);
            infirmary.IsInProductionProcess = false;
        });

    private void Respawn(OcSquadRepair infirmary, CharacterView fallen)
    {
        charactersController.RespawnCharacter(fallen, canBattle: true);
        // Without a door, the soldier stays where the respawn has put him, and no effect is
        // played.
        if (infirmary.SpawnPoint is not { } door)
            return;

        fallen.Transform.Position = door.Position;
        // He walks from the door to the position stored in his blackboard. The stopping distance
        // of 0 keeps him from halting short of it.
        fallen.SetStoppingDistance(0);
        fallen.SetDestination(fallen.Blackboard.Get<Vector3>(BlackBoardNames.SPAWN_POINT_POSITION));
        soldierTraining.PlaySpawnEffect(fallen.CharacterData, door, infirmary.VfxSpawnCharacter);
    }

    private static Tween StartTimer(OcSquadRepair infirmary, float seconds, Action call) =>
        Change.Wait(seconds, call).EndWith(infirmary);
}
