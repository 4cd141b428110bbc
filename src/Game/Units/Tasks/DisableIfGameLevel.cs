namespace Game.Units;

/// <summary>PERF: deactivates soldiers at home soon after they have arrived, since they only stand there.</summary>
public sealed class DisableIfGameLevel : ActionTask<CharacterView>
{
    private const double DelayDisableTime = 2;

    public Parameter<ICharactersController> CharactersController { get; init; } = Bound<ICharactersController>();

    protected override void OnExecute()
    {
        if (CharactersController.Value is { SceneController.IsTravelLevel: false } controller && !Agent.IsMainPlayer)
        {
            var unit = Agent;
            Loop.Timers.AfterUnscaled(DelayDisableTime, () => Deactivate(unit, controller)).EndWith(unit);
        }

        End();
    }

    private static void Deactivate(CharacterView unit, ICharactersController controller)
    {
        // If the formation has moved in the meantime, the soldier would stop on his way.
        if (unit.Agent is { HasPath: true, RemainingDistance: > 0.5f })
            return;

        controller.DisableCharacterLogic(unit, removeFromLists: false);
        controller.DisableAnimators(unit);

        // Other units still have to walk around him.
        if (unit.Agent is { } agent)
        {
            agent.IsParked = true;
            agent.Enabled = true;
        }
    }
}
