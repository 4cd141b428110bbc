using Game.Battle;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Take the castle of a beaten island. The arrow of the battle leads there; every victory ends the other lessons of the
/// level.
/// </summary>
public sealed class TsCompleteLevel : TutorialStep
{
    public required TriggerZone CompleteTriggerZone { get; init; }

    public void Construct(SignalBus signalBus)
    {
        signalBus.Subscribe<SignalBattleComplete>(signal =>
        {
            if (signal.IsWin)
                signalBus.Fire(new SignalCompleteTutorialSteps(this));
        }).EndWith(this);
        CompleteTriggerZone.OnActivate.Subscribe(_ => Complete()).EndWith(this);
    }

    protected override void ActivateStep() => Complete();
}
