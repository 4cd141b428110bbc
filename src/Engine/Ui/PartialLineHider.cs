using Engine.Ui.Layout;

namespace Engine.Ui;

/// <summary>Hides the cut-off line at the lower edge of a list while the list doesn't move.</summary>
internal sealed class PartialLineHider(ScrollView view, Mask mask)
{
    private const float HideSeconds = 0.2f;

    /// <summary>Lines may be drawn this far outside their rectangles.</summary>
    private const float LineOverhang = 3;

    /// <summary>
    /// A section with less than this height in view is hidden completely, as only its heading would be left.
    /// </summary>
    private const float MinSectionHeight = 90;

    /// <summary>0 while the list moves, 1 when the line is hidden.</summary>
    private float _progress;

    private Rect ViewRect => view.Rect.Rect;

    /// <summary>To be called every frame, after the normal fade of the mask has been set.</summary>
    public void Update(bool isMoving)
    {
        _progress = isMoving ? 0 : MathF.Min(1, _progress + view.Clock.UnscaledDelta / HideSeconds);
        var visibleHeight = 0f;
        if (_progress > 0 && view.MaxOffset.Y > 1)
            visibleHeight = MathF.Max(0, TopOfPartialLine(view.Content) - ViewRect.Min.Y);

        // A line that fills more than half of the view stays visible.
        var isHidden = visibleHeight > 0 && visibleHeight < ViewRect.Height / 2;
        mask.HiddenBottom = isHidden ? (visibleHeight + LineOverhang) * _progress : 0;
        if (mask.HiddenBottom > 0)
            mask.Fade = mask.Fade with { Bottom = mask.Fade.Bottom * (1 - _progress) };
    }

    /// <returns>Top of the line that is cut off by the lower edge. Below the edge if there is none.</returns>
    private float TopOfPartialLine(RectTransform lines)
    {
        var edge = ViewRect.Min.Y;
        var top = float.MinValue;
        foreach (var child in lines.Object.Children)
        {
            if (!child.Active || child.Transform is not RectTransform line)
                continue;

            var lineTop = HeightInView(line, line.Rect.Max);
            if (lineTop <= edge || HeightInView(line, line.Rect.Min) >= edge)
                continue;

            var isSection = child.Get<LayoutGroup>() is not null && child.Get<Graphic>() is null;
            var hiddenTop = isSection ? TopOfPartialLine(line) : lineTop;
            if (lineTop - hiddenTop < MinSectionHeight)
                hiddenTop = lineTop;
            top = MathF.Max(top, hiddenTop);
        }

        return top;
    }

    private float HeightInView(RectTransform part, Vector2 corner) =>
        view.Rect.InverseTransformPoint(part.TransformPoint(new Vector3(corner, 0))).Y;
}
