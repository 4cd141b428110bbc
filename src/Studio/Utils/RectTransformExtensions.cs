namespace Utils;

public static class RectTransformExtensions
{
    private static readonly Vector2 HalfV2 = new(0.5f, 0.5f);

    public static Vector3 GetRectCenterPosition(this RectTransform rect) => rect.GetRectPositionAtPivotPoint(HalfV2);

    /// <summary>Returns the world position of a point of the rectangle, if that is neither scaled nor rotated.</summary>
    /// <param name="point">From (0, 0) in the lower left corner of the rectangle to (1, 1) in the upper right one.</param>
    public static Vector3 GetRectPositionAtPivotPoint(this RectTransform rect, Vector2 point) =>
        rect.Position + new Vector3((point - rect.Pivot) * rect.Size, 0);
}
