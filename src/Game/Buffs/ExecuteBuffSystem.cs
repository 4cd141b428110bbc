using Game.Units;

namespace Game.Buffs;

/// <summary>Updates running buffs, and creates their visual effects as soon as there is a hero.</summary>
[RunsAfter(typeof(ApplyBuffSystem))]
public sealed class ExecuteBuffSystem(ICharactersController characters, IBuffGroupUtils groups, IBuffImplRepository kinds,
    IBuffService buffs)
    : IUpdateSystem
{
    public void Update()
    {
        if (characters.PlayerMain is { HasEntity: true, Entity: { HasVfxContainer: true } hero })
        {
            using var _ = groups.GetBuffWaitVfxGroup(out var waiting);
            foreach (var buff in waiting)
            {
                buff.IsWaitVfx = false;
                buffs.ApplyVisual(hero, buff);
            }
        }

        using (groups.GetBuffGroup(out var running))
        {
            foreach (var buff in running)
            {
                if (buff is { IsApplied: true, IsDestroyed: false })
                    kinds.Get(buff.BuffType.Value)?.OnExecute(buff);
            }
        }
    }
}
