using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Counts down a timer, in seconds.</summary>
public class DecrementDeltaTime : ActionTask
{
    public Parameter<float> Timer { get; init; } = Var(BlackBoardNames.HEAL_DELAY);

    protected override void OnUpdate() => Timer.Value -= Clock.Delta;
}

/// <summary>Counts down the time to the next attack. It is paused while the unit changes its weapon.</summary>
public sealed class DecrementDeltaTimeAttackTimer : DecrementDeltaTime
{
    public DecrementDeltaTimeAttackTimer() => Timer = Var(BlackBoardNames.ATTACK_TIMER);

    public Parameter<CharacterView> Character { get; init; } = Bound<CharacterView>();

    protected override void OnUpdate()
    {
        if (Character.Value is { IsBlockAttackTimer: false })
            base.OnUpdate();
    }
}

public sealed class ResetTimer : ActionTask
{
    public Parameter<float> Timer { get; init; } = Var(BlackBoardNames.ATTACK_TIMER);

    public Parameter<float> ValueTimer { get; init; } = Var(BlackBoardNames.ATTACK_SPEED);

    protected override void OnExecute()
    {
        // Without the time since it ran out in this frame, the interval would be longer at low frame rates.
        Timer.Value = ValueTimer.Value + MathF.Max(Timer.Value, -Clock.Delta);
        End();
    }
}
