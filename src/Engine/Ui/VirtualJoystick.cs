using Engine.Input;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// A virtual joystick for walking. It is moved by dragging anywhere on its rectangle, by WASD or the arrow keys, and by
/// the gamepad. It lies behind all other UI, so it only gets clicks that miss everything else.
/// </summary>
public sealed class VirtualJoystick : Graphic, IPressHandler, IDragHandler, IClickHandler
{
    private Vector2 _drag;
    private int _pointerId = -1;

    public VirtualJoystick()
    {
        CatchesPointer = true;
    }

    /// <summary>Raised when a press begins, which may become a click or a drag.</summary>
    public event Action? Pressed;

    /// <summary>Raised after a click without a drag, with the screen position at which it began.</summary>
    public event Action<Vector2>? Clicked;

    /// <summary>Drag distance for a full deflection, in UI units.</summary>
    public float Radius { get; init; } = 110;

    /// <summary>The background, which appears where a drag begins.</summary>
    public RectTransform? Base { get; set; }

    /// <summary>Follows the pointer within the base.</summary>
    public RectTransform? Knob { get; set; }

    /// <summary>The direction, with a length of up to 1. Y points up.</summary>
    public Vector2 Axes { get; private set; }

    public float Horizontal => Axes.X;

    public float Vertical => Axes.Y;

    /// <summary>Stops the current drag. Moving again takes a new press.</summary>
    public void Release()
    {
        _pointerId = -1;
        _drag = Vector2.Zero;
        Axes = Vector2.Zero;
        ShowBase(isShown: false);
    }

    /// <summary>Reports a press without tracking it.</summary>
    internal void ReportPress() => Pressed?.Invoke();

    public void OnPress(PointerEvent pointer)
    {
        ReportPress();
        if (_pointerId >= 0)
            return;

        _pointerId = pointer.Id;
        Base?.Position = new Vector3(pointer.Position, Base.Position.Z);
    }

    public void OnClick(PointerEvent pointer) => Clicked?.Invoke(pointer.PressPosition);

    public void OnRelease(PointerEvent pointer)
    {
        if (pointer.Id == _pointerId)
            Release();
    }

    public void OnDragBegin(PointerEvent pointer) => ShowBase(pointer.Id == _pointerId);

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id != _pointerId)
            return;

        var offset = pointer.PointIn(Rect) - PointerEvent.PointIn(Rect, pointer.PressPosition);
        _drag = ClampLength(offset / Radius);
        Knob?.AnchoredPosition = _drag * Radius;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
    }

    internal override void Paint(Brush brush)
    {
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowBase(isShown: false);
    }

    protected override void OnDisabled() => Release();

    protected override void OnUpdate() => Axes = _pointerId >= 0 ? _drag : ReadDevices();

    private static Vector2 ClampLength(Vector2 offset) => offset.LengthSquared() > 1 ? Vector2.Normalize(offset) : offset;

    private Vector2 ReadDevices()
    {
        if (Loop.Module<FocusNavigator>().CapturesKeys)
            return Vector2.Zero;

        var input = Loop.Module<InputDevices>().Now;
        return ClampLength(input.PadStick + input.Arrows);
    }

    private void ShowBase(bool isShown)
    {
        Base?.Object.Active = isShown;
        Knob?.AnchoredPosition = Vector2.Zero;
    }
}
