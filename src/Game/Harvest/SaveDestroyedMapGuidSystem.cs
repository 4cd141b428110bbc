using Game.Saves;

namespace Game.Harvest;

/// <summary>Remembers what the player has collected, lest it lie there again at his next visit.</summary>
// What is destroyed is gone at the end of the frame.
[RunsAfter(typeof(DestroyWhenPlayerStayTimeSystem))]
public sealed class SaveDestroyedMapGuidSystem(GameContext context, IGameDataController gameDataController,
    SignalBus signalBus) : ReactiveSystem<GameEntity>(context)
{
    protected override Collector<GameEntity> GetTrigger(Context<GameEntity> context) =>
        context.CreateCollector(GameMatcher.Destroyed);

    protected override bool Filter(GameEntity entity) => entity is { IsDestroyed: true, HasSaveDestroyedMapGuid: true };

    protected override void Execute(List<GameEntity> entities)
    {
        var gone = gameDataController.CurrentGameData.LevelVo.DestroyedWoGuids;
        var known = gone.Count;
        gone.AddRange(entities.Select(static entity => entity.SaveDestroyedMapGuid.Values.MapGuid?.Guid).OfType<string>()
            .Except(gone).ToArray());
        if (gone.Count > known)
            signalBus.Fire<SignalSaveGame>();
    }
}
