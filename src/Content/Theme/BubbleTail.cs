namespace Content.Theme;

/// <summary>Where a bubble points. It may have moved aside, and still belongs to whoever speaks.</summary>
/// <param name="parts">The tail, and what opens the rim over it.</param>
internal sealed class BubbleTail(params RectTransform[] parts) : SceneComponent
{
    /// <summary>So far from its sides a bubble has no straight rim for it.</summary>
    private const float Corner = 46;

    /// <param name="x">From the middle of the bubble, in its own units.</param>
    public void PointTo(float x)
    {
        var room = MathF.Max(0, this.RectOf().Width / 2 - Corner);
        foreach (var part in parts)
            part.AnchoredPosition = part.AnchoredPosition with { X = Math.Clamp(x, -room, room) };
    }
}
