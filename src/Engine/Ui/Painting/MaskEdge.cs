namespace Engine.Ui.Painting;

/// <summary>The edge of a mask with soft sides or round corners, in screen pixels.</summary>
public readonly record struct MaskEdge(Rect Rect, float Radius, Margins Fade)
{
    /// <summary>The area that the edge doesn't affect.</summary>
    internal Rect Inside => Brush.InsideOf(Rect.Inset(Fade), Radius);
}
