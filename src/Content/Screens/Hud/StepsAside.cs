using Game.Guide;

namespace Content.Screens;

/// <summary>
/// Fades while something is shown that the player can only watch. What isn't seen can't be pressed, but it still
/// catches the pointer: another click on what began the show isn't one into the world.
/// </summary>
internal sealed class StepsAside(FadeGroup fade) : SceneComponent
{
    private const float Seconds = 0.12f;

    private bool IsAside => Loop.Module<HudAreas>().IsAside;

    // What comes in the middle of a show isn't seen at all.
    protected override void OnEnabled() => (fade.Alpha, fade.Interactable) = (IsAside ? 0 : 1, !IsAside);

    protected override void OnUpdate()
    {
        fade.Interactable = !IsAside;
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (IsAside ? -step : step), 0, 1);
    }
}
