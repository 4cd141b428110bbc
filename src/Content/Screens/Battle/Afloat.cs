namespace Content.Screens;

/// <summary>Rocks a picture on the waves, or in the wind.</summary>
/// <param name="beginning">In circles: neighbours don't move alike.</param>
internal sealed class Afloat(float beginning, float height = 5) : SceneComponent
{
    private const float Seconds = 3.6f, Degrees = 2;

    private Vector2 _rest;

    protected override void OnStart() => _rest = this.RectOf().AnchoredPosition;

    protected override void OnLateUpdate()
    {
        var swing = (float)(Clock.UnscaledTime / Seconds % 1 + beginning) * MathF.Tau;
        this.RectOf().AnchoredPosition = _rest + new Vector2(0, height * MathF.Sin(swing));
        Transform.LocalEulerAngles = new Vector3(0, 0, Degrees * MathF.Cos(swing));
    }
}
