namespace Game.Units;

/// <summary>Whether the unit is walking. Very slow movements don't count.</summary>
public sealed class CheckNormalizedSpeed : ConditionTask
{
    private const float MinSpeed = 0.1f;

    public Parameter<float> CurrentNormalizedSpeed { get; init; } = Bound<float>();

    protected override bool OnCheck() => CurrentNormalizedSpeed.Value >= MinSpeed;
}
