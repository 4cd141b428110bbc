using Game.Ui;

namespace Playthrough;

/// <summary>All visible UI elements, with their positions on the screen.</summary>
internal sealed class VisibleUi
{
    /// <summary>Faces can be recognized through elements of a lower opacity.</summary>
    private const float MinAlpha = 0.3f;

    private readonly List<(string Name, Rect Place, float Away)> _elements = [];

    public void Look(GameLoop loop, CameraView view)
    {
        _elements.Clear();
        foreach (var canvas in loop.Stage.FindAll<Canvas>())
        {
            // Canvases in the world may themselves be behind a unit, so their distance matters.
            var away = canvas.IsInWorld && !canvas.IsAlwaysOnTop ? view.WorldToScreen(canvas.Transform.Position).Z : 0;
            if (away >= 0)
                Add(canvas.Object, canvas, away, canvas.IsInWorld ? loop.Module<Canvases>().WorldAlpha : 1);
        }
    }

    /// <param name="point">Screen position in pixels, with the distance from the camera as Z.</param>
    public string? Over(Vector3 point) =>
        _elements.Find(piece => piece.Away < point.Z && piece.Place.Contains(new Vector2(point.X, point.Y))).Name;

    private void Add(SceneObject part, Canvas canvas, float away, float alpha)
    {
        alpha *= part.Get<FadeGroup>()?.Alpha ?? 1;
        if (!part.Active || alpha < MinAlpha)
            return;

        if (part.Get<Graphic>() is (Image or Text) and { Enabled: true } graphic && graphic.Alpha * alpha > MinAlpha
            && PlaceOf(graphic, canvas) is { IsEmpty: false } place)
        {
            _elements.Add(((part.GetInParents<UiView>() ?? (SceneComponent)canvas) is var owner and not Canvas
                ? owner.GetType().Name
                : canvas.Object.Name, place, away));
        }

        foreach (var child in part.Children)
            Add(child, canvas, away, alpha);
    }

    /// <summary>A text usually fills only a part of its rectangle.</summary>
    private static Rect PlaceOf(Graphic graphic, Canvas canvas)
    {
        var area = graphic.Rect.Rect;
        if (graphic is Text text)
        {
            var width = text.Value.Length == 0 ? 0 : MathF.Min(area.Width, text.NaturalWidth);
            area = new Rect(area.Min.X + (area.Width - width) * text.Alignment.X, area.Min.Y, width, area.Height);
        }

        return Rect.FromCorners(At(area.Min), At(area.Max));

        Vector2 At(Vector2 corner) => canvas.ToScreen(graphic.Rect.TransformPoint(new Vector3(corner, 0)));
    }
}
