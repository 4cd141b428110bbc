/*
 * Reacts when a buff gets its type: looks up the implementation and the definition, marks the buff
 * as applied and lets the implementation set it up. If either lookup fails, the buff is only
 * flagged as destroyed. IsApplied keeps a buff from being started again when its type is set once
 * more.
 */
namespace Game.Buffs;

/// <summary>Starts new buffs. Buffs of an unknown type, for example from an old save, are removed.</summary>
public sealed class ApplyBuffSystem(
    BuffContext buffContext,
    IBuffImplRepository buffImplRepository,
    IBuffService buffService,
    IBuffDatabase buffDatabase)
    : ReactiveSystem<BuffEntity>(buffContext)
{
    protected override Collector<BuffEntity> GetTrigger(Context<BuffEntity> context) =>
        context.CreateCollector(BuffMatcher.BuffType);

    protected override bool Filter(BuffEntity buff) =>
        buff is { HasBuffType: true, IsApplied: false, IsDestroyed: false };

    protected override void Execute(List<BuffEntity> entities)
    {
        foreach (var buff in entities)
        {
            var type = buff.BuffType.Value;
            if (buffImplRepository.Get(type) is not { } implementation || buffDatabase.Get(type) is not { } definition)
            {
                buff.IsDestroyed = true;
                continue;
            }

            if (definition.IsUnique)
                buffService.RemoveEffect(type);
            buff.IsWaitVfx = true;
            buff.IsApplied = true;
            // Runs last, so OnInit already sees both flags set.
            implementation.OnInit(buff);
        }
    }
}
