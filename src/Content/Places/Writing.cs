namespace Content.Places;

/// <summary>Measures what is to be seen on a sign, which is mostly less than the sign has room for.</summary>
internal static class Writing
{
    /// <param name="sheet">In its units.</param>
    public static Rect? On(SceneObject part, Transform sheet)
    {
        Rect? all = null;
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var child in part.Children)
        {
            if (!child.Active)
                continue;
            if (child.Get<Graphic>() is { Enabled: true, Alpha: > 0 } graphic)
            {
                graphic.Rect.GetWorldCorners(corners);
                var (min, max) = (sheet.InverseTransformPoint(corners[0]), sheet.InverseTransformPoint(corners[2]));
                all = Both(all, Rect.FromCorners(min, max));
            }

            if (On(child, sheet) is { } below)
                all = Both(all, below);
        }

        return all;
    }

    private static Rect Both(Rect? first, Rect second) => first is { } other
        ? Rect.FromCorners(Vector2.Min(other.Min, second.Min), Vector2.Max(other.Max, second.Max))
        : second;
}
