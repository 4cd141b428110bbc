using Engine.Scenes;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// The current state of a pointer. The mouse and every finger have one instance each, which is reused for all events.
/// </summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    /// <summary>0 for the mouse, from 1 for fingers.</summary>
    public int Id { get; }

    /// <summary>Screen pixels from the bottom left.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Movement since the last frame, in screen pixels.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    public bool IsDown { get; internal set; }

    public bool IsDragging { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>The object under the pointer.</summary>
    public SceneObject? Hovered { get; internal set; }

    /// <summary>Position of the pointer in the local coordinates of a rectangle.</summary>
    public Vector2 PointIn(RectTransform rect) => PointIn(rect, Position);

    /// <inheritdoc cref="PointIn(RectTransform)"/>
    public static Vector2 PointIn(RectTransform rect, Vector2 screen)
    {
        if (rect.Object.GetInParents<Canvas>()?.PointAt(screen) is not { } point)
            return Vector2.Zero;

        var local = rect.InverseTransformPoint(point);
        return new Vector2(local.X, local.Y);
    }
}

/// <summary>Handles clicks: a press and a release on the same object, without a drag.</summary>
public interface IClickHandler
{
    void OnClick(PointerEvent pointer);
}

public interface IPressHandler
{
    void OnPress(PointerEvent pointer);

    /// <summary>Called wherever the pointer is released, and also when a drag begins on another object.</summary>
    void OnRelease(PointerEvent pointer);
}

public interface IHoverHandler
{
    void OnEnter(PointerEvent pointer);

    void OnExit(PointerEvent pointer);
}

public interface IDragHandler
{
    void OnDragBegin(PointerEvent pointer);

    void OnDrag(PointerEvent pointer);

    void OnDragEnd(PointerEvent pointer);
}

public interface IWheelHandler
{
    void OnWheel(PointerEvent pointer);
}

/// <summary>Called when the object gets or loses the focus, by pointer, keyboard or gamepad.</summary>
public interface ISelectHandler
{
    void OnSelect();

    void OnDeselect();
}
