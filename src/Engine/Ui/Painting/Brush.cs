using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Ui.Painting;

/// <summary>
/// What the corners of a painted area are made from. Everything changes evenly across <see cref="Area"/>.
/// </summary>
internal struct Stroke
{
    public Rect Area;
    public Vector2 PlaceMin;
    public Vector2 PlaceMax;
    public Vector4 Shape;
    public Color Top;
    public Color Bottom;
    public PaintKind Kind;
    public float Softness;
    public float Foot;
    public Picture? Picture;
}

/// <summary>
/// Paints for one element at a time, in its local units. Turns, scales, fades and cuts what it paints as the elements
/// above ask for.
/// </summary>
public sealed class Brush
{
    private const int MostCorners = 12;

    /// <summary>How far a round corner reaches into a box, as a share of its radius.</summary>
    private const float InnerShare = 0.3f;

    /// <summary>Smaller boxes are painted as one piece; in square pixels.</summary>
    private const float WorthSplitting = 5000;

    private readonly UiFrame _frame;
    private Matrix3x2 _elementToCanvas;
    private Matrix3x2 _toCanvas;
    private Matrix4x4 _toClip;
    private bool _isInWorld;
    private Rect? _cut;
    private MaskRim? _rim;
    private Rect _insideRim;
    private float _pixel = 1;

    internal Brush(UiFrame frame, IGlyphSource glyphs) => (_frame, Glyphs) = (frame, glyphs);

    public IGlyphSource Glyphs { get; }

    /// <summary>Local units of the element that a pixel of the screen takes, as well as it can be told.</summary>
    public float Pixel => _pixel;

    /// <summary>How much the elements above leave of all that follows, from 0 to 1.</summary>
    internal float Alpha { get; private set; } = 1;

    /// <summary>Colour that is taken away from all that follows for this element.</summary>
    internal float Greyness { get; set; }

    internal void BeginCanvas(in Matrix4x4 toClip, bool isInWorld) => (_toClip, _isInWorld) = (toClip, isInWorld);

    /// <param name="rim">Of the mask that cuts, if it is soft.</param>
    internal void BeginElement(in Matrix3x2 toCanvas, Rect? cut, MaskRim? rim, float alpha, float greyness,
        float canvasPixel)
    {
        (_rim, _insideRim) = (rim, rim?.Inside ?? default);
        (_elementToCanvas, _toCanvas, _cut, Alpha, Greyness) = (toCanvas, toCanvas, cut, alpha, greyness);
        var scale = MathF.Sqrt(MathF.Abs(toCanvas.M11 * toCanvas.M22 - toCanvas.M12 * toCanvas.M21));
        _pixel = scale > 1e-6f ? canvasPixel / scale : 1;
    }

    /// <summary>What follows is painted from here on, turned by degrees, in place of the middle of the element.</summary>
    /// <param name="height">A part of its own, for what turns away from the player.</param>
    public void MoveTo(Vector2 position, float degrees = 0, float height = 1) => _toCanvas = Matrix3x2.CreateScale(1, height)
        * Matrix3x2.CreateRotation(degrees * MathF.PI / 180) * Matrix3x2.CreateTranslation(position) * _elementToCanvas;

    /// <summary>A box with round corners and smooth edges.</summary>
    /// <param name="softness">Width of its edge; large ones make a shadow.</param>
    /// <param name="ring">If not 0, only a line of this thickness along the edge is painted.</param>
    /// <param name="covered">What is left out: it will be painted over, or lies within the ring.</param>
    /// <param name="foot">If not 0, only what is left at the bottom when a box that is so much lower stands on it.</param>
    public void Box(Rect rect, float radius, Color top, Color bottom, float softness = 0, float ring = 0,
        scoped ReadOnlySpan<Vector2> part = default, Rect covered = default, float foot = 0)
    {
        if (rect.IsEmpty || (top.A <= 0 && bottom.A <= 0))
            return;
        var half = rect.Size / 2;
        // The smooth edge reaches beyond the box by half a pixel, a shadow by half its softness.
        var rim = new Vector2(MathF.Max(softness / 2, _pixel));
        var stroke = new Stroke
        {
            Area = new Rect(rect.Min - rim, rect.Size + rim * 2),
            PlaceMin = -half - rim,
            PlaceMax = half + rim,
            Shape = new Vector4(half, MathF.Min(radius, MathF.Min(half.X, half.Y)), ring),
            Top = top,
            Bottom = bottom,
            Kind = PaintKind.Box,
            Softness = softness / 255,
            Foot = foot / 255,
        };
        if (!part.IsEmpty || (ring > 0 && covered.IsEmpty))
            Fill(stroke, part);
        else
            FillInPieces(stroke, rect.Inset(InnerShare * stroke.Shape.Z + softness / 2 + _pixel), covered);
    }

    /// <summary>The largest rectangle within a box that its round corners leave alone.</summary>
    public static Rect InsideOf(Rect box, float radius) => box.Inset(InnerShare * radius + 1);

    /// <summary>A glyph or sign.</summary>
    /// <param name="growth">How far its edge is moved outwards, in units of the glyph.</param>
    /// <param name="softness">Blur of the edge, in units of the glyph.</param>
    /// <param name="part">Corners of the convex part that holds all there is to see; the whole square if empty.</param>
    public void Glyph(in Glyph glyph, Vector2 origin, float size, Color top, Color bottom, float growth = 0,
        float softness = 0, scoped ReadOnlySpan<Vector2> part = default)
    {
        Fill(new Stroke
        {
            Area = Rect.FromCorners(origin + glyph.Min * size, origin + glyph.Max * size),
            PlaceMin = glyph.PlaceMin,
            PlaceMax = glyph.PlaceMax,
            Shape = new Vector4(0.5f - growth / glyph.Reach / 2, 0, 0, 0),
            Top = top,
            Bottom = bottom,
            Kind = PaintKind.Glyph,
            Softness = softness / glyph.Reach / 2,
        }, part);
    }

    /// <param name="from">The part of the picture that is shown, from (0, 0) at its bottom left to (1, 1).</param>
    /// <param name="wash">Takes the place of the picture's own colours; its alpha says how far.</param>
    public void Picture(Picture picture, Rect rect, Vector2 from, Vector2 to, Color color, Color wash = default,
        scoped ReadOnlySpan<Vector2> part = default) => Fill(new Stroke
        {
            Area = rect,
            // Textures have their top row first.
            PlaceMin = new Vector2(from.X, 1 - from.Y),
            PlaceMax = new Vector2(to.X, 1 - to.Y),
            Shape = wash,
            Top = color,
            Bottom = color,
            Kind = PaintKind.Picture,
            Picture = picture,
        }, part);

    /// <summary>
    /// PERF: without a graphics card the edges of a large panel cost little, but computing its inside as if it had
    /// edges costs more than the rest of the UI together.
    /// </summary>
    private void FillInPieces(in Stroke stroke, Rect inside, Rect covered)
    {
        var hole = covered.IsEmpty ? inside : covered;
        if (hole.Width * hole.Height < WorthSplitting * _pixel * _pixel)
        {
            Fill(stroke, default);
            return;
        }

        // The pieces don't overlap: the inside of one box can follow that of another without a change of shaders.
        var startsInside = covered.IsEmpty && _frame.IsPlain;
        if (startsInside)
            FillRect(stroke with { Kind = PaintKind.Plain }, hole);
        var (min, max) = (stroke.Area.Min, stroke.Area.Max);
        FillRect(stroke, new Rect(min, new Vector2(stroke.Area.Width, hole.Min.Y - min.Y)));
        FillRect(stroke, Rect.FromCorners(new Vector2(min.X, hole.Max.Y), max));
        FillRect(stroke, Rect.FromCorners(new Vector2(min.X, hole.Min.Y), new Vector2(hole.Min.X, hole.Max.Y)));
        FillRect(stroke, Rect.FromCorners(new Vector2(hole.Max.X, hole.Min.Y), new Vector2(max.X, hole.Max.Y)));
        if (covered.IsEmpty && !startsInside)
            FillRect(stroke with { Kind = PaintKind.Plain }, hole);
    }

    private void FillRect(in Stroke stroke, Rect rect)
    {
        if (!rect.IsEmpty)
            Fill(stroke, [rect.Min, new(rect.Min.X, rect.Max.Y), rect.Max, new(rect.Max.X, rect.Min.Y)]);
    }

    /// <param name="part">Corners of the convex part of the area that is painted; all of it if empty.</param>
    [SkipLocalsInit] // PERF: clearing the corners would take longer than filling them.
    private void Fill(in Stroke stroke, scoped ReadOnlySpan<Vector2> part)
    {
        var (min, max) = (stroke.Area.Min, stroke.Area.Max);
        if (part.IsEmpty)
            part = stackalloc Vector2[] { min, new(min.X, max.Y), max, new(max.X, min.Y) };
        Span<Corner> corners = stackalloc Corner[MostCorners];
        Span<Corner> spare = stackalloc Corner[MostCorners];
        for (var i = 0; i < part.Length; i++)
        {
            var share = (part[i] - min) / stroke.Area.Size;
            corners[i] = new Corner(Vector2.Transform(part[i], _toCanvas),
                stroke.PlaceMin + (stroke.PlaceMax - stroke.PlaceMin) * share,
                Vector4.Lerp(stroke.Bottom, stroke.Top, share.Y));
        }

        var count = part.Length;
        if (_cut is { } cut)
            count = Cutter.Cut(ref corners, ref spare, count, cut);
        if (count < 3)
            return;
        var rim = _rim is not null && ReachesRim(corners[..count]) ? _rim : null;
        var traits = (uint)stroke.Kind | Color.Pack(0, Greyness, stroke.Softness, stroke.Foot);
        // A fan of quads; an odd last corner makes a flat one.
        for (var i = 1; i + 1 < count; i += 2)
        {
            var quad = _frame.AddQuad(stroke.Picture, _isInWorld, stroke.Kind == PaintKind.Plain, rim);
            Write(ref quad[0], corners[0], stroke.Shape, traits);
            Write(ref quad[1], corners[i], stroke.Shape, traits);
            Write(ref quad[2], corners[i + 1], stroke.Shape, traits);
            Write(ref quad[3], corners[Math.Min(i + 2, count - 1)], stroke.Shape, traits);
        }
    }

    private bool ReachesRim(ReadOnlySpan<Corner> corners)
    {
        foreach (ref readonly var corner in corners)
        {
            if (!_insideRim.Contains(corner.Point))
                return true;
        }

        return false;
    }

    private void Write(ref UiVertex vertex, in Corner corner, Vector4 shape, uint traits)
    {
        vertex.Position = Vector4.Transform(new Vector4(corner.Point, 0, 1), _toClip);
        vertex.Place = corner.Place;
        vertex.Shape = shape;
        var color = corner.Color;
        vertex.Color = new Color(color.X, color.Y, color.Z, color.W * Alpha).ToRgba8();
        vertex.Traits = traits;
    }
}
