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

    protected override void OnUpdate()
    {
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (Loop.Module<HudAreas>().IsAside ? -step : step), 0, 1);
    }
}
