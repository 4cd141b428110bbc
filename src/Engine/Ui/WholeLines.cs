using Engine.Ui.Layout;

namespace Engine.Ui;

/// <summary>Half a line says nothing: at rest the lower edge of a list hides what it would cut.</summary>
internal sealed class WholeLines(ScrollView view, Mask mask)
{
    /// <summary>Seconds until it does so.</summary>
    private const float Settling = 0.2f;

    /// <summary>Lines are drawn a little beyond their places.</summary>
    private const float Rim = 3;

    /// <summary>What has to be left of a section: a heading alone announces nothing.</summary>
    private const float LeastOfSection = 90;

    /// <summary>From 0 while the list moves to 1.</summary>
    private float _rest;

    private Rect Window => view.Rect.Rect;

    /// <summary>To be called in each frame, once the mask fades as it would without this.</summary>
    public void Update(bool isMoving)
    {
        _rest = isMoving ? 0 : MathF.Min(1, _rest + view.Clock.UnscaledDelta / Settling);
        var cut = _rest > 0 && view.Room.Y > 1 ? MathF.Max(0, TopOfCut(view.Content) - Window.Min.Y) : 0;
        // Of a card that fills the view one sees what there is.
        mask.Foot = cut > 0 && cut < Window.Height / 2 ? (cut + Rim) * _rest : 0;
        if (mask.Foot > 0)
            mask.Fade = mask.Fade with { Bottom = mask.Fade.Bottom * (1 - _rest) };
    }

    /// <returns>The upper end of the line that the lower edge cuts; below the edge if there is none.</returns>
    private float TopOfCut(RectTransform lines)
    {
        var (edge, top) = (Window.Min.Y, float.MinValue);
        foreach (var child in lines.Object.Children)
        {
            if (!child.Active || child.Transform is not RectTransform line)
                continue;
            var high = HeightInView(line, line.Rect.Max);
            if (high <= edge || HeightInView(line, line.Rect.Min) >= edge)
                continue;
            var isSection = child.Get<LayoutGroup>() is not null && child.Get<Graphic>() is null;
            var cut = isSection ? TopOfCut(line) : high;
            top = MathF.Max(top, high - cut < LeastOfSection ? high : cut);
        }

        return top;
    }

    private float HeightInView(RectTransform part, Vector2 corner) =>
        view.Rect.InverseTransformPoint(part.TransformPoint(new Vector3(corner, 0))).Y;
}
