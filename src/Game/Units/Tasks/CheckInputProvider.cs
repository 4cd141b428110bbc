namespace Game.Units;

/// <summary>The player steers.</summary>
public sealed class CheckInputProvider : ConditionTask
{
    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    public Parameter<float> MaxDirectionSqrMagnitude { get; init; } = 0.01f;

    protected override bool OnCheck() =>
        InputProvider.Value?.InputVector.LengthSquared() > MaxDirectionSqrMagnitude.Value;
}
