namespace Game.Units;

/// <summary>
/// Harvesting by a unit, either with single hits or, if the object has an <see cref="InteractiveObjectExtendProcess"/>, in
/// long steps. In each of them the unit stands still while a progress bar fills, until nothing is left.
/// </summary>
internal sealed class Harvesting(CharacterView unit)
{
    private const double MoveBlockSeconds = 0.2;

    private CollectedResource? _resource;
    private LoopTask? _step;
    private TimedCall? _check;

    /// <summary>Whether this unit has started the process of the object. Until then, another unit may start it first.</summary>
    private bool _isWorking;

    /// <summary>Whether the unit is in such a process. False if the object has disappeared.</summary>
    public bool IsBusy => _resource.Exists() && _step is { HasEnded: false };

    private bool CanAct => unit.Exists() && !unit.IsDeath;

    /// <summary>
    /// Whether the process may continue. The hero stops when the player moves him or clicks another resource, or when enemies
    /// attack him; workers stop when they can't carry any more.
    /// </summary>
    private bool CanGoOn => CanAct && (unit.IsMainPlayer
        ? unit is { IsHarvesting: true, InputProvider.InputVector: { X: 0, Z: 0 } } && !HasPlayerChosenAnother
        : unit.CanStack());

    /// <summary>Whether the player has clicked another resource that the hero can reach from here.</summary>
    private bool HasPlayerChosenAnother => unit.InputProvider.Chosen is CollectedResource chosen && chosen != _resource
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
        _check?.Kill();
        _check = unit.Loop.Timers.EveryFrame(() => CheckInterrupted(process)).EndWith(resource);
        _step = unit.Loop.Timers.AfterUnscaled(LengthOf(process.StartCharacterAnimationClip), () => Work(resource, process))
            .EndWith(resource);
    }

    private void Work(CollectedResource resource, InteractiveObjectExtendProcess process)
    {
        // Another unit was faster.
        if (process.HasActiveProcess)
        {
            CollectResourcesComplete(process);
            return;
        }

        process.StartProcess();
        process.SetHasActiveProcess(_isWorking = true);
        unit.ApplyAnimationTrigger(process.IdleCharacterTrigger);
        _step = Change.Value(0f, 1f, process.ProcessDuration, process.SetProgress).Eased(Ease.Linear).OnComplete(() =>
        {
            resource.ApplyDamage(unit.GetDamageObjectsValue(), unit, isBaseTarget: true);
            EndProcess(process);

            // Enemies take priority.
            if (resource.CurrentHealth > 0 && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null)
                TryCollectResources(resource, isRepeat: true);
            else
                CollectResourcesComplete(process);
        }).EndWith(resource);
    }

    private void CheckInterrupted(InteractiveObjectExtendProcess process)
    {
        if (CanGoOn)
            return;

        if (_isWorking)
            EndProcess(process);
        CollectResourcesComplete(process);
    }

    private void CollectResourcesComplete(InteractiveObjectExtendProcess process)
    {
        Stop();
        if (!CanAct)
            return;

        unit.ApplyAnimationTrigger(process.EndCharacterTrigger);
        _step = unit.Loop.Timers.AfterUnscaled(LengthOf(process.EndCharacterAnimationClip), unit.FinishHarvest).EndWith(unit);
    }

    private void Stop()
    {
        _check?.Kill();
        _step?.Kill();
    }

    private void EndProcess(InteractiveObjectExtendProcess process)
    {
        process.EndProcess();
        process.SetHasActiveProcess(_isWorking = false);
    }

    private float LengthOf(string clip) => clip.Length > 0 ? unit.Animator?.GetAnimationDuration(clip) ?? 0 : 0;
}
