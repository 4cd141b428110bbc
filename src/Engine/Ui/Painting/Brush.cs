using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// Everything that the vertices of a painted area are computed from. Values are interpolated across <see cref="Area"/>.
/// </summary>
internal struct Stroke
{
    public Rect Area;
    public Vector2 TextureMin;
    public Vector2 TextureMax;

    /// <inheritdoc cref="UiVertex.Shape"/>
    public Vector4 Shape;

    public Color Top;
    public Color Bottom;
    public PaintKind Kind;

    /// <summary>
    /// Blur width of the edge, from 0 to 1, to be packed into a byte. Boxes: the width divided by 255. Glyphs: a difference of
    /// distance values.
    /// </summary>
    public float Softness;

    /// <summary>Height of the strip at the bottom of a box, divided by 255 to be packed into a byte.</summary>
    public float BottomStrip;

    public Picture? Picture;
}

/// <summary>
/// Paints one element at a time, in its local units. Applies its transform, and the opacity, greyness and clipping of
/// its parents.
/// </summary>
public sealed class Brush
{
    private const int MaxCorners = 12;

    /// <summary>How far a round corner reaches into a box on each axis, as a fraction of its radius.</summary>
    private const float InnerCornerInset = 0.3f;

    /// <summary>Smallest inner area for which a box is painted in several pieces, in square pixels.</summary>
    private const float MinSplitArea = 5000;

    private readonly UiFrame _frame;
    private Matrix3x2 _elementToCanvas;
    private Matrix3x2 _brushToCanvas;
    private Matrix4x4 _toClip;
    private bool _isInWorld;
    private Rect? _clip;
    private MaskEdge? _maskEdge;
    private Rect _insideMaskEdge;
    private float _pixel = 1;

    internal Brush(UiFrame frame, IGlyphSource glyphs)
    {
        _frame = frame;
        Glyphs = glyphs;
    }

    public IGlyphSource Glyphs { get; }

    /// <summary>Approximate size of a screen pixel in local units of the element.</summary>
    public float Pixel => _pixel;

    /// <summary>Opacity from 0 to 1 that the element gets from its parents.</summary>
    internal float Alpha { get; private set; } = 1;

    /// <summary>Desaturation from 0 to 1 for everything that is painted next for this element.</summary>
    internal float Desaturation { get; set; }

    internal void BeginCanvas(in Matrix4x4 toClip, bool isInWorld)
    {
        _toClip = toClip;
        _isInWorld = isInWorld;
    }

    /// <param name="maskEdge">The soft edge of the clipping mask, if it has one.</param>
    /// <param name="canvasPixel">Size of a screen pixel in units of the canvas.</param>
    internal void BeginElement(in Matrix3x2 toCanvas, Rect? clip, MaskEdge? maskEdge, float alpha, float greyness,
        float canvasPixel)
    {
        _elementToCanvas = toCanvas;
        _brushToCanvas = toCanvas;
        _clip = clip;
        _maskEdge = maskEdge;
        _insideMaskEdge = maskEdge?.Inside ?? default;
        Alpha = alpha;
        Desaturation = greyness;

        var scale = MathF.Sqrt(MathF.Abs(toCanvas.M11 * toCanvas.M22 - toCanvas.M12 * toCanvas.M21));
        _pixel = scale > 1e-6f ? canvasPixel / scale : 1;
    }

    /// <summary>Sets the origin and rotation for everything that is painted next for this element.</summary>
    /// <param name="height">Vertical scale, for things that tilt away from the player.</param>
    public void MoveTo(Vector2 position, float degrees = 0, float height = 1)
    {
        _brushToCanvas = Matrix3x2.CreateScale(1, height)
            * Matrix3x2.CreateRotation(degrees * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(position)
            * _elementToCanvas;
    }

    /// <summary>Paints a box with round corners and antialiased edges.</summary>
    /// <param name="softness">Blur width of the edge, up to 255. Large values make a shadow.</param>
    /// <param name="borderWidth">If not 0, only a border of this thickness is painted.</param>
    /// <param name="coveredArea">Area that is left out, because it will be painted over or lies inside the
    /// border.</param>
    /// <param name="bottomStrip">If not 0, only paints the strip of this height at the bottom that a shorter box in
    /// front leaves visible.</param>
    public void PaintBox(Rect rect, float radius, Color top, Color bottom, float softness = 0, float borderWidth = 0,
        scoped ReadOnlySpan<Vector2> part = default, Rect coveredArea = default, float bottomStrip = 0)
    {
        if (rect.IsEmpty || (top.A <= 0 && bottom.A <= 0))
            return;

        var halfSize = rect.Size / 2;
        radius = MathF.Min(radius, MathF.Min(halfSize.X, halfSize.Y));

        // The smooth edge reaches beyond the box by half a pixel, a shadow by half its softness.
        var overhang = new Vector2(MathF.Max(softness / 2, _pixel));
        var stroke = new Stroke
        {
            Area = new Rect(rect.Min - overhang, rect.Size + overhang * 2),
            TextureMin = -halfSize - overhang,
            TextureMax = halfSize + overhang,
            Shape = new Vector4(halfSize, radius, borderWidth),
            Top = top,
            Bottom = bottom,
            Kind = PaintKind.Box,
            Softness = softness / 255,
            BottomStrip = bottomStrip / 255,
        };
        if (!part.IsEmpty || (borderWidth > 0 && coveredArea.IsEmpty))
        {
            Fill(stroke, part);
            return;
        }

        var inside = rect.Inset(InnerCornerInset * radius + softness / 2 + _pixel);
        FillInPieces(stroke, inside, coveredArea);
    }

    /// <summary>The largest rectangle inside a box that doesn't touch its round corners.</summary>
    public static Rect InsideOf(Rect box, float radius) => box.Inset(InnerCornerInset * radius + 1);

    /// <summary>Paints a letter or icon from the distance field atlas.</summary>
    /// <param name="growth">Distance by which the edge is moved outwards, in units of the glyph.</param>
    /// <param name="softness">Blur width of the edge, in units of the glyph.</param>
    /// <param name="part">Corners of a convex area that limits what is painted. Everything is painted if empty.</param>
    public void PaintGlyph(in Glyph glyph, Vector2 origin, float size, Color top, Color bottom, float growth = 0,
        float softness = 0, scoped ReadOnlySpan<Vector2> part = default)
    {
        // Distance values are 0.5 on the edge of the glyph, and 0 at its reach outside.
        Fill(new Stroke
        {
            Area = Rect.FromCorners(origin + glyph.Min * size, origin + glyph.Max * size),
            TextureMin = glyph.TextureMin,
            TextureMax = glyph.TextureMax,
            Shape = new Vector4(0.5f - growth / glyph.Reach / 2, 0, 0, 0),
            Top = top,
            Bottom = bottom,
            Kind = PaintKind.Glyph,
            Softness = softness / glyph.Reach / 2,
        }, part);
    }

    /// <summary>Paints a part of a picture into a rectangle.</summary>
    /// <param name="from">Lower left corner of the visible part. The picture reaches from (0, 0) at its bottom left to
    /// (1, 1).</param>
    /// <param name="colorOverride">Replaces the picture's own colours. The alpha is the strength.</param>
    public void PaintPicture(Picture picture, Rect rect, Vector2 from, Vector2 to, Color color,
        Color colorOverride = default, scoped ReadOnlySpan<Vector2> part = default)
    {
        Fill(new Stroke
        {
            Area = rect,
            // Texture rows start at the top.
            TextureMin = new Vector2(from.X, 1 - from.Y),
            TextureMax = new Vector2(to.X, 1 - to.Y),
            Shape = colorOverride,
            Top = color,
            Bottom = color,
            Kind = PaintKind.Picture,
            Picture = picture,
        }, part);
    }

    /// <summary>
    /// PERF: paints the inside of a large box with a simpler shader than its edges. Without a graphics card, computing
    /// edges for all of its pixels takes longer than the rest of the UI.
    /// </summary>
    private void FillInPieces(in Stroke stroke, Rect inside, Rect coveredArea)
    {
        var hole = coveredArea.IsEmpty ? inside : coveredArea;
        if (hole.Width * hole.Height < MinSplitArea * _pixel * _pixel)
        {
            Fill(stroke, default);
            return;
        }

        // The pieces don't overlap, so any order works. The inside comes first if that saves a change of shaders.
        var startsInside = coveredArea.IsEmpty && _frame.IsPlain;
        if (startsInside)
            FillRect(stroke with { Kind = PaintKind.Plain }, hole);

        // Four strips around the inside: below, above, left and right.
        var min = stroke.Area.Min;
        var max = stroke.Area.Max;
        FillRect(stroke, new Rect(min, new Vector2(stroke.Area.Width, hole.Min.Y - min.Y)));
        FillRect(stroke, Rect.FromCorners(new Vector2(min.X, hole.Max.Y), max));
        FillRect(stroke, Rect.FromCorners(new Vector2(min.X, hole.Min.Y), new Vector2(hole.Min.X, hole.Max.Y)));
        FillRect(stroke, Rect.FromCorners(new Vector2(hole.Max.X, hole.Min.Y), new Vector2(max.X, hole.Max.Y)));

        if (coveredArea.IsEmpty && !startsInside)
            FillRect(stroke with { Kind = PaintKind.Plain }, hole);
    }

    private void FillRect(in Stroke stroke, Rect rect)
    {
        if (!rect.IsEmpty)
            Fill(stroke, [rect.Min, new(rect.Min.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Min.Y)]);
    }

    /// <param name="part">Corners of a convex area that limits what is painted. Everything is painted if empty.</param>
    [SkipLocalsInit] // PERF: clearing the corners would take longer than filling them.
    private void Fill(in Stroke stroke, scoped ReadOnlySpan<Vector2> part)
    {
        var min = stroke.Area.Min;
        var max = stroke.Area.Max;
        if (part.IsEmpty)
            part = stackalloc Vector2[] { min, new(min.X, max.Y), max, new(max.X, min.Y) };

        Span<Corner> corners = stackalloc Corner[MaxCorners];
        Span<Corner> spare = stackalloc Corner[MaxCorners];
        for (var i = 0; i < part.Length; i++)
        {
            var fraction = (part[i] - min) / stroke.Area.Size;
            corners[i] = new Corner(Vector2.Transform(part[i], _brushToCanvas),
                stroke.TextureMin + (stroke.TextureMax - stroke.TextureMin) * fraction,
                Vector4.Lerp(stroke.Bottom, stroke.Top, fraction.Y));
        }

        var count = part.Length;
        if (_clip is { } clip)
            count = PolygonClipper.Cut(ref corners, ref spare, count, clip);
        if (count < 3)
            return;

        var maskEdge = _maskEdge is not null && TouchesMaskEdge(corners[..count]) ? _maskEdge : null;
        var traits = (uint)stroke.Kind | Color.Pack(0, Desaturation, stroke.Softness, stroke.BottomStrip);

        // Splits the polygon into a fan of quads. With an odd number of corners, the last quad is a triangle.
        for (var i = 1; i + 1 < count; i += 2)
        {
            var quad = _frame.AddQuad(stroke.Picture, _isInWorld, stroke.Kind == PaintKind.Plain, maskEdge);
            Write(ref quad[0], corners[0], stroke.Shape, traits);
            Write(ref quad[1], corners[i], stroke.Shape, traits);
            Write(ref quad[2], corners[i + 1], stroke.Shape, traits);
            Write(ref quad[3], corners[Math.Min(i + 2, count - 1)], stroke.Shape, traits);
        }
    }

    private bool TouchesMaskEdge(ReadOnlySpan<Corner> corners)
    {
        foreach (ref readonly var corner in corners)
        {
            if (!_insideMaskEdge.Contains(corner.Point))
                return true;
        }

        return false;
    }

    private void Write(ref UiVertex vertex, in Corner corner, Vector4 shape, uint traits)
    {
        vertex.Position = Vector4.Transform(new Vector4(corner.Point, 0, 1), _toClip);
        vertex.TexturePosition = corner.TexturePosition;
        vertex.Shape = shape;
        vertex.Traits = traits;
        var color = corner.Color;
        vertex.Color = new Color(color.X, color.Y, color.Z, color.W * Alpha).ToRgba8();
    }
}
