using Engine.Drawing;
using Engine.Ui.Layout;
using Engine.Ui.Painting;

namespace Engine.Ui;

public enum FillStyle
{
    /// <summary>From left to right. A rounded box keeps its round ends.</summary>
    Bar,

    /// <summary>Clockwise from the top, for countdowns.</summary>
    Clock,
}

/// <summary>
/// Shows a picture: a rendered model, a <see cref="VectorIcon"/> or a <see cref="RoundedBox"/>. Without one it is a
/// plain rectangle.
/// </summary>
public sealed class Image : Graphic, IHasFill, ILayoutContent
{
    private static readonly Color ShadowColor = new(0.05f, 0.02f, 0.12f, 0.34f);

    private Picture? _picture;

    public Image(Picture? picture = null)
    {
        _picture = picture;
        CatchesPointer = true;
    }

    public Picture? Picture
    {
        get => _picture;
        set
        {
            if (_picture == value)
                return;

            _picture = value;
            if (HasObject)
                Rect.MarkLayout();
        }
    }

    /// <summary>Visible fraction, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public FillStyle FillStyle { get; set; }

    /// <summary>Colour of the unfilled part, for <see cref="FillStyle.Clock"/>.</summary>
    public Color RestColor { get; set; } = Color.Clear;

    /// <summary>Keeps the picture's aspect ratio.</summary>
    public bool KeepsShape { get; set; } = true;

    /// <summary>Replaces the picture's own colours. The alpha is the strength.</summary>
    public Color ColorOverride { get; set; } = Color.Clear;

    /// <summary>Distance of the shadow below a picture or icon, in UI units. 0 for no shadow.</summary>
    public float ShadowOffset { get; set; }

    /// <summary>Desaturation, from 0 to 1.</summary>
    public float Desaturation { get; set; }

    /// <summary>Width of the outline of an icon.</summary>
    public float Outline { get; set; }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>How far a box with a lip is pressed in, from 0 to 1.</summary>
    public float Press { get; set; }

    public LayoutSize Measure(int axis)
    {
        var size = (axis == 0 ? _picture?.Width : _picture?.Height) ?? 0;
        return new LayoutSize(Min: 0, size);
    }

    internal override void Paint(Brush brush)
    {
        if (Color.A <= 0 || (Fill <= 0 && RestColor.A <= 0))
            return;

        brush.Desaturation = MathF.Max(brush.Desaturation, Desaturation);
        var rect = Rect.Rect;
        if (_picture is { Width: > 0, Height: > 0 } && KeepsShape)
            rect = Fit(rect, (float)_picture.Width / _picture.Height);

        if (FillStyle == FillStyle.Clock)
        {
            PaintClock(brush, rect, RestColor, from: Fill, to: 1);
            PaintClock(brush, rect, Color, from: 0, to: Fill);
            return;
        }

        switch (_picture)
        {
            case null:
                brush.PaintBox(FilledPart(rect), radius: 0, Color, Color);
                break;
            case RoundedBox box:
                if (Fill < 1)
                    PaintFilledBox(brush, box, rect);
                else
                    box.Paint(brush, rect, Color, Press);
                break;
            case VectorIcon icon:
                PaintFilledIcon(brush, icon, rect);
                break;
            default:
                PaintFilledPicture(brush, _picture, rect);
                break;
        }
    }

    /// <returns>The largest rectangle with this aspect ratio that fits in the centre.</returns>
    private static Rect Fit(Rect rect, float aspect)
    {
        var size = rect.Width > rect.Height * aspect
            ? new Vector2(rect.Height * aspect, rect.Height)
            : new Vector2(rect.Width, rect.Width / aspect);
        return new Rect(rect.Center - size / 2, size);
    }

    private Rect ShadowRect(Rect rect) => rect with { Min = rect.Min - new Vector2(0, ShadowOffset) };

    private Rect FilledPart(Rect rect) => rect with { Size = rect.Size * new Vector2(Fill, 1) };

    /// <summary>
    /// Paints a bar with two round ends. If it is too short for them, it is a slice of the left end, so that it never
    /// sticks out of its rounded background.
    /// </summary>
    private void PaintFilledBox(Brush brush, RoundedBox box, Rect rect)
    {
        var filled = FilledPart(rect);
        var widthOfEnds = MathF.Min(2 * box.Radius, MathF.Min(rect.Width, rect.Height));
        var barWithEnds = filled with { Size = Vector2.Max(filled.Size, new Vector2(widthOfEnds)) };
        if (barWithEnds == filled)
        {
            box.Paint(brush, filled, Color, Press);
            return;
        }

        // The antialiased edge lies up to a pixel outside.
        var min = filled.Min - new Vector2(brush.Pixel);
        var max = new Vector2(filled.Max.X, filled.Max.Y + brush.Pixel);
        box.Paint(brush, barWithEnds, Color, Press, [min, new(min.X, max.Y), max, new(max.X, min.Y)]);
    }

    private void PaintFilledIcon(Brush brush, VectorIcon icon, Rect rect)
    {
        if (ShadowOffset > 0)
            PaintIcon(brush, icon, ShadowRect(rect), ShadowColor.WithAlpha(ShadowColor.A * Color.A), part: []);

        var min = FilledPart(rect).Min;
        var max = FilledPart(rect).Max;
        PaintIcon(brush, icon, rect, Color, Fill < 1 ? [min, new(min.X, max.Y), max, new(max.X, min.Y)] : []);
    }

    private void PaintFilledPicture(Brush brush, Picture picture, Rect rect)
    {
        var fraction = new Vector2(Fill, 1);
        if (ShadowOffset > 0)
        {
            brush.PaintPicture(picture, ShadowRect(FilledPart(rect)), Vector2.Zero, fraction,
                Color.White.WithAlpha(ShadowColor.A * Color.A), ShadowColor.WithAlpha(1));
        }

        brush.PaintPicture(picture, FilledPart(rect), Vector2.Zero, fraction, Color, ColorOverride);
    }

    private void PaintIcon(Brush brush, VectorIcon icon, Rect rect, Color color, scoped ReadOnlySpan<Vector2> part)
    {
        var glyph = brush.Glyphs.GetIcon(icon);
        var size = rect.Height / 2;
        if (Outline > 0)
        {
            var outlineColor = OutlineColor.WithAlpha(OutlineColor.A * color.A);
            brush.PaintGlyph(glyph, rect.Center, size, outlineColor, outlineColor, Outline / size, part: part);
        }

        brush.PaintGlyph(glyph, rect.Center, size, color, color, part: part);
    }

    /// <summary>
    /// Paints a sector between two angles, given as fractions of a full turn, with a triangle for each eighth.
    /// </summary>
    private void PaintClock(Brush brush, Rect rect, Color color, float from, float to)
    {
        const int eighths = 8;
        if (color.A <= 0)
            return;

        for (var i = (int)(from * eighths); i < to * eighths; i++)
        {
            var start = PointOnEdge(rect, MathF.Max(from, (float)i / eighths));
            var end = PointOnEdge(rect, MathF.Min(to, (i + 1f) / eighths));
            ReadOnlySpan<Vector2> part = [rect.Center, start, end];
            switch (_picture)
            {
                case null:
                    brush.PaintBox(rect, radius: 0, color, color, part: part);
                    break;
                case RoundedBox box:
                    brush.PaintBox(rect, box.Radius, box.Top * color, box.Bottom * color,
                        borderWidth: box.BorderWidth, part: part);
                    break;
                case VectorIcon icon:
                    PaintIcon(brush, icon, rect, color, part);
                    break;
                default:
                    brush.PaintPicture(_picture, rect, Vector2.Zero, Vector2.One, color, ColorOverride, part);
                    break;
            }
        }
    }

    /// <summary>The point of the edge in this direction, clockwise from the top as a fraction of a full turn.</summary>
    private static Vector2 PointOnEdge(Rect rect, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var direction = new Vector2(sin, cos);
        var distanceToEdge = 1 / MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
        return rect.Center + direction * distanceToEdge * rect.Size / 2;
    }
}
