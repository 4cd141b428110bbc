namespace Game.Units;

/// <summary>At home soldiers only stand: soon after they have arrived they cost nothing any more.</summary>
public sealed class DisableIfGameLevel : ActionTask<CharacterView>
{
    private const double DelayDisableTime = 2;

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    protected override void OnExecute()
    {
        if (CharactersController.Value is { SceneController.IsTravelLevel: false } controller && !Agent.IsMainPlayer)
        {
            var unit = Agent;
            Loop.Timers.AfterUnscaled(DelayDisableTime, () =>
            {
                // His squad lines up elsewhere by now: he would freeze on the way.
                if (unit.Agent is { HasPath: true, RemainingDistance: > 0.5f })
                    return;
                controller.DisableCharacterLogic(unit, removeFromLists: false);
                controller.DisableAnimators(unit);
                // Passers-by still go round him.
                if (unit.Agent is { } agent)
                    (agent.IsParked, agent.Enabled) = (true, true);
            }).EndWith(unit);
        }

        End();
    }
}
