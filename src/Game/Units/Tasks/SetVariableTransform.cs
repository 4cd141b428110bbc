namespace Game.Units;

/// <summary>Remembers the position of the unit.</summary>
public sealed class SetVariableTransform : ActionTask
{
    public Parameter<Vector3> Value { get; init; } = Bound<Vector3>();

    protected override void OnExecute()
    {
        Value.Value = Transform.Position;
        End();
    }
}
