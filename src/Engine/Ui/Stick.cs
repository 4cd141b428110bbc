using Engine.Input;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// Two axes for walking. A drag that begins anywhere on its rectangle moves it, and so do WASD, the arrows and the pad.
/// It lies behind everything else, so that only what misses all buttons reaches it.
/// </summary>
public sealed class Stick : Graphic, IPressHandler, IDragHandler, IClickHandler
{
    private Vector2 _drag;
    private int _pointer = -1;

    public Stick()
    {
        CatchesPointer = true;
    }

    /// <summary>Something is put down on it: a click or a pull begins.</summary>
    public event Action? Pressed;

    /// <summary>Let go again without a pull. Where it was put down, in screen pixels: there it was aimed.</summary>
    public event Action<Vector2>? Clicked;

    /// <summary>Units from the middle to the full deflection.</summary>
    public float Radius { get; init; } = 110;

    /// <summary>Appears where the drag begins.</summary>
    public RectTransform? Base { get; set; }

    /// <summary>Follows the pointer within the base.</summary>
    public RectTransform? Knob { get; set; }

    /// <summary>From -1 to 1 each, y up; zero at rest.</summary>
    public Vector2 Axes { get; private set; }

    public float Horizontal => Axes.X;

    public float Vertical => Axes.Y;

    /// <summary>Lets go of the pointer; a new press is needed to move again.</summary>
    public void Release()
    {
        _pointer = -1;
        _drag = Axes = Vector2.Zero;
        ShowBase(false);
    }

    /// <summary>A click begins that may not end here.</summary>
    internal void Aim() => Pressed?.Invoke();

    public void OnPress(PointerEvent pointer)
    {
        Aim();
        if (_pointer >= 0)
            return;
        _pointer = pointer.Id;
        if (Base is not null)
            Base.Position = new Vector3(pointer.Position, Base.Position.Z);
    }

    public void OnClick(PointerEvent pointer) => Clicked?.Invoke(pointer.PressPosition);

    public void OnRelease(PointerEvent pointer)
    {
        if (pointer.Id == _pointer)
            Release();
    }

    public void OnDragBegin(PointerEvent pointer) => ShowBase(pointer.Id == _pointer);

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id != _pointer)
            return;
        var way = pointer.PointIn(Rect) - PointerEvent.PointIn(Rect, pointer.PressPosition);
        _drag = AtMostOne(way / Radius);
        if (Knob is not null)
            Knob.AnchoredPosition = _drag * Radius;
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
        ShowBase(false);
    }

    protected override void OnDisabled() => Release();

    protected override void OnUpdate() => Axes = _pointer >= 0 ? _drag : FromKeys();

    private static Vector2 AtMostOne(Vector2 way) => way.LengthSquared() > 1 ? Vector2.Normalize(way) : way;

    private Vector2 FromKeys()
    {
        if (Loop.Module<FocusNavigator>().OwnsKeys)
            return Vector2.Zero;
        var input = Loop.Module<InputDevices>().Now;
        return AtMostOne(input.PadStick + input.Arrows);
    }

    private void ShowBase(bool isShown)
    {
        if (Base is not null)
            Base.Object.Active = isShown;
        if (Knob is not null)
            Knob.AnchoredPosition = Vector2.Zero;
    }
}
