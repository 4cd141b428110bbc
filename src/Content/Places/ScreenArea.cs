namespace Content.Places;

/// <summary>Calculates the screen areas of signs on the ground, in pixels.</summary>
internal static class ScreenArea
{
    /// <summary>
    /// Returns the screen area of a square plate. Perspective tilts plates at the sides of the screen towards the centre.
    /// </summary>
    /// <param name="halfSize">Half the width and depth, in world units.</param>
    /// <param name="top">Height of the far edge above the ground, in world units.</param>
    public static Rect Plate(CameraView view, Vector3 position, float halfSize, float top)
    {
        var nearLeft = ToScreen(-halfSize, 0, -halfSize);
        var nearRight = ToScreen(halfSize, 0, -halfSize);
        var farLeft = ToScreen(-halfSize, top, halfSize);
        var farRight = ToScreen(halfSize, top, halfSize);
        return Rect.FromCorners(Vector2.Min(nearLeft, farLeft), Vector2.Max(nearRight, farRight));

        Vector2 ToScreen(float x, float y, float z)
        {
            var point = view.WorldToScreen(position + Vector3.Transform(new Vector3(x, y, z), view.Heading));
            return new Vector2(point.X, point.Y);
        }
    }

    /// <summary>
    /// Returns the screen area of the visible content of a sheet, which is usually smaller than the sheet, or null if it is
    /// empty.
    /// </summary>
    public static Rect? WritingOn(CameraView view, SceneObject sheet)
    {
        if (ContentArea.On(sheet, sheet.Transform) is not { } area)
            return null;

        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[default, Vector2.UnitX, Vector2.UnitY, Vector2.One])
        {
            var point = view.WorldToScreen(sheet.Transform.TransformPoint(new Vector3(area.At(corner), 0)));
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }

        return Rect.FromCorners(min, max);
    }
}
