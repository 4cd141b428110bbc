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

    /// <summary>Rate at which the content slows down after a drag, per second.</summary>
    private const float Friction = 4;

    /// <summary>Rate at which the content approaches its target, per second.</summary>
    private const float ApproachRate = 14;

    /// <summary>Distance from the target at which the content jumps to it, in UI units.</summary>
    private const float ArrivalDistance = 0.5f;

    /// <summary>Slower content stops. In UI units per second.</summary>
    private const float MinSpeed = 10;

    /// <summary>Seconds over which the speed of a dragging pointer is averaged.</summary>
    private const float SpeedTimeConstant = 0.05f;

    private RectTransform? _content;
    private Vector2 _velocity;
    private Vector2? _targetOffset;
    private bool _isDragged;

    /// <summary>How far the pointer has dragged in this frame.</summary>
    private Vector2 _dragDelta;

    private Mask _mask = null!;
    private PartialLineHider? _partialLineHider;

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
        var distance = target.TransformBoundsTo(Rect).Center - Rect.Rect.Center;
        var targetOffset = Clamped(Offset + new Vector2(distance.X, -distance.Y));
        if (seconds > 0)
            return Change.Value(() => Offset, targetOffset, seconds, Jump).For(this);

        Jump(targetOffset);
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
            _targetOffset = Clamped(Offset + new Vector2(right - left, below - above));
    }

    public void OnPress(PointerEvent pointer)
    {
        _velocity = Vector2.Zero;
        _targetOffset = null;
    }

    public void OnRelease(PointerEvent pointer)
    {
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        _isDragged = IsMovable;
        _targetOffset = null;
        _velocity = Vector2.Zero;
        _dragDelta = Vector2.Zero;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isDragged)
            return;

        var delta = pointer.PointIn(Rect) - PointerEvent.PointIn(Rect, pointer.Position - pointer.Delta);
        delta = LimitToAxes(new Vector2(-delta.X, delta.Y));

        // Beyond the ends, the content follows the pointer at half the speed.
        var excessBefore = Offset - Clamped(Offset);
        var offset = Offset + delta;
        var excess = offset - Clamped(offset);
        Offset = offset - (excess - excessBefore) / 2;
        _dragDelta += delta;
    }

    public void OnDragEnd(PointerEvent pointer) => _isDragged = false;

    public void OnWheel(PointerEvent pointer) =>
        Scroll((Axes & Axes.Vertical) != 0 ? new Vector2(0, pointer.Wheel) : new Vector2(-pointer.Wheel, 0));

    /// <summary>
    /// Scrolls by notches of the wheel. Returns whether more than the margin at the end of the content comes into view.
    /// </summary>
    /// <param name="notches">Steps to the right and up, each as long as one notch of the wheel.</param>
    public bool Scroll(Vector2 notches)
    {
        if (!IsMovable)
            return false;

        var start = _targetOffset ?? Offset;
        var end = Clamped(start + UnitsPerNotch * new Vector2(notches.X, -notches.Y));
        _targetOffset = end;
        _velocity = Vector2.Zero;
        return Vector2.Distance(start, end) > EdgeFadeWidth;
    }

    internal override void Paint(Brush brush)
    {
    }

    protected override void OnCreated()
    {
        _mask = Object.Get<Mask>() ?? Object.Add(new Mask());
        _partialLineHider = Axes == Axes.Vertical && EdgeFadeWidth > 0 ? new PartialLineHider(this, _mask) : null;

        // On an axis without scrolling, the content is as large as the view.
        var scrollsX = (Axes & Axes.Horizontal) != 0;
        var scrollsY = (Axes & Axes.Vertical) != 0;
        var anchorMin = new Vector2(0, scrollsY ? 1 : 0);
        var anchorMax = new Vector2(scrollsX ? 0 : 1, 1);
        var sizeDelta = new Vector2(scrollsX ? Content.SizeDelta.X : 0, scrollsY ? Content.SizeDelta.Y : 0);
        Content.Place(anchorMin, anchorMax, Side.TopLeft, Vector2.Zero, sizeDelta);
        Content.FitsContent = Axes;
        if (!scrollsX)
            return;

        // The content is at least as wide as the view, so that a few elements can be centred in it.
        Rect.SizeChanged += FillWidth;
        FillWidth();
    }

    protected override void OnDisabled()
    {
        _velocity = Vector2.Zero;
        _targetOffset = null;
        _isDragged = false;
    }

    protected override void OnUpdate()
    {
        UpdateOffset();

        // The fade is never wider than the hidden part, so that it appears gradually when the list leaves its end.
        var startFade = Vector2.Clamp(Offset, default, new(EdgeFadeWidth));
        var endFade = Vector2.Clamp(MaxOffset - Offset, default, new(EdgeFadeWidth));
        _mask.Fade = new Margins(startFade.X, endFade.X, startFade.Y, endFade.Y);
        _partialLineHider?.Update(_isDragged || _targetOffset is not null || _velocity != Vector2.Zero);
    }

    private void UpdateOffset()
    {
        var seconds = Clock.UnscaledDelta;
        if (_isDragged)
        {
            var dragVelocity = _dragDelta / MathF.Max(seconds, 0.001f);
            _velocity = Vector2.Lerp(_velocity, dragVelocity, Eases.SmoothingFactor(seconds, SpeedTimeConstant));
            _dragDelta = Vector2.Zero;
            return;
        }

        // Without a target, the content only returns from beyond its ends.
        var offset = Offset;
        var target = _targetOffset ?? Clamped(offset);
        if (_targetOffset is not null || target != offset)
            Approach(target, seconds);
        else if (_velocity != Vector2.Zero)
            Coast(seconds);
    }

    private void Approach(Vector2 target, float seconds)
    {
        var offset = Vector2.Lerp(Offset, target, 1 - MathF.Exp(-ApproachRate * seconds));
        if (Vector2.DistanceSquared(offset, target) < ArrivalDistance * ArrivalDistance)
        {
            offset = target;
            _targetOffset = null;
        }

        Offset = offset;
        _velocity = Vector2.Zero;
    }

    /// <summary>Continues to move after a drag, more and more slowly.</summary>
    private void Coast(float seconds)
    {
        Offset += _velocity * seconds;
        _velocity *= MathF.Exp(-Friction * seconds);
        if (_velocity.LengthSquared() < MinSpeed * MinSpeed)
            _velocity = Vector2.Zero;
    }

    private Vector2 Clamped(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, MaxOffset);

    private Vector2 LimitToAxes(Vector2 delta) =>
        new((Axes & Axes.Horizontal) != 0 ? delta.X : 0, (Axes & Axes.Vertical) != 0 ? delta.Y : 0);

    private void FillWidth() => Content.MinSize = Content.MinSize with { X = Rect.Width };

    private void Jump(Vector2 offset)
    {
        _velocity = Vector2.Zero;
        _targetOffset = null;
        Offset = Clamped(offset);
    }
}
