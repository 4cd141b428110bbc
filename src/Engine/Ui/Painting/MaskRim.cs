namespace Engine.Ui.Painting;

/// <summary>The rim of a mask that is more than a straight cut, in pixels of the screen.</summary>
public readonly record struct MaskRim(Rect Rect, float Radius, Margins Fade)
{
    /// <summary>What lies in here is shown as it is.</summary>
    internal Rect Inside => Brush.InsideOf(Rect.Inset(Fade), Radius);
}
