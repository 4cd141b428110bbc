namespace Content.Places;

/// <summary>Calculates the screen areas of signs on the ground, in pixels.</summary>
internal static class ScreenArea
{
    /// <summary>
    /// Returns the screen area of a square plate. Perspective tilts plates at the sides of the screen towards the centre.
    /// </summary>
    /// <param name="half">Half the width and depth, in world units.</param>
    /// <param name="top">Height of the far edge above the ground, in world units.</param>
    public static Rect Plate(CameraView view, Vector3 place, float half, float top)
    {
        var nearLeft = Seen(-half, 0, -half);
        var nearRight = Seen(half, 0, -half);
        var farLeft = Seen(-half, top, half);
        var farRight = Seen(half, top, half);
        return Rect.FromCorners(Vector2.Min(nearLeft, farLeft), Vector2.Max(nearRight, farRight));

        Vector2 Seen(float x, float y, float z)
        {
            var point = view.WorldToScreen(place + Vector3.Transform(new Vector3(x, y, z), view.Heading));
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

        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[default, Vector2.UnitX, Vector2.UnitY, Vector2.One])
        {
            var point = view.WorldToScreen(sheet.Transform.TransformPoint(new Vector3(area.At(corner), 0)));
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }

        return Rect.FromCorners(low, high);
    }
}
