namespace Game.Units;

/// <summary>
/// Harvesting by a unit, either with single hits or, if the object has an <see cref="InteractiveObjectExtendProcess"/>, in
/// long steps. In each of them the unit stands still while a progress bar fills, until nothing is left.
/// </summary>
internal sealed class Harvesting(CharacterView unit)
{
    private const double MoveBlockSeconds = 0.2;

    private CollectedResource? _resource;
    private LoopTask? _currentStep;
    private TimedCall? _interruptionCheck;

    /// <summary>Whether this unit has started the process of the object. Until then, another unit may start it first.</summary>
    private bool _isWorking;

    /// <summary>Whether the unit is harvesting in long steps. False if the object has disappeared.</summary>
    public bool IsBusy => _resource.Exists() && _currentStep is { HasEnded: false };

    private bool CanAct => unit.Exists() && !unit.IsDeath;

    /// <summary>Whether the process may continue. Workers stop when they can't carry any more.</summary>
    private bool CanContinue => CanAct && (unit.IsMainPlayer ? CanHeroContinue : unit.CanStack());

    /// <summary>
    /// Whether the hero may continue. He stops when the player moves him or clicks another resource, or when enemies attack
    /// him.
    /// </summary>
    private bool CanHeroContinue =>
        unit is { IsHarvesting: true, InputProvider.InputVector: { X: 0, Z: 0 } } && !HasPlayerChosenAnother;

    /// <summary>Whether the player has clicked another resource that the hero can reach from here.</summary>
    private bool HasPlayerChosenAnother => unit.InputProvider.ChosenObject is CollectedResource chosen && chosen != _resource
        && chosen == unit.Harvested;

    public void TryCollectResources(CollectedResource resource, bool isRepeat)
    {
        if (resource.InteractiveObjectExtendProcess is not { } process)
            unit.AttackResource(resource, unit.GetDamageObjectsValue());
        else if (!process.HasActiveProcess)
            Begin(resource, process, isRepeat);
    }

    private void Begin(CollectedResource resource, InteractiveObjectExtendProcess process, bool isRepeat)
    {
        _resource = resource;
        _isWorking = false;
        if (unit.IsMainPlayer && !isRepeat)
        {
            // The player may not have released the movement input yet, which would interrupt the process.
            var moveBlock = unit.InputProvider.SetMoveBlocked();
            unit.Loop.Timers.AfterUnscaled(MoveBlockSeconds, () => moveBlock.Dispose());
        }

        unit.ApplyAnimationTrigger(process.StartCharacterTrigger);
        _interruptionCheck?.Kill();
        _interruptionCheck = unit.Loop.Timers.EveryFrame(() => CheckInterrupted(process)).EndWith(resource);
        _currentStep = unit.Loop.Timers
            .AfterUnscaled(GetClipSeconds(process.StartCharacterAnimationClip), () => StartWork(resource, process))
            .EndWith(resource);
    }

    private void StartWork(CollectedResource resource, InteractiveObjectExtendProcess process)
    {
        // Another unit was faster.
        if (process.HasActiveProcess)
        {
            CollectResourcesComplete(process);
            return;
        }

        process.StartProcess();
        _isWorking = true;
        process.SetHasActiveProcess(true);
        unit.ApplyAnimationTrigger(process.IdleCharacterTrigger);
        _currentStep = Change.Value(0f, 1f, process.ProcessDuration, process.SetProgress).Eased(Ease.Linear)
            .OnComplete(() => FinishWork(resource, process)).EndWith(resource);
    }

    private void FinishWork(CollectedResource resource, InteractiveObjectExtendProcess process)
    {
        resource.ApplyDamage(unit.GetDamageObjectsValue(), unit, isBaseTarget: true);
        EndProcess(process);

        // Enemies take priority.
        if (resource.CurrentHealth > 0 && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null)
            TryCollectResources(resource, isRepeat: true);
        else
            CollectResourcesComplete(process);
    }

    private void CheckInterrupted(InteractiveObjectExtendProcess process)
    {
        if (CanContinue)
            return;

        if (_isWorking)
            EndProcess(process);
        CollectResourcesComplete(process);
    }

    /// <summary>Stops harvesting. The unit plays its last animation, and then puts away the tool.</summary>
    private void CollectResourcesComplete(InteractiveObjectExtendProcess process)
    {
        _interruptionCheck?.Kill();
        _currentStep?.Kill();
        if (!CanAct)
            return;

        unit.ApplyAnimationTrigger(process.EndCharacterTrigger);
        _currentStep = unit.Loop.Timers.AfterUnscaled(GetClipSeconds(process.EndCharacterAnimationClip), unit.FinishHarvest)
            .EndWith(unit);
    }

    private void EndProcess(InteractiveObjectExtendProcess process)
    {
        process.EndProcess();
        _isWorking = false;
        process.SetHasActiveProcess(false);
    }

    private float GetClipSeconds(string clip) => clip.Length > 0 ? unit.Animator?.GetAnimationDuration(clip) ?? 0 : 0;
}
