/*
 * Turns the size settings and contents of a tree of rectangles into final sizes. Rebuild walks the
 * tree four times: it measures and places widths, then does the same for heights. The walks
 * communicate through MeasuredWidth and MeasuredHeight on each rectangle, so an axis must be
 * measured before it is placed.
 */
namespace Engine.Ui.Layout;

/// <summary>
/// Lays out a tree: measures it from the leaves up, then places it from the top down. The horizontal axis is finished
/// before the vertical one.
/// </summary>
internal static class LayoutPass
{
    public static void Rebuild(RectTransform top)
    {
        // Changes made by this pass must not request another one.
        var wasWaiting = top.IsWaitingForLayout;
        top.IsWaitingForLayout = true;
        try
        {
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(top, axis);
                Place(top, axis);
            }
        }
        finally
        {
            // Restores the earlier value even if a layout throws, so a request that was already
            // pending stays pending.
            top.IsWaitingForLayout = wasWaiting;
        }
    }

    private static void Measure(RectTransform rect, int axis)
    {
        foreach (var child in rect.Object.Children)
        {
            if (child is { Active: true, Transform: RectTransform childRect })
                Measure(childRect, axis);
        }

        // Must precede MeasureElement, since a group measures the gathered children. The vertical
        // axis and both placements reuse this list.
        if (axis == 0)
            rect.Group?.Gather();

        var size = MeasureElement(rect, axis);
        if (axis == 0)
            rect.MeasuredWidth = size;
        else
            rect.MeasuredHeight = size;
    }

    private static LayoutSize MeasureElement(RectTransform rect, int axis)
    {
        var content = default(LayoutSize);
        var hasContent = false;
        foreach (var component in rect.Object.Components)
        {
            if (component is not ILayoutContent layoutContent || !component.Enabled)
                continue;

            content = content.Max(layoutContent.Measure(axis));
            hasContent = true;
        }

        // NaN means that no preferred size is set. A set one also caps the content's minimum:
        // content that needs 50 with a preferred size of 30 yields 30.
        var (min, preferred, flexible, size) = axis == 0
            ? (rect.MinSize.X, rect.PreferredSize.X, rect.FlexibleSize.X, rect.Width)
            : (rect.MinSize.Y, rect.PreferredSize.Y, rect.FlexibleSize.Y, rect.Height);

        // Without content or a preferred size, the rectangle keeps its current size, unless it is flexible.
        if (!float.IsNaN(preferred))
            content = content with { Min = MathF.Min(content.Min, preferred) };
        else if (hasContent)
            preferred = content.Preferred;
        else
            preferred = flexible > 0 ? 0 : size;

        // MinSize beats a smaller preferred size: 40 against 30 gives 40 for both.
        min = MathF.Max(min, content.Min);
        return new LayoutSize(min, MathF.Max(min, preferred), MathF.Max(flexible, content.Flexible));
    }

    private static void Place(RectTransform rect, int axis)
    {
        var fitsContent = (rect.FitsContent & (axis == 0 ? Axes.Horizontal : Axes.Vertical)) != 0;
        // A rectangle placed by its parent already has its size from there. Others must resize
        // before their group divides the space among the children.
        if (fitsContent && !rect.IsPlacedByParent)
        {
            rect.SetSize(axis == 0
                ? new(rect.MeasuredWidth.Preferred, rect.Height)
                : new(rect.Width, rect.MeasuredHeight.Preferred));
        }

        rect.Group?.Place(axis);
        foreach (var child in rect.Object.Children)
        {
            if (child is { Active: true, Transform: RectTransform childRect })
                Place(childRect, axis);
        }
    }
}
