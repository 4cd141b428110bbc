using Engine.Composition;
using Engine.Scenes;
using Game.Battle;
using Game.World;
using R3;

namespace Game.Guide;

/// <summary>
/// Take the castle of a beaten island. It shows the way there after every victory, whatever has been learned, and ends
/// the other lessons of the level.
/// </summary>
public sealed class TsCompleteLevel : TutorialStep
{
    public required TriggerZone CompleteTriggerZone { get; init; }

    public void Construct(SignalBus signalBus)
    {
        signalBus.Subscribe<SignalBattleComplete>(signal =>
        {
            if (!signal.IsWin)
                return;
            PointTo(CompleteTriggerZone.Transform);
            signalBus.Fire(new SignalCompleteTutorialSteps(this));
        }).EndWith(this);
        CompleteTriggerZone.OnActivate.Subscribe(_ => Complete()).EndWith(this);
    }

    protected override void ActivateStep() => Complete();
}
