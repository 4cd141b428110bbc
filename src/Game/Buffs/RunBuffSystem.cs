/*
 * Gives waiting buffs their effects through IBuffService once the hero has a container, then calls
 * OnExecute of the matching IBuff for applied buffs. Without a hero only the second step runs.
 */
using Game.Units;

namespace Game.Buffs;

/// <summary>Shows buffs on the hero as soon as there is one, and lets their time pass.</summary>
[RunsAfter(typeof(ApplyBuffSystem))]
public sealed class RunBuffSystem(ICharactersController characters, IBuffGroupUtils groups, IBuffImplRepository kinds,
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
                // A type without an implementation is skipped. DurationBuff counts down here and
                // sets IsDestroyed when no time is left.
                if (buff is { IsApplied: true, IsDestroyed: false })
                    kinds.Get(buff.BuffType.Value)?.OnExecute(buff);
            }
        }
    }
}
