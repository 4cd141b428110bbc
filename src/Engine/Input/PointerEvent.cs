using Engine.Scenes;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// What a pointer does at the moment. The mouse and every finger have one of their own, used again each time.
/// </summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id) => Id = id;

    /// <summary>0 for the mouse; fingers count from 1.</summary>
    public int Id { get; }

    /// <summary>Screen pixels from the bottom left.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the frame before.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    public bool IsDown { get; internal set; }

    public bool IsDragging { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>What the pointer is over.</summary>
    public SceneObject? Hovered { get; internal set; }

    /// <summary>The pointer in local units of a rectangle, measured from its pivot.</summary>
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

/// <summary>Pressed and let go over the same object, without dragging it or what it lies on.</summary>
public interface IClickHandler
{
    void OnClick(PointerEvent pointer);
}

public interface IPressHandler
{
    void OnPress(PointerEvent pointer);

    /// <summary>Comes wherever the pointer is let go, and when a drag takes the pointer away.</summary>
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

/// <summary>The object is chosen: by pointing at it, or by moving the focus with keys or pad.</summary>
public interface ISelectHandler
{
    void OnSelect();

    void OnDeselect();
}
