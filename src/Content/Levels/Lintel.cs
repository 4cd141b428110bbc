using Engine.Drawing;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>
/// What hangs over a way. It fades as a whole while it hides somebody: half a skull in the air would look broken.
/// </summary>
internal sealed class Lintel(MeshRenderer model) : SceneComponent
{
    private const float FadeSeconds = 0.25f;

    /// <summary>Longer than it takes until the next look at somebody below.</summary>
    private const float StaysFaded = 0.4f;

    private float _untilBack;

    public MeshRenderer Model => model;

    public void GiveWay() => _untilBack = StaysFaded;

    protected override void OnUpdate()
    {
        _untilBack -= Clock.UnscaledDelta;
        var step = Clock.UnscaledDelta / (_untilBack > 0 ? -FadeSeconds : FadeSeconds);
        model.Tint = model.Tint.WithAlpha(Math.Clamp(model.Tint.A + step, 0, 1));
    }
}
