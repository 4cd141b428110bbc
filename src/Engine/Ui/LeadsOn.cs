using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// On the ground of a window that asks for nothing: whoever clicks or pulls there means the world behind it, too.
/// </summary>
public sealed class LeadsOn : SceneComponent, IPressHandler, IDragHandler, IClickHandler
{
    private Stick? Stick => Object.Stage.Find<Stick>();

    public void OnPress(PointerEvent pointer) => Stick?.OnPress(pointer);

    public void OnRelease(PointerEvent pointer) => Stick?.OnRelease(pointer);

    public void OnClick(PointerEvent pointer) => Stick?.OnClick(pointer);

    public void OnDragBegin(PointerEvent pointer) => Stick?.OnDragBegin(pointer);

    public void OnDrag(PointerEvent pointer) => Stick?.OnDrag(pointer);

    public void OnDragEnd(PointerEvent pointer) => Stick?.OnDragEnd(pointer);
}
