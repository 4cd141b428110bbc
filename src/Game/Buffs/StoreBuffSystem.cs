using Game.Saves;

namespace Game.Buffs;

/// <summary>Keeps running buffs in the saved game, and brings them back from there.</summary>
[RunsAfter(typeof(RemoveBuffSystem))]
public sealed class StoreBuffSystem(BuffContext context, IBuffGroupUtils groups, IGameDataController gameDataController)
    : ReactiveSystem<BuffEntity>(context), ISetLoadedData
{
    /// <summary>Seconds. Nothing lasts longer, whatever somebody has written into his saved game.</summary>
    private const float Longest = 24 * 60 * 60;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        foreach (var state in record.BuffStates)
        {
            var buff = context.CreateEntity();
            buff.AddBuffType(state.Type);
            if (state.Duration is { } seconds)
                buff.AddDuration(seconds < Longest ? seconds : Longest);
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
