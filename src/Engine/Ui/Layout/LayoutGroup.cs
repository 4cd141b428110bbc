using Engine.Scenes;

namespace Engine.Ui.Layout;

/// <summary>
/// Base class of layouts, which place the children of their object. Widths are final before heights are measured, so
/// that a height can depend on a width.
/// </summary>
public abstract class LayoutGroup : SceneComponent, ILayoutContent
{
    private Margins _padding;
    private Vector2 _alignment = Side.TopLeft;

    public Margins Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Where the children are placed if they don't fill the rectangle.</summary>
    public Vector2 Alignment
    {
        get => _alignment;
        set => Change(ref _alignment, value);
    }

    /// <summary>The active children that don't ignore the layout, in order.</summary>
    protected List<RectTransform> Children { get; } = [];

    protected RectTransform Rect => (RectTransform)Transform;

    public abstract LayoutSize Measure(int axis);

    /// <summary>Sets size and position of every child on one axis: 0 for horizontal, 1 for vertical.</summary>
    public abstract void Place(int axis);

    internal void Gather()
    {
        Children.Clear();
        foreach (var child in Object.Children)
        {
            if (child is { Active: true, Transform: RectTransform { IgnoresLayout: false } rect })
                Children.Add(rect);
        }
    }

    protected override void OnEnabled()
    {
        Rect.Group = this;
        Rect.MarkLayout();
    }

    protected override void OnDisabled()
    {
        if (Rect.Group == this)
            Rect.Group = null;
        Rect.ParentRect?.MarkLayout();
    }

    protected void Change<T>(ref T setting, T value)
    {
        setting = value;
        if (IsRunning)
            Rect.MarkLayout();
    }

    protected static LayoutSize Measured(RectTransform child, int axis) =>
        axis == 0 ? child.MeasuredWidth : child.MeasuredHeight;

    protected float SizeAlong(int axis) => axis == 0 ? Rect.Width : Rect.Height;

    /// <summary>Distance from the left or top at which content of this size begins.</summary>
    protected float StartOf(int axis, float size)
    {
        var fraction = axis == 0 ? _alignment.X : 1 - _alignment.Y;
        return _padding.Start(axis) + (SizeAlong(axis) - size - _padding.Along(axis)) * fraction;
    }

    protected static void PlaceChild(RectTransform child, int axis, float offset, float size) =>
        child.PlaceInLayout(axis, offset, size);
}
