namespace Game.Units;

/// <summary>
/// Handles resources for which the hero has no tool, or none that is good enough. The hero stops, and a message tells the
/// player what is needed, for as long as the hero keeps trying.
/// </summary>
internal sealed class LockedResources(CharacterView unit)
{
    private const double HintDelay = 0.3;

    /// <summary>Minimum speed at which the hero is leaving, as a fraction of his full speed.</summary>
    private const float LeavingSpeed = 0.5f;

    private TimedCall? _messageCooldown;
    private TimedCall? _leavingCheck;

    /// <summary>Tells the player why hits have no effect on the resource.</summary>
    /// <returns>False if they have one.</returns>
    public bool TryRefuse(CollectedResource? resource)
    {
        if (resource is null || resource.CheckApplyDamageCondition(unit, isBaseTarget: false))
            return false;

        ShowMessage(resource, () => resource.CheckApplyDamageCondition(unit, isBaseTarget: true));
        return true;
    }

    /// <summary>Tells the player which tool is missing for the resource.</summary>
    public void ShowMissingTool(CollectedResource? resource)
    {
        if (resource is not null)
            ShowMessage(resource, resource.AskForTool);
    }

    private void ShowMessage(CollectedResource resource, Action explain)
    {
        if (_messageCooldown is { HasEnded: false })
            return;

        _messageCooldown = unit.Loop.Timers.AfterUnscaled(unit.BlockedResourceSeconds, static () => { }).EndWith(unit);
        if (_leavingCheck is { HasEnded: false })
        {
            explain();
            return;
        }

        unit.ApplyAnimationTrigger(UnitAnimations.AttackStop);
        unit.Loop.Timers.AfterUnscaled(HintDelay, () =>
        {
            resource.PlayAnimation("objectHitStop", skipCheckPlayerMainDistancePosition: true);
            explain();
        }).EndWith(resource);

        // The hero stops only once until he leaves.
        _leavingCheck = unit.Loop.Timers.EveryFrame(() =>
        {
            if (unit.CurrentNormalizedSpeed > LeavingSpeed)
                _leavingCheck?.Kill();
        }).EndWith(unit);
    }
}
