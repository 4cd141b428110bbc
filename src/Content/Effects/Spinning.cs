namespace Content.Effects;

/// <summary>Turns about an axis of its own.</summary>
/// <param name="speed">Degrees a second.</param>
public sealed class Spinning(float speed) : SceneComponent
{
    /// <summary>The sails of a mill turn about Z.</summary>
    public Vector3 Axis { get; init; } = Vector3.UnitZ;

    private Quaternion _start;
    private float _turned;

    protected override void OnStart() => _start = Transform.LocalRotation;

    protected override void OnUpdate()
    {
        _turned += speed * Clock.Delta;
        Transform.LocalRotation = _start * Quaternion.CreateFromAxisAngle(Axis, _turned * MathF.PI / 180);
    }
}
