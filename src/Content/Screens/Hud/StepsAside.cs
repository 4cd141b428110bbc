using Engine.Scenes;
using Engine.Ui;
using Game.Guide;

namespace Content.Screens;

/// <summary>
/// Fades while something is shown that the player can only watch. It can still be pressed, as any key ends the show.
/// </summary>
internal sealed class StepsAside(FadeGroup fade) : SceneComponent
{
    private const float Seconds = 0.12f;

    private bool IsAside => Loop.Module<HudAreas>().IsAside;

    // What comes in the middle of a show isn't seen at all.
    protected override void OnEnabled() => fade.Alpha = IsAside ? 0 : 1;

    protected override void OnUpdate()
    {
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (IsAside ? -step : step), 0, 1);
    }
}
