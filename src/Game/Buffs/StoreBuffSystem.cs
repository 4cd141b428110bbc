using Game.Saves;

namespace Game.Buffs;

/// <summary>Writes running buffs to the saved game, and restores them when it is loaded.</summary>
[RunsAfter(typeof(RemoveBuffSystem))]
public sealed class StoreBuffSystem(
    BuffContext buffContext,
    IBuffGroupUtils buffGroupUtils,
    IGameDataController gameDataController)
    : ReactiveSystem<BuffEntity>(buffContext), ISetLoadedData
{
    /// <summary>Maximum remaining duration of a loaded buff, in seconds. Only edited saved games have longer ones.</summary>
    private const float MaxLoadedSeconds = 24 * 60 * 60;

    public void SetLoadedData(GameDataVo record, bool useDefaultData)
    {
        foreach (var state in record.BuffStates)
        {
            var buff = buffContext.CreateEntity();
            buff.AddBuffType(state.Type);
            if (state.Duration is { } seconds)
            {
                // Unlike MathF.Min, this also replaces NaN.
                buff.AddDuration(seconds < MaxLoadedSeconds ? seconds : MaxLoadedSeconds);
            }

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
        using var _ = buffGroupUtils.GetBuffGroup(out var buffs);
        states.AddRange(buffs.Where(static buff => !buff.IsDestroyed).Select(static buff => new BuffState
        {
            Type = buff.BuffType.Value,
            Duration = buff.HasDuration ? buff.Duration.Seconds : null,
        }));
        gameDataController.Save();
    }
}
