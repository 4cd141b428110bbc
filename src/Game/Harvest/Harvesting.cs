using Game.Units;

namespace Game.Harvest;

/// <summary>
/// Harvests by single blows, or, where a thing asks for it, in one long piece of work: he stands still while a bar fills,
/// again and again until nothing is left.
/// </summary>
internal sealed class Harvesting(CharacterView unit)
{
    private const double MoveBlockSeconds = 0.2;

    private CollectedResource? _resource;
    private LoopTask? _step;
    private TimedCall? _check;

    /// <summary>Until now somebody else may have begun.</summary>
    private bool _isWorking;

    /// <summary>It is at a long piece of work. What has vanished meanwhile doesn't hold it.</summary>
    public bool IsBusy => _resource.Exists() && _step is { IsOver: false };

    private bool IsAble => unit.Exists() && !unit.IsDeath;

    /// <summary>Nobody steers him elsewhere, and a worker's back isn't full.</summary>
    private bool GoesOn => IsAble && (unit.IsMainPlayer ? unit.InputProvider.InputVector is { X: 0, Z: 0 } : unit.CanStack());

    public void TryCollectResources(CollectedResource resource, bool isRepeat)
    {
        if (resource.InteractiveObjectExtendProcess is not { } process)
            unit.AttackResource(resource, unit.GetDamageObjectsValue());
        else if (!process.HasActiveProcess)
            Begin(resource, process, isRepeat);
    }

    private void Begin(CollectedResource resource, InteractiveObjectExtendProcess process, bool isRepeat)
    {
        (_resource, _isWorking) = (resource, false);
        if (unit.IsMainPlayer && !isRepeat)
        {
            // The finger that steered him here may still be on its way up.
            var hold = unit.InputProvider.SetMoveBlocked();
            unit.Loop.Timers.AfterUnscaled(MoveBlockSeconds, () => hold.Dispose());
        }

        unit.SetAnimatorTrigger(process.StartCharacterTrigger);
        _check?.Kill();
        _check = unit.Loop.Timers.EveryFrame(() => CheckInterrupted(process)).EndWith(resource);
        _step = unit.Loop.Timers.AfterUnscaled(LengthOf(process.StartCharacterAnimationClip), () => Work(resource, process))
            .EndWith(resource);
    }

    private void Work(CollectedResource resource, InteractiveObjectExtendProcess process)
    {
        // Somebody else was quicker.
        if (process.HasActiveProcess)
        {
            Complete(process);
            return;
        }

        process.StartProcess();
        process.SetHasActiveProcess(_isWorking = true);
        unit.SetAnimatorTrigger(process.IdleCharacterTrigger);
        _step = Change.Value(0f, 1f, process.ProcessDuration, process.SetProgress).Eased(Ease.Linear).OnComplete(() =>
        {
            resource.ApplyDamage(unit.GetDamageObjectsValue(), unit, isBaseTarget: true);
            EndProcess(process);
            // An enemy comes first.
            if (resource.CurrentHealth > 0 && unit.Blackboard.Get<CharacterView>(BlackBoardNames.TARGET) is null)
                TryCollectResources(resource, isRepeat: true);
            else
                Complete(process);
        }).EndWith(resource);
    }

    private void CheckInterrupted(InteractiveObjectExtendProcess process)
    {
        if (GoesOn)
            return;
        if (_isWorking)
            EndProcess(process);
        Complete(process);
    }

    private void Complete(InteractiveObjectExtendProcess process)
    {
        Stop();
        if (!IsAble)
            return;
        unit.SetAnimatorTrigger(process.EndCharacterTrigger);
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

    private float LengthOf(string clip) => clip.Length > 0 ? unit.Animator?.ClipLength(clip) ?? 0 : 0;
}
