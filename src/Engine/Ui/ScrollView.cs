using Engine.Input;
using Engine.Tweens;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// A window onto its first child, which may be longer. Moved by wheel, by dragging with a swing, by a
/// <see cref="ScrollBar"/> or by code. The child hangs at the top left and takes the size of its content.
/// </summary>
public sealed class ScrollView : Graphic, IDragHandler, IWheelHandler, IPressHandler
{
    private const float UnitsPerNotch = 130;
    private const float Friction = 4;
    private const float Pull = 14;

    private RectTransform? _content;
    private Vector2 _speed;
    private Vector2? _goal;
    private bool _isDragged;
    private Mask _mask = null!;
    private WholeLines? _wholeLines;

    public ScrollView()
    {
        CatchesPointer = true;
    }

    /// <summary>The way it scrolls.</summary>
    public Axes Axes { get; init; } = Axes.Vertical;

    /// <summary>Off while the screen moves the list itself.</summary>
    public bool IsMovable { get; set; } = true;

    /// <summary>Over such a width the content fades out where there is more of it.</summary>
    public float SoftEdge { get; init; } = 36;

    public RectTransform Content => _content ??= (RectTransform)Object.Children[0].Transform;

    /// <summary>How much longer the content is than the view.</summary>
    public Vector2 Room => Vector2.Max(Vector2.Zero, Content.Size - Rect.Size);

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition
    {
        get => Room.Y > 0 ? 1 - Offset.Y / Room.Y : 1;
        set => Jump(Offset with { Y = (1 - value) * Room.Y });
    }

    /// <summary>How far the content has been moved left and up.</summary>
    private Vector2 Offset
    {
        get => new(-Content.AnchoredPosition.X, Content.AnchoredPosition.Y);
        set => Content.AnchoredPosition = new Vector2(-value.X, value.Y);
    }

    /// <summary>Brings an element to the middle, as far as the ends allow.</summary>
    public Tween? ScrollTo(RectTransform target, float seconds = 0)
    {
        Content.LayoutNow();
        var middle = Rect.InverseTransformPoint(target.TransformPoint(new Vector3(target.Rect.Center, 0)));
        var off = new Vector2(middle.X, middle.Y) - Rect.Rect.Center;
        var goal = Within(Offset + new Vector2(off.X, -off.Y));
        if (seconds > 0)
            return Change.Value(() => Offset, goal, seconds, Jump).For(this);
        Jump(goal);
        return null;
    }

    /// <summary>Moves no further than needed to show all of an element.</summary>
    public void Reveal(RectTransform target)
    {
        Content.LayoutNow();
        var corner = Rect.InverseTransformPoint(target.TransformPoint(new Vector3(target.Rect.Min, 0)));
        var (view, size) = (Rect.Rect, target.Size);
        var below = MathF.Max(0, view.Min.Y - corner.Y);
        var above = MathF.Max(0, corner.Y + size.Y - view.Max.Y);
        var right = MathF.Max(0, corner.X + size.X - view.Max.X);
        var left = MathF.Max(0, view.Min.X - corner.X);
        if (below + above + right + left > 0)
            _goal = Within(Offset + new Vector2(right - left, below - above));
    }

    public void OnPress(PointerEvent pointer) => (_speed, _goal) = (Vector2.Zero, null);

    public void OnRelease(PointerEvent pointer)
    {
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        _isDragged = IsMovable;
        _goal = null;
        _speed = Vector2.Zero;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!_isDragged)
            return;
        var way = pointer.PointIn(Rect) - PointerEvent.PointIn(Rect, pointer.Position - pointer.Delta);
        way = Along(new Vector2(-way.X, way.Y));
        // Beyond its ends the content follows only half.
        var beyond = Offset - Within(Offset);
        var goal = Offset + way;
        Offset = goal - (goal - Within(goal) - beyond) / 2;
        _speed = Vector2.Lerp(_speed, way / MathF.Max(Clock.UnscaledDelta, 0.001f), 0.5f);
    }

    public void OnDragEnd(PointerEvent pointer) => _isDragged = false;

    public void OnWheel(PointerEvent pointer)
    {
        if (!IsMovable)
            return;
        var way = pointer.Wheel * UnitsPerNotch;
        _goal = Within((_goal ?? Offset) + ((Axes & Axes.Vertical) != 0 ? new Vector2(0, -way) : new Vector2(-way, 0)));
        _speed = Vector2.Zero;
    }

    internal override void Paint(Brush brush)
    {
    }

    protected override void OnCreated()
    {
        _mask = Object.Get<Mask>() ?? Object.Add(new Mask());
        _wholeLines = Axes == Axes.Vertical && SoftEdge > 0 ? new WholeLines(this, _mask) : null;
        var (isWide, isLong) = ((Axes & Axes.Horizontal) != 0, (Axes & Axes.Vertical) != 0);
        // Across the way that it scrolls, the content is as large as the view.
        Content.Place(new Vector2(0, isLong ? 1 : 0), new Vector2(isWide ? 0 : 1, 1), Side.TopLeft, Vector2.Zero,
            new Vector2(isWide ? Content.SizeDelta.X : 0, isLong ? Content.SizeDelta.Y : 0));
        Content.FitsContent = Axes;
        if (!isWide)
            return;
        // Few things side by side may stand in the middle.
        Rect.SizeChanged += Widen;
        Widen();
    }

    protected override void OnDisabled() => (_speed, _goal, _isDragged) = (Vector2.Zero, null, false);

    protected override void OnUpdate()
    {
        Move();
        // As wide as what is hidden, so that the edge doesn't jump when the list leaves its end.
        var (before, after) = (Vector2.Clamp(Offset, default, new(SoftEdge)),
            Vector2.Clamp(Room - Offset, default, new(SoftEdge)));
        _mask.Fade = new Margins(before.X, after.X, before.Y, after.Y);
        _wholeLines?.Update(_isDragged || _goal is not null || _speed != Vector2.Zero);
    }

    private void Move()
    {
        if (_isDragged)
            return;
        var step = Clock.UnscaledDelta;
        var at = Offset;
        if ((_goal ?? Within(at)) is var goal && (_goal is not null || goal != at))
        {
            var next = Vector2.Lerp(at, goal, 1 - MathF.Exp(-Pull * step));
            if (Vector2.DistanceSquared(next, goal) < 0.25f)
                (next, _goal) = (goal, null);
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

    private Vector2 Within(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Room);

    private Vector2 Along(Vector2 way) =>
        new((Axes & Axes.Horizontal) != 0 ? way.X : 0, (Axes & Axes.Vertical) != 0 ? way.Y : 0);

    private void Widen() => Content.MinSize = Content.MinSize with { X = Rect.Width };

    private void Jump(Vector2 offset)
    {
        (_speed, _goal) = (Vector2.Zero, null);
        Offset = Within(offset);
    }
}
