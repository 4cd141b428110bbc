namespace Content.Levels;

/// <summary>Goes round a place over the sea or on it, as gulls do.</summary>
/// <param name="start">Degrees, from north to the east.</param>
internal sealed class Circling(Vector3 middle, float radius, float start) : SceneComponent
{
    /// <summary>Units a second.</summary>
    public float Speed { get; init; } = 2.3f;

    /// <summary>Units up and down.</summary>
    public float Rise { get; init; } = 0.4f;

    /// <summary>Degrees to the inside.</summary>
    public float Lean { get; init; } = 16;

    protected override void OnEnabled() => OnUpdate();

    protected override void OnUpdate()
    {
        var angle = start * MathF.PI / 180 + (float)Clock.Time * Speed / radius;
        var (sin, cos) = MathF.SinCos(angle);
        Transform.LocalPosition = middle + new Vector3(sin * radius, Rise * MathF.Sin((float)Clock.Time + start), cos * radius);
        Transform.LocalEulerAngles = new Vector3(0, angle * 180 / MathF.PI + 90, -Lean);
    }
}
