namespace Game.Buffs;

/// <summary>Ends buffs: reverts their changes and removes their visual effects.</summary>
// Entities of ended buffs are destroyed at the end of the frame, so this has to run in the same one.
[RunsAfter(typeof(ExecuteBuffSystem))]
public sealed class RemoveBuffSystem(BuffContext buffContext,
    IBuffImplRepository buffImplRepository) : ReactiveSystem<BuffEntity>(buffContext)
{
    protected override Collector<BuffEntity> GetTrigger(Context<BuffEntity> context) =>
        context.CreateCollector(BuffMatcher.Destroyed);

    protected override bool Filter(BuffEntity buff) => buff is { IsApplied: true, IsDestroyed: true };

    protected override void Execute(List<BuffEntity> entities)
    {
        foreach (var buff in entities)
        {
            buffImplRepository.Get(buff.BuffType.Value)?.OnComplete(buff);
            if (buff.HasVfx)
                buff.Vfx.List.ForEach(static handle => handle.Dispose());
        }
    }
}
