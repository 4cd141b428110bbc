using Engine.Ui;

namespace Engine.Input;

/// <summary>Finds the control that an arrow key selects.</summary>
internal static class FocusSearch
{
    /// <summary>
    /// Returns the nearest control in a direction, or null. Within a list, its other entries come first, even if they are
    /// scrolled out of view. From elsewhere, only those in view count.
    /// </summary>
    public static Selectable? FindNext(Selectable from, Vector2 direction, List<Selectable> choices)
    {
        var (start, list) = (from.Rect.WorldBounds, ListOf(from));
        direction = Vector2.Normalize(direction);
        var ahead = choices.Where(IsAhead).OrderBy(Cost).ToArray();
        return ahead.FirstOrDefault(choice => list is not null && ListOf(choice) == list) ?? ahead.FirstOrDefault(IsInView);

        bool IsAhead(Selectable choice)
        {
            var center = choice.Rect.WorldBounds.Center;
            // From the edge, or from the centre to a control inside this one.
            var origin = start.Contains(center) ? start.Center : Vector2.Clamp(center, start.Min, start.Max);
            return Vector2.Dot(center - origin, direction) > 1;
        }

        // Gaps to the side count more, so that controls straight ahead are preferred.
        float Cost(Selectable choice)
        {
            var end = choice.Rect.WorldBounds;
            var distance = Vector2.Abs(end.Center - start.Center);
            var gap = Vector2.Max(Vector2.Zero, Vector2.Max(end.Min - start.Max, start.Min - end.Max));
            return distance.X + distance.Y + 3 * (gap.X * MathF.Abs(direction.Y) + gap.Y * MathF.Abs(direction.X));
        }
    }

    public static ScrollView? ListOf(Selectable choice) => choice.Object.GetInParents<ScrollView>();

    private static bool IsInView(Selectable choice) =>
        ListOf(choice) is not { } list || list.Rect.WorldBounds.Contains(choice.Rect.WorldBounds.Center);
}
