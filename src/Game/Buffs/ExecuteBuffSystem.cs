/*
 * Works in two steps per frame: buffs that wait for effects get them if the hero has a container
 * for these, then each applied buff that hasn't ended is passed to its IBuff.
 */
using Game.Units;

namespace Game.Buffs;

/// <summary>Updates running buffs, and creates their visual effects as soon as there is a hero.</summary>
[RunsAfter(typeof(ApplyBuffSystem))]
public sealed class ExecuteBuffSystem(
    ICharactersController charactersController,
    IBuffGroupUtils buffGroupUtils,
    IBuffImplRepository buffImplRepository,
    IBuffService buffService)
    : IUpdateSystem
{
    public void Update()
    {
        if (charactersController.PlayerMain is { HasEntity: true, Entity: { HasVfxContainer: true } hero })
        {
            using var _ = buffGroupUtils.GetBuffWaitVfxGroup(out var newBuffs);
            foreach (var buff in newBuffs)
            {
                // Cleared even if ApplyVisual creates nothing, so a buff without visual data isn't
                // tried again until ClearVfx sets the flag.
                buff.IsWaitVfx = false;
                buffService.ApplyVisual(hero, buff);
            }
        }

        using (buffGroupUtils.GetBuffGroup(out var buffs))
        {
            foreach (var buff in buffs)
            {
                if (buff is { IsApplied: true, IsDestroyed: false })
                    buffImplRepository.Get(buff.BuffType.Value)?.OnExecute(buff);
            }
        }
    }
}
