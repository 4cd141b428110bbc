using Game.Harvest;

namespace Game.Units;

/// <summary>
/// Some things are too hard for the hero's tool, or he has none for them: he stops, and is told what he needs, once a
/// visit.
/// </summary>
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
        Tell(thing, () => thing.CheckApplyDamageCondition(unit, isBaseTarget: true));
        return true;
    }

    /// <summary>The hero owns nothing with which he could strike this.</summary>
    public void MissTool(CollectedResource? resource)
    {
        if (resource is InteractiveObject thing)
            Tell(thing, thing.AskForTool);
    }

    private void Tell(InteractiveObject thing, Action explain)
    {
        if (_cooldown is { IsOver: false } || _block is { IsOver: false })
            return;
        _cooldown = unit.Loop.Timers.AfterUnscaled(unit.BlockedResourceSeconds, static () => { }).EndWith(unit);
        unit.SetAnimatorTrigger("attackStop");
        unit.Loop.Timers.AfterUnscaled(HintDelay, () =>
        {
            thing.PlayAnimation("objectHitStop", skipCheckPlayerMainDistancePosition: true);
            explain();
        }).EndWith(thing);
        _block = unit.Loop.Timers.EveryFrame(() =>
        {
            // Who clicks on it again hasn't read it.
            if (unit.CurrentNormalizedSpeed > SpeedOfLeaving || unit.InputProvider.InactivityDelayS == 0)
                _block?.Kill();
        }).EndWith(unit);
    }
}
