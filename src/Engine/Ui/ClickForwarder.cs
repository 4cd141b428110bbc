using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Forwards clicks on the background of a window to the world behind it. For windows that don't need an answer.
/// </summary>
public sealed class ClickForwarder : SceneComponent, IPressHandler, IClickHandler
{
    /// <summary>Null while another window needs an answer.</summary>
    private VirtualJoystick? Stick => Loop.Module<FocusNavigator>().CapturesKeys ? null : Object.Stage.Find<VirtualJoystick>();

    /// <summary>The stick doesn't track this press, since the window may close before the release.</summary>
    public void OnPress(PointerEvent pointer) => Stick?.Aim();

    public void OnRelease(PointerEvent pointer)
    {
    }

    public void OnClick(PointerEvent pointer) => Stick?.OnClick(pointer);
}
