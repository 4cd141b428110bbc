using Engine.Ui;

namespace Engine.Input;

/// <summary>Finds the control that an arrow key selects.</summary>
internal static class FocusSearch
{
    /// <summary>
    /// Influence of the distance between the centres, compared with the one between the edges. It only decides between
    /// controls that are about equally near.
    /// </summary>
    private const float CenterWeight = 0.1f;

    /// <summary>
    /// Returns the nearest control in a direction, or null. Left and right stay in the same row. Within a list, its
    /// other entries come first, even if they are scrolled out of view. From elsewhere, only those in view count.
    /// </summary>
    public static Selectable? FindNext(Selectable from, Vector2 direction, List<Selectable> choices)
    {
        var start = from.Rect.WorldBounds;
        var list = ListOf(from);
        var isInRow = MathF.Abs(direction.X) > MathF.Abs(direction.Y);
        direction = isInRow ? direction with { Y = 0 } : direction with { X = 0 };

        var choicesAhead = choices.Where(IsAhead).OrderBy(Distance).ToArray();
        var nextInList = choicesAhead.FirstOrDefault(choice => list is not null && ListOf(choice) == list);
        return nextInList ?? choicesAhead.FirstOrDefault(IsInView);

        bool IsAhead(Selectable choice)
        {
            var center = choice.Rect.WorldBounds.Center;

            // From the edge, or from the centre to a control inside this one.
            var origin = start.Contains(center) ? start.Center : Vector2.Clamp(center, start.Min, start.Max);

            // At least a pixel, since the centres of overlapping controls differ by rounding errors.
            return Vector2.Dot(center - origin, direction) > 1 && (!isInRow || Gap(choice).Y == 0);
        }

        float Distance(Selectable choice) =>
            Gap(choice).Length() + CenterWeight * Vector2.Distance(choice.Rect.WorldBounds.Center, start.Center);

        Vector2 Gap(Selectable choice)
        {
            var end = choice.Rect.WorldBounds;
            return Vector2.Max(Vector2.Zero, Vector2.Max(end.Min - start.Max, start.Min - end.Max));
        }
    }

    public static ScrollView? ListOf(Selectable choice) => choice.Object.GetInParents<ScrollView>();

    private static bool IsInView(Selectable choice) =>
        ListOf(choice) is not { } list || list.Rect.WorldBounds.Contains(choice.Rect.WorldBounds.Center);
}
