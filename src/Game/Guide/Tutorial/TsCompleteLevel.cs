using Game.World;

namespace Game.Guide;

/// <summary>
/// Tutorial step of an island. Every victory completes the other steps of the level. This one is complete as soon as it
/// starts, since <see cref="BattleGuide"/> already leads the player to the castle.
/// </summary>
public sealed class TsCompleteLevel : TutorialStep
{
    public void Construct(SignalBus signalBus) =>
        signalBus.OnVictory(() => signalBus.Fire(new SignalCompleteTutorialSteps(this))).EndWith(this);

    protected override void ActivateStep() => Complete();
}
