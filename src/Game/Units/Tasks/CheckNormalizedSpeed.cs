namespace Game.Units;

/// <summary>The unit is on its way, and doesn't only shift its feet.</summary>
public sealed class CheckNormalizedSpeed : ConditionTask
{
    private const float Slowest = 0.1f;

    public Parameter<float> CurrentNormalizedSpeed { get; init; } = Bound<float>();

    protected override bool OnCheck() => CurrentNormalizedSpeed.Value >= Slowest;
}
