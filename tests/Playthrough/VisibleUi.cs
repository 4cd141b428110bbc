using Game.Ui;

namespace Playthrough;

/// <summary>All visible UI elements, with their positions on the screen.</summary>
internal sealed class VisibleUi
{
    /// <summary>Faces can be recognized through elements of a lower opacity.</summary>
    private const float MinAlpha = 0.3f;

    /// <summary>Areas are in pixels, and distances from the camera: 0 for elements on the screen itself.</summary>
    private readonly List<(string Name, Rect Area, float Distance)> _elements = [];

    public void Refresh(GameLoop loop, CameraView view)
    {
        _elements.Clear();
        foreach (var canvas in loop.Stage.FindAll<Canvas>())
        {
            // Canvases in the world may themselves be behind a unit, so their distance matters.
            var distance = canvas.IsInWorld && !canvas.IsAlwaysOnTop ? view.WorldToScreen(canvas.Transform.Position).Z : 0;
            if (distance >= 0)
                Add(canvas.Object, canvas, distance, canvas.IsInWorld ? loop.Module<Canvases>().WorldAlpha : 1);
        }
    }

    /// <summary>Returns the name of an element in front of a point, or null.</summary>
    /// <param name="point">Screen position in pixels, with the distance from the camera as Z.</param>
    public string? FindInFrontOf(Vector3 point) => _elements
        .Find(element => element.Distance < point.Z && element.Area.Contains(new Vector2(point.X, point.Y))).Name;

    private void Add(SceneObject part, Canvas canvas, float distance, float alpha)
    {
        alpha *= part.Get<FadeGroup>()?.Alpha ?? 1;
        if (!part.Active || alpha < MinAlpha)
            return;

        if (part.Get<Graphic>() is (Image or Text) and { Enabled: true } graphic && graphic.Alpha * alpha > MinAlpha)
        {
            var area = GetArea(graphic, canvas);
            var name = part.GetInParents<UiView>()?.GetType().Name ?? canvas.Object.Name;
            if (!area.IsEmpty)
                _elements.Add((name, area, distance));
        }

        foreach (var child in part.Children)
            Add(child, canvas, distance, alpha);
    }

    /// <summary>Returns the area on the screen. A text usually fills only a part of its rectangle.</summary>
    private static Rect GetArea(Graphic graphic, Canvas canvas)
    {
        var area = graphic.Rect.Rect;
        if (graphic is Text text)
        {
            var width = text.Value.Length == 0 ? 0 : MathF.Min(area.Width, text.NaturalWidth);
            area = new Rect(area.Min.X + (area.Width - width) * text.Alignment.X, area.Min.Y, width, area.Height);
        }

        return Rect.FromCorners(ToScreen(area.Min), ToScreen(area.Max));

        Vector2 ToScreen(Vector2 corner) => canvas.ToScreen(graphic.Rect.TransformPoint(new Vector3(corner, 0)));
    }
}
