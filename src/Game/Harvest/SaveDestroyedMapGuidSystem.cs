using Game.Saves;

namespace Game.Harvest;

/// <summary>Saves which objects the player has collected, so that they don't appear again at his next visit.</summary>
// Has to run in the same frame, because destroyed entities are removed at its end.
[RunsAfter(typeof(DestroyWhenPlayerStayTimeSystem))]
public sealed class SaveDestroyedMapGuidSystem(GameContext gameContext, IGameDataController gameDataController,
    SignalBus signalBus) : ReactiveSystem<GameEntity>(gameContext)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) => entity is { IsDestroyed: true, HasSaveDestroyedMapGuid: true };

    protected override void Execute(List<GameEntity> entities)
    {
        var savedGuids = gameDataController.CurrentGameData.LevelVo.DestroyedWoGuids;
        var newGuids = entities.Select(static entity => entity.SaveDestroyedMapGuid.Values.MapGuid?.Guid)
            .OfType<string>().Except(savedGuids).ToArray();
        savedGuids.AddRange(newGuids);
        if (newGuids.Length > 0)
            signalBus.Fire<SignalSaveGame>();
    }
}
