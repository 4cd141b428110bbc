using static Engine.Behaviour.Tasks;

namespace Game.Units;

/// <summary>The time is over.</summary>
public sealed class CheckTimer : ConditionTask
{
    public Parameter<float> Timer { get; init; } = Var("AttackTimer");

    protected override bool OnCheck() => Timer.Value <= 0;
}
