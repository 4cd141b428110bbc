using Game.Saves;

namespace Game.Buffs;

/// <summary>Writes running buffs to the saved game, and restores them when it is loaded.</summary>
[RunsAfter(typeof(RemoveBuffSystem))]
public sealed class StoreBuffSystem(BuffContext context, IBuffGroupUtils groups, IGameDataController gameDataController)
    : ReactiveSystem<BuffEntity>(context), ISetLoadedData
{
    /// <summary>In seconds. Limits the duration of buffs in edited saved games.</summary>
    private const float MaxLoadedSeconds = 24 * 60 * 60;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        foreach (var state in record.BuffStates)
        {
            var buff = context.CreateEntity();
            buff.AddBuffType(state.Type);
            if (state.Duration is { } seconds)
                buff.AddDuration(seconds < MaxLoadedSeconds ? seconds : MaxLoadedSeconds);
            buff.IsLoaded = true;
        }
    }

    protected override Collector<BuffEntity> GetTrigger(Context<BuffEntity> context) =>
        context.CreateCollector(BuffMatcher.AnyOf(BuffMatcher.BuffType, BuffMatcher.Duration, BuffMatcher.Destroyed));

    protected override bool Filter(BuffEntity buff) => buff.HasBuffType;

    protected override void Execute(List<BuffEntity> entities)
    {
        var states = gameDataController.CurrentGameData.BuffStates;
        states.Clear();
        using var _ = groups.GetBuffGroup(out var running);
        states.AddRange(running.Where(static buff => !buff.IsDestroyed).Select(static buff => new BuffState
        {
            Type = buff.BuffType.Value,
            Duration = buff.HasDuration ? buff.Duration.Seconds : null,
        }));
        gameDataController.Save();
    }
}
