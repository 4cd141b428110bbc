using Engine.Input;
using Engine.Tweens;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// Scrolls its first child, which is as large as its content. It is moved by the wheel, by dragging with inertia, by a
/// <see cref="ScrollBar"/> or by code.
/// </summary>
public sealed class ScrollView : Graphic, IDragHandler, IWheelHandler, IPressHandler
{
    private const float UnitsPerNotch = 130;
    private const float Friction = 4;
    private const float ApproachRate = 14;

    /// <summary>Seconds over which the speed of a dragging pointer is averaged.</summary>
    private const float SpeedTimeConstant = 0.05f;

    private RectTransform? _content;
    private Vector2 _speed;
    private Vector2? _goal;
    private bool _isDragged;

    /// <summary>How far the pointer has dragged in this frame.</summary>
    private Vector2 _dragged;

    private Mask _mask = null!;
    private PartialLineHider? _wholeLines;

    public ScrollView()
    {
        CatchesPointer = true;
    }

    public Axes Axes { get; init; } = Axes.Vertical;

    /// <summary>Whether the player can scroll. Off while an animation scrolls the list.</summary>
    public bool IsMovable { get; set; } = true;

    /// <summary>Width of the fade at an edge beyond which the content can be scrolled.</summary>
    public float EdgeFadeWidth { get; init; } = 36;

    public RectTransform Content => _content ??= (RectTransform)Object.Children[0].Transform;

    /// <summary>How much larger the content is than the view.</summary>
    public Vector2 MaxOffset => Vector2.Max(Vector2.Zero, Content.Size - Rect.Size);

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition
    {
        get => MaxOffset.Y > 0 ? 1 - Offset.Y / MaxOffset.Y : 1;
        set => Jump(Offset with { Y = (1 - value) * MaxOffset.Y });
    }

    /// <summary>The scroll position: how far the content has been moved left and up.</summary>
    private Vector2 Offset
    {
        get => new(-Content.AnchoredPosition.X, Content.AnchoredPosition.Y);
        set => Content.AnchoredPosition = new Vector2(-value.X, value.Y);
    }

    /// <summary>Scrolls an element to the centre, or as close to it as the ends of the content allow.</summary>
    public Tween? ScrollToCenter(RectTransform target, float seconds = 0)
    {
        Content.LayoutNow();
        var off = target.TransformBoundsTo(Rect).Center - Rect.Rect.Center;
        var goal = Clamped(Offset + new Vector2(off.X, -off.Y));
        if (seconds > 0)
            return Change.Value(() => Offset, goal, seconds, Jump).For(this);

        Jump(goal);
        return null;
    }

    /// <summary>Scrolls as little as possible to show the whole element.</summary>
    public void Reveal(RectTransform target)
    {
        Content.LayoutNow();
        var view = Rect.Rect;
        var element = target.TransformBoundsTo(Rect);
        var below = MathF.Max(0, view.Min.Y - element.Min.Y);
        var above = MathF.Max(0, element.Max.Y - view.Max.Y);
        var right = MathF.Max(0, element.Max.X - view.Max.X);
        var left = MathF.Max(0, view.Min.X - element.Min.X);
        if (below + above + right + left > 0)
            _goal = Clamped(Offset + new Vector2(right - left, below - above));
    }

    public void OnPress(PointerEvent pointer)
    {
        _speed = Vector2.Zero;
        _goal = null;
    }

    public void OnRelease(PointerEvent pointer)
    {
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        _isDragged = IsMovable;
        _goal = null;
        _speed = _dragged = Vector2.Zero;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isDragged)
            return;

        var delta = pointer.PointIn(Rect) - PointerEvent.PointIn(Rect, pointer.Position - pointer.Delta);
        delta = Along(new Vector2(-delta.X, delta.Y));

        // Beyond the ends, the content follows the pointer at half the speed.
        var beyond = Offset - Clamped(Offset);
        var goal = Offset + delta;
        Offset = goal - (goal - Clamped(goal) - beyond) / 2;
        _dragged += delta;
    }

    public void OnDragEnd(PointerEvent pointer) => _isDragged = false;

    public void OnWheel(PointerEvent pointer) =>
        Scroll((Axes & Axes.Vertical) != 0 ? new Vector2(0, pointer.Wheel) : new Vector2(-pointer.Wheel, 0));

    /// <summary>Returns whether more than the margin at the end of the content comes into view.</summary>
    /// <param name="notches">Steps to the right and up, each as long as one notch of the wheel.</param>
    public bool Scroll(Vector2 notches)
    {
        if (!IsMovable)
            return false;

        var from = _goal ?? Offset;
        _goal = Clamped(from + UnitsPerNotch * new Vector2(notches.X, -notches.Y));
        _speed = Vector2.Zero;
        return Vector2.Distance(from, _goal.Value) > EdgeFadeWidth;
    }

    internal override void Paint(Brush brush)
    {
    }

    protected override void OnCreated()
    {
        _mask = Object.Get<Mask>() ?? Object.Add(new Mask());
        _wholeLines = Axes == Axes.Vertical && EdgeFadeWidth > 0 ? new PartialLineHider(this, _mask) : null;
        var isWide = (Axes & Axes.Horizontal) != 0;
        var isLong = (Axes & Axes.Vertical) != 0;

        // On an axis without scrolling, the content is as large as the view.
        Content.Place(new Vector2(0, isLong ? 1 : 0), new Vector2(isWide ? 0 : 1, 1), Side.TopLeft, Vector2.Zero,
            new Vector2(isWide ? Content.SizeDelta.X : 0, isLong ? Content.SizeDelta.Y : 0));
        Content.FitsContent = Axes;
        if (!isWide)
            return;

        // The content is at least as wide as the view, so that a few elements can be centred in it.
        Rect.SizeChanged += FillWidth;
        FillWidth();
    }

    protected override void OnDisabled()
    {
        _speed = Vector2.Zero;
        _goal = null;
        _isDragged = false;
    }

    protected override void OnUpdate()
    {
        Move();

        // The fade is never wider than the hidden part, so that it appears gradually when the list leaves its end.
        var before = Vector2.Clamp(Offset, default, new(EdgeFadeWidth));
        var after = Vector2.Clamp(MaxOffset - Offset, default, new(EdgeFadeWidth));
        _mask.Fade = new Margins(before.X, after.X, before.Y, after.Y);
        _wholeLines?.Update(_isDragged || _goal is not null || _speed != Vector2.Zero);
    }

    private void Move()
    {
        var step = Clock.UnscaledDelta;
        if (_isDragged)
        {
            _speed = Vector2.Lerp(_speed, _dragged / MathF.Max(step, 0.001f), Eases.SmoothingFactor(step, SpeedTimeConstant));
            _dragged = Vector2.Zero;
            return;
        }

        var at = Offset;
        if ((_goal ?? Clamped(at)) is var goal && (_goal is not null || goal != at))
        {
            var next = Vector2.Lerp(at, goal, 1 - MathF.Exp(-ApproachRate * step));
            if (Vector2.DistanceSquared(next, goal) < 0.25f)
            {
                next = goal;
                _goal = null;
            }

            Offset = next;
            _speed = Vector2.Zero;
        }
        else if (_speed != Vector2.Zero)
        {
            Offset = at + _speed * step;
            _speed *= MathF.Exp(-Friction * step);
            if (_speed.LengthSquared() < 100)
                _speed = Vector2.Zero;
        }
    }

    private Vector2 Clamped(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, MaxOffset);

    private Vector2 Along(Vector2 delta) =>
        new((Axes & Axes.Horizontal) != 0 ? delta.X : 0, (Axes & Axes.Vertical) != 0 ? delta.Y : 0);

    private void FillWidth() => Content.MinSize = Content.MinSize with { X = Rect.Width };

    private void Jump(Vector2 offset)
    {
        _speed = Vector2.Zero;
        _goal = null;
        Offset = Clamped(offset);
    }
}
