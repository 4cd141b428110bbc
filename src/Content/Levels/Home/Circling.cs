namespace Content.Levels;

/// <summary>Moves an object in a circle, such as a gull or a distant ship.</summary>
/// <param name="start">In degrees, clockwise from north.</param>
internal sealed class Circling(Vector3 middle, float radius, float start) : SceneComponent
{
    /// <summary>In units per second.</summary>
    public float Speed { get; init; } = 2.3f;

    /// <summary>Amplitude of the movement up and down, in world units.</summary>
    public float Rise { get; init; } = 0.4f;

    /// <summary>Tilt towards the centre, in degrees.</summary>
    public float Lean { get; init; } = 16;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        var angle = start * MathF.PI / 180 + (float)Clock.Time * Speed / radius;
        var (sin, cos) = MathF.SinCos(angle);
        var height = Rise * MathF.Sin((float)Clock.Time + start);
        Transform.LocalPosition = middle + new Vector3(sin * radius, height, cos * radius);
        Transform.LocalEulerAngles = new Vector3(0, angle * 180 / MathF.PI + 90, -Lean);
    }
}
