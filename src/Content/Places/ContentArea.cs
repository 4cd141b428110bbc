namespace Content.Places;

/// <summary>Measures the visible content of a sign, which is usually smaller than the sign.</summary>
internal static class ContentArea
{
    /// <param name="sheet">The result is in the local units of this transform.</param>
    public static Rect? On(SceneObject part, Transform sheet)
    {
        Rect? contentArea = null;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var child in part.Children)
        {
            if (!child.Active)
                continue;

            if (child.Get<Graphic>() is { Enabled: true, Alpha: > 0 } graphic)
            {
                graphic.Rect.GetWorldCorners(corners);
                var min = sheet.InverseTransformPoint(corners[0]);
                var max = sheet.InverseTransformPoint(corners[2]);
                contentArea = Combine(contentArea, Rect.FromCorners(min, max));
            }

            if (On(child, sheet) is { } childArea)
                contentArea = Combine(contentArea, childArea);
        }

        return contentArea;
    }

    private static Rect Combine(Rect? first, Rect second) => first is { } other
        ? Rect.FromCorners(Vector2.Min(other.Min, second.Min), Vector2.Max(other.Max, second.Max))
        : second;
}
