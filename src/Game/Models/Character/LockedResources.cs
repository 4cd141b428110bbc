/*
 * Decides whether the hero's blow at a thing is in vain, and if so plays the hint. Refuses answers
 * for each blow, while two timed calls, the cooldown and the block, keep Tell from repeating the
 * hint.
 */
using Engine.Loop;
using Engine.Scenes;
using Game.Models.GameZones;

namespace Game.Models.Character;

/// <summary>Some things are too hard for the hero's tool: he stops, and is told what he needs, once a visit.</summary>
internal sealed class LockedResources(CharacterView unit)
{
    private const double HintDelay = 0.3;
    private const float SpeedOfLeaving = 0.5f;

    private TimedCall? _cooldown;
    private TimedCall? _block;

    /// <summary>Nothing comes of a blow at this.</summary>
    public bool Refuses(CollectedResource? resource)
    {
        if (!unit.IsMainPlayer || resource is not InteractiveObject thing
            || thing.CheckApplyDamageCondition(unit, isBaseTarget: false))
            return false;
        // Both must be over: the cooldown ends by time, the block only once the hero has moved
        // off. The blow is refused either way.
        if (_cooldown is null or { IsOver: true } && _block is null or { IsOver: true })
            Tell(thing);
        return true;
    }

    private void Tell(InteractiveObject thing)
    {
        _cooldown = unit.Loop.Timers.After(unit.BlockedResourceSeconds, static () => { }, unscaled: true).EndWith(unit);
        unit.SetAnimatorTrigger("attackStop");
        unit.Loop.Timers.After(HintDelay, () =>
        {
            thing.PlayAnimation("objectHitStop", skipCheckPlayerMainDistancePosition: true);
            thing.CheckApplyDamageCondition(unit, isBaseTarget: true);
        }, unscaled: true).EndWith(thing);
        // Watches each frame until the hero goes faster than half his full speed, which counts as
        // leaving.
        _block = unit.Loop.Timers.EveryFrame(() =>
        {
            if (unit.CurrentNormalizedSpeed > SpeedOfLeaving)
                _block?.Kill();
        }).EndWith(unit);
    }
}
