namespace Engine.Ui.Layout;

/// <summary>
/// Places children one after the other. Remaining space goes to the flexible ones. If there isn't enough, all of them
/// shrink towards their minimum size.
/// </summary>
public abstract class Stack(int mainAxis) : LayoutGroup
{
    private float _spacing;
    private bool _stretches;

    public float Spacing
    {
        get => _spacing;
        set => Change(ref _spacing, value);
    }

    /// <summary>Stretches every child to the full width of a column, or the full height of a row.</summary>
    public bool Stretches
    {
        get => _stretches;
        set => Change(ref _stretches, value);
    }

    public override LayoutSize Measure(int axis)
    {
        var min = 0f;
        var preferred = 0f;
        var flexible = 0f;
        foreach (var child in Children)
        {
            var size = Measured(child, axis);
            if (axis == mainAxis)
            {
                min += size.Min;
                preferred += size.Preferred;
                flexible += size.Flexible;
            }
            else
            {
                min = MathF.Max(min, size.Min);
                preferred = MathF.Max(preferred, size.Preferred);
                flexible = MathF.Max(flexible, size.Flexible);
            }
        }

        var space = Padding.Along(axis) + (axis == mainAxis ? _spacing * Math.Max(0, Children.Count - 1) : 0);
        return new LayoutSize(min + space, preferred + space, flexible);
    }

    public override void Place(int axis)
    {
        if (axis == mainAxis)
            PlaceInLine(axis);
        else
            PlaceAcross(axis);
    }

    private void PlaceAcross(int axis)
    {
        var space = SizeAlong(axis) - Padding.Along(axis);
        foreach (var child in Children)
        {
            var measured = Measured(child, axis);
            var size = _stretches || measured.Flexible > 0
                ? MathF.Max(space, measured.Min)
                : Math.Clamp(space, measured.Min, MathF.Max(measured.Min, measured.Preferred));
            PlaceChild(child, axis, StartOf(axis, size), size);
        }
    }

    private void PlaceInLine(int axis)
    {
        var total = Measure(axis);
        var space = SizeAlong(axis);
        var isTight = space < total.Preferred;

        // From 0, where all children have their minimum size, to 1, where they have their preferred size.
        var growth = isTight ? 0f : 1f;
        if (isTight && total.Preferred > total.Min)
            growth = Math.Clamp((space - total.Min) / (total.Preferred - total.Min), 0, 1);

        // If there is space left, flexible children fill it completely, so that there is nothing to align.
        var isFilled = !isTight && total.Flexible > 0;
        var sizePerFlexibility = isFilled ? (space - total.Preferred) / total.Flexible : 0;
        var offset = isFilled
            ? Padding.Start(axis)
            : StartOf(axis, MathF.Min(space, total.Preferred) - Padding.Along(axis));
        foreach (var child in Children)
        {
            var measured = Measured(child, axis);
            var size = measured.Min
                + (measured.Preferred - measured.Min) * growth
                + measured.Flexible * sizePerFlexibility;
            PlaceChild(child, axis, offset, size);
            offset += size + _spacing;
        }
    }
}

public sealed class Row() : Stack(mainAxis: 0);

public sealed class Column() : Stack(mainAxis: 1);
