using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Forwards clicks on the background of a window to the world behind it. For windows that don't need an answer.
/// </summary>
public sealed class ClickForwarder : SceneComponent, IPressHandler, IClickHandler
{
    /// <summary>The joystick behind the window, or null while another window needs an answer.</summary>
    private VirtualJoystick? Joystick =>
        Loop.Module<FocusNavigator>().CapturesKeys ? null : Object.Stage.Find<VirtualJoystick>();

    /// <summary>
    /// Reports the press to the joystick, which doesn't track it, since the window may close before the release.
    /// </summary>
    public void OnPress(PointerEvent pointer) => Joystick?.ReportPress();

    public void OnRelease(PointerEvent pointer)
    {
    }

    /// <summary>
    /// Forwards a click, but no drag. A button counts a drag that stays on it as a click. On the whole screen, that
    /// would send the hero to where the drag began, even onto a trigger zone that takes his coins.
    /// </summary>
    public void OnClick(PointerEvent pointer)
    {
        if (Loop.Module<Pointers>().IsAtLastPress(pointer.Position))
            Joystick?.OnClick(pointer);
    }
}
