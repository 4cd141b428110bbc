using Engine.Scenes;
using Engine.Ui;

namespace Content.Theme;

/// <summary>Seen only while the pointer is on its button, or as long as it matters.</summary>
internal sealed class UnderPointer(Selectable button, FadeGroup fade, Func<bool>? matters = null) : SceneComponent
{
    private const float Seconds = 0.12f;

    protected override void OnEnabled() => fade.Alpha = 0;

    protected override void OnUpdate()
    {
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (button.IsPointedAt || matters?.Invoke() == true ? step : -step), 0, 1);
    }
}
