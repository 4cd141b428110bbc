using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>Whether the timer has run out.</summary>
public sealed class CheckTimer : ConditionTask
{
    public Parameter<float> Timer { get; init; } = Var(BlackBoardNames.ATTACK_TIMER);

    protected override bool OnCheck() => Timer.Value <= 0;
}
