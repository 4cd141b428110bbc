using Game.World;

namespace Content.Screens;

/// <summary>
/// Fades a group out while the camera shows something that the player can only watch. Hidden buttons can't be pressed
/// but still catch the pointer, so that a double click on the button that started it doesn't also click on the world.
/// </summary>
internal sealed class HidesDuringShow(FadeGroup fade) : SceneComponent
{
    private const float Seconds = 0.12f;

    private bool IsHidden => Loop.Module<HudAreas>().IsPartlyHidden;

    protected override void OnEnabled()
    {
        // Elements that are enabled during a show are hidden immediately.
        fade.Alpha = IsHidden ? 0 : 1;
        fade.Interactable = !IsHidden;
    }

    protected override void OnUpdate()
    {
        fade.Interactable = !IsHidden;
        var step = Clock.UnscaledDelta / Seconds;
        fade.Alpha = Math.Clamp(fade.Alpha + (IsHidden ? -step : step), 0, 1);
    }
}
