using Engine.Scenes;
using Engine.Ui.Layout;

namespace Engine.Ui;

[Flags]
public enum Axes
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Both = 3,
}

/// <summary>
/// A rectangle placed relative to that of its parent: its corners follow anchors, which are fractions of the parent's
/// size. Below a screen canvas, world positions are pixels from the bottom left of the screen. Changes apply at once,
/// except those by layouts, which wait for the layout phase or for <see cref="LayoutNow"/>.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = Side.Center;
    private Vector2 _anchorMax = Side.Center;
    private Vector2 _pivot = Side.Center;
    private Vector2 _sizeDelta;
    private Vector2 _anchoredPosition;
    private Vector2 _size;
    private RectTransform? _lastParent;

    /// <summary>The local position that was last computed from the anchors.</summary>
    private Vector3 _placedPosition;

    private bool _isPlacing;

    private Vector2 _minSize;
    private Vector2 _preferredSize = new(float.NaN);
    private Vector2 _flexibleSize;
    private Axes _fitsContent;
    private bool _ignoresLayout;

    public event Action? SizeChanged;

    /// <summary>
    /// The point that is positioned, and around which the rectangle rotates and scales. (0, 0) is the bottom left.
    /// </summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Place(_anchorMin, _anchorMax, value, _anchoredPosition, _sizeDelta);
    }

    /// <summary>Offset from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Place(_anchorMin, _anchorMax, _pivot, value, _sizeDelta);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Place(_anchorMin, _anchorMax, _pivot, _anchoredPosition, value);
    }

    public Vector2 Size => _size;

    public float Width => _size.X;

    public float Height => _size.Y;

    /// <summary>The rectangle in local coordinates, with the pivot at the origin.</summary>
    public Rect Rect => new(-_pivot * _size, _size);

    public Vector2 MinSize
    {
        get => _minSize;
        set => Change(ref _minSize, value);
    }

    /// <summary>Size within a layout if there is enough space. NaN stands for the size of the content.</summary>
    public Vector2 PreferredSize
    {
        get => _preferredSize;
        set => Change(ref _preferredSize, value);
    }

    /// <summary>Weight by which a layout distributes its remaining space.</summary>
    public Vector2 FlexibleSize
    {
        get => _flexibleSize;
        set => Change(ref _flexibleSize, value);
    }

    /// <summary>The axes on which it resizes itself to its content.</summary>
    public Axes FitsContent
    {
        get => _fitsContent;
        set => Change(ref _fitsContent, value);
    }

    /// <summary>Excludes it from the layout of its parent.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout;
        set
        {
            Change(ref _ignoresLayout, value);
            ParentRect?.MarkLayout();
        }
    }

    public RectTransform? ParentRect => Object?.Parent?.Transform as RectTransform;

    /// <summary>The layout that places the children, if it is enabled.</summary>
    internal LayoutGroup? Group { get; set; }

    internal LayoutSize MeasuredWidth { get; set; }

    internal LayoutSize MeasuredHeight { get; set; }

    internal bool IsPlacedByParent => !_ignoresLayout && ParentRect?.Group is not null;

    internal bool IsWaitingForLayout { get; set; }

    private bool DependsOnChildren => Group is not null || _fitsContent != Axes.None;

    /// <summary>Sets anchors, pivot, position and size together.</summary>
    public void Place(Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        _anchorMin = anchorMin;
        _anchorMax = anchorMax;
        _anchoredPosition = anchoredPosition;
        _sizeDelta = sizeDelta;
        var hasNewPivot = _pivot != pivot;
        _pivot = pivot;
        Refresh(hasNewPivot);
    }

    /// <summary>Fills the parent except for the margins.</summary>
    public void Stretch(Margins margins = default)
    {
        var x = margins.Left * (1 - _pivot.X) - margins.Right * _pivot.X;
        var y = margins.Bottom * (1 - _pivot.Y) - margins.Top * _pivot.Y;
        var sizeDelta = new Vector2(-margins.Width, -margins.Height);
        Place(Vector2.Zero, Vector2.One, _pivot, new Vector2(x, y), sizeDelta);
    }

    /// <summary>Sets the size, whatever the anchors are.</summary>
    public void SetSize(Vector2 size) => SizeDelta += size - _size;

    /// <summary>
    /// The axis-aligned bounds of its corners in world space, without depth. On a screen canvas these are pixels.
    /// </summary>
    public Rect WorldBounds
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            var min = corners[0];
            var max = corners[0];
            foreach (var corner in corners)
            {
                min = Vector3.Min(min, corner);
                max = Vector3.Max(max, corner);
            }

            return Engine.Ui.Rect.FromCorners(min, max);
        }
    }

    /// <summary>Returns the axis-aligned bounds of its corners in the local space of another object.</summary>
    public Rect TransformBoundsTo(Transform target)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        GetWorldCorners(corners);
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var corner in corners)
        {
            var local = target.InverseTransformPoint(corner);
            min = Vector3.Min(min, local);
            max = Vector3.Max(max, local);
        }

        return Engine.Ui.Rect.FromCorners(min, max);
    }

    /// <summary>World positions in the order lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var min = Rect.Min;
        var max = Rect.Max;
        ref readonly var world = ref WorldMatrix;
        corners[0] = Vector3.Transform(new Vector3(min, 0), world);
        corners[1] = Vector3.Transform(new Vector3(min.X, max.Y, 0), world);
        corners[2] = Vector3.Transform(new Vector3(max, 0), world);
        corners[3] = Vector3.Transform(new Vector3(max.X, min.Y, 0), world);
    }

    /// <summary>Applies pending layouts to this tree at once, for code that can't wait for the layout phase.</summary>
    public void LayoutNow() => Object.Stage.Loop.Module<LayoutQueue>().RunFor(this);

    /// <summary>Requests a new layout, after the size of the content has changed.</summary>
    internal void MarkLayout()
    {
        if (IsWaitingForLayout || Object?.Scene is not { } scene)
            return;

        var top = this;
        while (top.ParentRect is { DependsOnChildren: true } parent)
            top = parent;
        if (top.DependsOnChildren)
            scene.Stage.Loop.Module<LayoutQueue>().Add(top);
    }

    /// <summary>Sets position and size on one axis, measured from the left or top of the parent.</summary>
    internal void PlaceInLayout(int axis, float offset, float size)
    {
        var anchorMin = _anchorMin;
        var anchorMax = _anchorMax;
        var position = _anchoredPosition;
        var sizeDelta = _sizeDelta;
        if (axis == 0)
        {
            anchorMin.X = anchorMax.X = 0;
            position.X = offset + size * _pivot.X;
            sizeDelta.X = size;
        }
        else
        {
            anchorMin.Y = anchorMax.Y = 1;
            position.Y = -offset - size * (1 - _pivot.Y);
            sizeDelta.Y = size;
        }

        Place(anchorMin, anchorMax, _pivot, position, sizeDelta);
    }

    protected override void OnChanged()
    {
        if (_isPlacing)
            return;

        if (ParentRect != _lastParent)
        {
            _lastParent = ParentRect;
            Refresh(hasNewPivot: false);
        }
        else if (LocalPosition != _placedPosition)
        {
            _anchoredPosition += new Vector2(LocalPosition.X - _placedPosition.X, LocalPosition.Y - _placedPosition.Y);
            _placedPosition = LocalPosition;
        }
    }

    protected internal override void OnChildrenChanged() => MarkLayout();

    private void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        MarkLayout();
    }

    private void Refresh(bool hasNewPivot)
    {
        var parentRect = _lastParent?.Rect ?? default;
        var size = parentRect.Size * (_anchorMax - _anchorMin) + _sizeDelta;
        var anchor = parentRect.At(_anchorMin + (_anchorMax - _anchorMin) * _pivot);

        _placedPosition = new Vector3(anchor + _anchoredPosition, LocalPosition.Z);
        _isPlacing = true;
        LocalPosition = _placedPosition;
        _isPlacing = false;

        var isResized = size != _size;
        if (!isResized && !hasNewPivot)
            return;

        _size = size;
        if (Object is null)
            return;

        foreach (var child in Object.Children)
        {
            if (child.Transform is RectTransform rect)
                rect.Refresh(hasNewPivot: false);
        }

        if (!isResized)
            return;

        if (Group is not null)
            MarkLayout();
        SizeChanged?.Invoke();
    }
}
