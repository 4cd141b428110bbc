namespace Content.Theme;

/// <summary>
/// Moves the tail of a speech bubble, so that it points to the speaker even if the bubble had to move aside.
/// </summary>
/// <param name="parts">The tail, and the image that hides the border between tail and bubble.</param>
internal sealed class BubbleTail(params RectTransform[] parts) : SceneComponent
{
    /// <summary>Width of a rounded corner, where the tail doesn't fit.</summary>
    private const float CornerWidth = 46;

    /// <param name="x">Horizontal distance from the middle of the bubble, in its own units.</param>
    public void PointTo(float x)
    {
        var maxOffset = MathF.Max(0, this.RectOf().Width / 2 - CornerWidth);
        foreach (var part in parts)
            part.AnchoredPosition = part.AnchoredPosition with { X = Math.Clamp(x, -maxOffset, maxOffset) };
    }
}
