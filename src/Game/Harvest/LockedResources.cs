using Game.Units;

namespace Game.Harvest;

/// <summary>
/// Handles resources for which the hero has no tool, or none that is good enough. The hero stops, and a message tells the
/// player what is needed, for as long as the hero keeps trying.
/// </summary>
internal sealed class LockedResources(CharacterView unit)
{
    private const double HintDelay = 0.3;
    private const float LeavingSpeed = 0.5f;

    private TimedCall? _cooldown;
    private TimedCall? _block;

    /// <summary>Whether hits have no effect on the resource. If so, the player is told why.</summary>
    public bool Refuses(CollectedResource? resource)
    {
        if (!unit.IsMainPlayer || resource is not InteractiveObject interactive
            || interactive.CheckApplyDamageCondition(unit, isBaseTarget: false))
            return false;
        ShowMessage(interactive, () => interactive.CheckApplyDamageCondition(unit, isBaseTarget: true));
        return true;
    }

    /// <summary>Tells the player which tool is missing for the resource.</summary>
    public void MissTool(CollectedResource? resource)
    {
        if (resource is InteractiveObject interactive)
            ShowMessage(interactive, interactive.AskForTool);
    }

    private void ShowMessage(InteractiveObject interactive, Action explain)
    {
        if (_cooldown is { HasEnded: false })
            return;
        _cooldown = unit.Loop.Timers.AfterUnscaled(unit.BlockedResourceSeconds, static () => { }).EndWith(unit);
        if (_block is { HasEnded: false })
        {
            explain();
            return;
        }

        unit.ApplyAnimationTrigger("attackStop");
        unit.Loop.Timers.AfterUnscaled(HintDelay, () =>
        {
            interactive.PlayAnimation("objectHitStop", skipCheckPlayerMainDistancePosition: true);
            explain();
        }).EndWith(interactive);
        _block = unit.Loop.Timers.EveryFrame(() =>
        {
            if (unit.CurrentNormalizedSpeed > LeavingSpeed)
                _block?.Kill();
        }).EndWith(unit);
    }
}
