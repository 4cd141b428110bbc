namespace Game.Units;

/// <summary>Whether the player is steering the hero.</summary>
public sealed class CheckInputProvider : ConditionTask
{
    public Parameter<IInputProvider> InputProvider { get; init; } = Bound<IInputProvider>();

    /// <summary>Squared length up to which the input is ignored.</summary>
    public Parameter<float> MaxDirectionSqrMagnitude { get; init; } = 0.01f;

    protected override bool OnCheck() =>
        InputProvider.Value?.InputVector.LengthSquared() > MaxDirectionSqrMagnitude.Value;
}
