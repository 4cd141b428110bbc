namespace Kestal;

/// <summary>Resizes the image and the text of a cell together with it.</summary>
public sealed class AdaptiveGridElement : SceneComponent
{
    public RectTransform? ImageRectTransform { get; init; }

    public RectTransform? TextRectTransform { get; init; }

    public void AdjustRectTransforms()
    {
        if (ImageRectTransform is null || TextRectTransform is null)
            return;

        var size = this.RectOf().Size;
        ImageRectTransform.SizeDelta = size / new Vector2(1.2f, 1.6f);

        // An eighth of the image's height below the centre.
        ImageRectTransform.AnchoredPosition = new Vector2(0, -0.125f * size.Y / 1.6f);
        TextRectTransform.SizeDelta = size / new Vector2(1.2f, 3);
        TextRectTransform.AnchoredPosition = Vector2.Zero;
    }

    protected override void OnEnabled() => AdjustRectTransforms();
}
