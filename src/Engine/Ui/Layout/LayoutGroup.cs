using Engine.Scenes;

namespace Engine.Ui.Layout;

/// <summary>
/// Places the children of its object. A pass measures and places across first, then down, so that heights may depend
/// on widths.
/// </summary>
public abstract class LayoutGroup : SceneComponent, ILayoutContent
{
    private Margins _padding;
    private Vector2 _alignment = Side.TopLeft;

    /// <summary>Space between the sides and the children.</summary>
    public Margins Padding
    {
        get => _padding;
        set => Change(ref _padding, value);
    }

    /// <summary>Where the children are when there is more room than they take.</summary>
    public Vector2 Alignment
    {
        get => _alignment;
        set => Change(ref _alignment, value);
    }

    /// <summary>The children that take part, in order.</summary>
    protected List<RectTransform> Children { get; } = [];

    protected RectTransform Rect => (RectTransform)Transform;

    public abstract LayoutSize Measure(int axis);

    /// <summary>Gives every child its size and place on one axis.</summary>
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

    /// <summary>Where a block of this size begins, from the left or the top.</summary>
    protected float StartOf(int axis, float size)
    {
        var share = axis == 0 ? _alignment.X : 1 - _alignment.Y;
        return _padding.Start(axis) + (SizeAlong(axis) - size - _padding.Along(axis)) * share;
    }

    protected static void PlaceChild(RectTransform child, int axis, float offset, float size) =>
        child.PlaceInLayout(axis, offset, size);
}
