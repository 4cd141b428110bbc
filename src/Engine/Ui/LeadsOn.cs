using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>On the ground of a window that asks for nothing: whoever clicks there means the world behind it, too.</summary>
public sealed class LeadsOn : SceneComponent, IPressHandler, IClickHandler
{
    /// <summary>Null while another window asks something.</summary>
    private Stick? Stick => Loop.Module<FocusNavigator>().OwnsKeys ? null : Object.Stage.Find<Stick>();

    /// <summary>The window may be gone before he lets go: nothing holds the stick.</summary>
    public void OnPress(PointerEvent pointer) => Stick?.Aim();

    public void OnRelease(PointerEvent pointer)
    {
    }

    public void OnClick(PointerEvent pointer) => Stick?.OnClick(pointer);
}
