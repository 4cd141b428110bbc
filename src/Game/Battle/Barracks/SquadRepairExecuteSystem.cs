using Game.Units;

namespace Game.Battle;

/// <summary>
/// Infirmaries bring back the fallen of their squad, one after the other, until they burn or the main castle falls.
/// </summary>
public sealed class SquadRepairExecuteSystem(GameContext gameContext, ICharactersController charactersController,
    SoldierTraining soldierTraining, SignalBus signalBus) : IInitializeSystem, IUpdateSystem, ICleanupSystem
{
    private readonly Group<GameEntity> _standing = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.BuildingSquadRepair).NoneOf(GameMatcher.Destroyed));

    private readonly Group<GameEntity> _burnt = gameContext.GetGroup(GameMatcher.AllOf(GameMatcher.BuildingView,
        GameMatcher.BuildingSquadRepair, GameMatcher.Destroyed));

    private bool _haveGivenUp;

    public void Initialize() => signalBus.Subscribe<SignalBuildingCastleMainDestroy>(() =>
    {
        _haveGivenUp = true;
        Stop(_standing);
    });

    public void Update()
    {
        if (_haveGivenUp)
            return;
        foreach (var entity in _standing)
            CheckRepair(entity.BuildingSquadRepair.Data);
    }

    public void Cleanup() => Stop(_burnt);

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
        var missing = squad.StartCharacters.Count - squad.GetCurrentCharactersCount();
        if (missing <= 0 || squad.GetDeathCharacter() is not { } fallen)
            return;
        infirmary.IsInProductionProcess = true;
        if (missing == 1)
            infirmary.StartDelayTween = After(infirmary, OcSquadRepair.StartDelay, () => StartProduction(infirmary, fallen));
        else
            StartProduction(infirmary, fallen);
    }

    private void StartProduction(OcSquadRepair infirmary, CharacterView fallen) =>
        infirmary.StartProductionTween = After(infirmary, infirmary.ProductionInterval, () =>
        {
            Respawn(infirmary, fallen);
            infirmary.IsInProductionProcess = false;
        });

    private void Respawn(OcSquadRepair infirmary, CharacterView fallen)
    {
        charactersController.RespawnCharacter(fallen, canBattle: true);
        if (infirmary.SpawnPoint is not { } door)
            return;
        fallen.Transform.Position = door.Position;
        fallen.SetStoppingDistance(0);
        fallen.SetDestination(fallen.Blackboard.Get<Vector3>(BlackBoardNames.SPAWN_POINT_POSITION));
        soldierTraining.Greet(fallen.CharacterData, door, infirmary.VfxSpawnCharacter);
    }

    private static Tween After(OcSquadRepair infirmary, float seconds, Action call) =>
        Change.Wait(seconds, call).Unscaled().EndWith(infirmary);
}
