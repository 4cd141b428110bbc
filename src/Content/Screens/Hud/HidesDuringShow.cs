using Game.World;

namespace Content.Screens;

/// <summary>
/// Fades out while the camera shows something that the player can only watch. Hidden buttons can't be pressed but still
/// catch the pointer, so that a double click on the button that started it doesn't also click on the world.
/// </summary>
internal sealed class HidesDuringShow(FadeGroup fade) : SceneComponent
{
    private const float Seconds = 0.12f;

    private bool IsAside => Loop.Module<HudAreas>().IsAside;

    // Elements that are enabled during that time are hidden immediately.
    protected override void OnEnabled()
    {
        fade.Alpha = IsAside ? 0 : 1;
        fade.Interactable = !IsAside;
    }

    protected override void OnUpdate()
    {
        fade.Interactable = !IsAside;
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (IsAside ? -step : step), 0, 1);
    }
}
