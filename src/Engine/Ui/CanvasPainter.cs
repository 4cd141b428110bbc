/*
 * Walks the object tree of one canvas at a time and sends its graphics to a brush, parents before
 * children and siblings in order, so later ones cover earlier ones. Begin has to run first in each
 * frame, because it creates the brush and stores the view and screen size that Paint relies on.
 * Paint then sets up the fields that describe the current canvas, while opacity, greyness and
 * clipping travel down the recursion in a PaintState.
 */
using Engine.Cameras;
using Engine.Drawing;
using Engine.Logging;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>Paints all visible graphics of the canvases.</summary>
internal sealed class CanvasPainter
{
    /// <summary>
    /// Squeezes the depth into a thin slice at the near plane, so that nothing in the scene hides the canvas.
    /// </summary>
    private static readonly Matrix4x4 ToFront = Matrix4x4.CreateScale(1, 1, 0.01f) with { M43 = 0.01f - 1 };

    private static readonly Color FocusRingBorder = Color.Hex("#2B2440");

    private Brush? _brush;
    private UiFrame? _frame;
    private CameraView _view;
    private Vector2 _screen;
    /// <summary>
    /// Converts world space to the current canvas's own units; identity for screen canvases, whose
    /// world positions already are pixels.
    /// </summary>
    private Matrix4x4 _toCanvas;
    private bool _isInWorld;
    private Frustum _frustum;
    private float _unitsPerPixel;
    private Selectable? _focused;
    private SceneObject? _firstShown;

    /// <param name="focused">The control with keyboard focus, which gets a ring around it.</param>
    public void Begin(UiFrame frame, IGlyphSource glyphs, in CameraView view, Vector2 screen, Selectable? focused)
    {
        _focused = focused;
        // The brush is kept between frames and only replaced if it would refer to another frame or
        // glyph source.
        if (_brush is null || _frame != frame || _brush.Glyphs != glyphs)
            _brush = new Brush(frame, glyphs);

        _frame = frame;
        _view = view;
        _screen = screen;
        _frustum = new Frustum(view.ViewProjection);
        frame.Begin();
    }

    /// <param name="first">If given, siblings behind this object aren't painted.</param>
    public void Paint(Canvas canvas, float alpha, SceneObject? first = null)
    {
        _firstShown = first;
        _isInWorld = canvas.IsInWorld;
        if (_isInWorld)
        {
            // Skips canvases out of view. The radius is generous, since children may extend beyond the canvas.
            if (!_frustum.Touches(canvas.Transform.Position, canvas.Rect.Size.Length() * canvas.Transform.WorldScale.X))
                return;

            var world = canvas.Transform.WorldMatrix;
            // A canvas with a scale of zero has no inverse, so nothing of it is painted.
            if (!Matrix4x4.Invert(world, out _toCanvas))
                return;

            var toClip = world * _view.ViewProjection;
            // ToFront comes after the projection: depths from -1 to 1 end up between -1 and -0.98.
            _brush!.BeginCanvas(canvas.IsAlwaysOnTop ? toClip * ToFront : toClip, isInWorld: true);

            // Not less than the near distance, which keeps the division below from blowing up when
            // the camera is at the canvas.
            var distance = MathF.Max(_view.Near, Vector3.Distance(canvas.Transform.Position, _view.Position));
            // With M22 = 2, a screen height of 1080, distance 10 and scale 0.004, this is 2 * 540
            // / 10 * 0.004 = 0.432 pixels per unit, or about 2.3 units per pixel.
            var pixelsPerUnit = _view.Projection.M22 * _screen.Y / 2 / distance * canvas.Transform.WorldScale.X;
            _unitsPerPixel = 1 / MathF.Max(pixelsPerUnit, 1e-4f);
        }
        else
        {
            _toCanvas = Matrix4x4.Identity;
            // Maps pixels to the range from -1 to 1: on a width of 1920, x = 960 becomes 960 * 2 /
            // 1920 - 1 = 0.
            var toClip = Matrix4x4.CreateScale(2 / _screen.X, 2 / _screen.Y, 1);
            toClip.Translation = new Vector3(-1, -1, 0);
            _brush!.BeginCanvas(toClip, isInWorld: false);
            _unitsPerPixel = 1;
        }

        Paint(canvas.Object, new PaintState(alpha, Greyness: 0, Clip: _isInWorld ? null : new Rect(Vector2.Zero, _screen)));
    }

    /// <summary>
    /// The state is passed by value, so changes made here reach the descendants but not the
    /// siblings.
    /// </summary>
    private void Paint(SceneObject target, PaintState state)
    {
        Mask? mask = null;
        var layerOpacity = 1f;
        var hasGraphic = false;
        // All components are read before anything is painted, so a FadeGroup also affects a
        // Graphic listed before it.
        foreach (var component in target.Components)
        {
            if (!component.IsRunning)
                continue;

            switch (component)
            {
                // Fades the finished layer once instead of each element. Layers aren't nested:
                // inside one, or in the world, the group falls through to the next case and
                // multiplies the alpha.
                case FadeGroup { FadesAsImage: true, Alpha: < 1 and > 0 } group when !_isInWorld && !state.IsInLayer:
                    layerOpacity = group.Alpha;
                    break;
                case FadeGroup group:
                    state.Alpha *= group.Alpha;
                    break;
                case Selectable { Interactable: false, GreysWhenLocked: true, LockedBody: null }:
                    state.Greyness = 1;
                    break;
                case Mask ownMask:
                    mask = ownMask;
                    break;
                case Graphic:
                    hasGraphic = true;
                    break;
            }
        }

        // Skips the whole subtree, and must stay before BeginLayer, which would otherwise lack its
        // EndLayer.
        if (state.Alpha * layerOpacity <= 0.002f)
            return;

        var isLayer = layerOpacity < 1;
        if (isLayer)
        {
            state.IsInLayer = true;
            _frame!.BeginLayer();
        }

        // Painted before the clip is narrowed, so a mask limits the children but not the graphics
        // of its own object.
        if (hasGraphic)
            PaintGraphics(target, state);
        if (mask is not null)
            Clip(mask, ref state);

        // Only the children are skipped, without returning, since an open layer still has to be
        // ended.
        var isClippedAway = mask is not null && state.Clip is { IsEmpty: true };
        if (!isClippedAway)
            PaintChildren(target, state);
        if (isLayer)
            _frame!.EndLayer(layerOpacity);
    }

    private void PaintChildren(SceneObject target, in PaintState state)
    {
        // The focus ring is below the children, since the handle of a slider extends beyond it.
        if (_focused?.Object == target)
            PaintFocusRing(target, state);

        // Of the children A, B and C with B as the first shown, A is skipped; at B the flag turns
        // false and stays so for C. Under any other parent it is false from the start.
        var isSkipped = _firstShown is not null && _firstShown.Parent == target;
        foreach (var child in target.Children)
        {
            isSkipped &= child != _firstShown;
            if (child.Active && !isSkipped)
                Paint(child, state);
        }
    }

    /// <summary>Limits what is painted next to the rectangle of the mask.</summary>
    private void Clip(Mask mask, ref PaintState state)
    {
        var maskRect = ((RectTransform)mask.Transform).Rect;
        var bounds = BoundsOf(mask.Transform);
        if (mask.HiddenBottom > 0)
        {
            // Converts from the mask's units to canvas space: 20 hidden units of a mask 100 high,
            // with bounds 50 high, give 10.
            var hiddenHeight = mask.HiddenBottom * bounds.Height / MathF.Max(maskRect.Height, 1e-3f);
            bounds = Rect.FromCorners(bounds.Min + new Vector2(0, hiddenHeight), bounds.Max);
        }

        // Overlapping with the outer clip means that a nested mask can only narrow the visible
        // area.
        state.Clip = state.Clip is { } outerClip ? outerClip.Overlap(bounds) : bounds;
        // The state keeps the soft edge of an outer mask, if there is one.
        if (_isInWorld || (mask.Radius <= 0 && mask.Fade == default))
            return;

        // Of nested masks, only the innermost one has a soft edge.
        var scale = bounds.Width / MathF.Max(maskRect.Width, 1e-3f);
        var fade = mask.Fade;
        state.MaskEdge = new MaskEdge(bounds, mask.Radius * scale,
            new Margins(fade.Left * scale, fade.Right * scale, fade.Top * scale, fade.Bottom * scale));
    }

    private void PaintFocusRing(SceneObject target, in PaintState state)
    {
        var rect = ((RectTransform)target.Transform).Rect;
        _brush!.BeginElement(ToCanvas(target.Transform), state.Clip, state.MaskEdge, state.Alpha, greyness: 0,
            _unitsPerPixel);

        // White with a dark border, to be visible on light windows as well as in the world.
        var borderRect = new Rect(rect.Min - new Vector2(11), rect.Size + new Vector2(22));
        // The dark box is painted first and extends 3 units further than the white one; its radius
        // is also 3 larger, so the corners stay concentric.
        _brush.PaintBox(borderRect, radius: 29, FocusRingBorder, FocusRingBorder, borderWidth: 12);
        var ringRect = new Rect(rect.Min - new Vector2(8), rect.Size + new Vector2(16));
        _brush.PaintBox(ringRect, radius: 26, Color.White, Color.White, borderWidth: 6);
    }

    private void PaintGraphics(SceneObject target, in PaintState state)
    {
        _brush!.BeginElement(ToCanvas(target.Transform), state.Clip, state.MaskEdge, state.Alpha, state.Greyness,
            _unitsPerPixel);
        foreach (var component in target.Components)
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;

            // A graphic that throws is logged and the rest is still painted. The exception also
            // mustn't escape, or open layers would never be ended.
            try
            {
                graphic.Paint(_brush);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, graphic);
            }
        }
    }

    /// <summary>
    /// Keeps only the x and y parts of the matrix, since elements are painted flat in the plane of
    /// the canvas.
    /// </summary>
    private Matrix3x2 ToCanvas(Transform transform)
    {
        var matrix = _isInWorld ? transform.WorldMatrix * _toCanvas : transform.WorldMatrix;
        return new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
    }

    private Rect BoundsOf(Transform transform)
    {
        var rect = ((RectTransform)transform).Rect;
        var matrix = ToCanvas(transform);
        var corner = Vector2.Transform(rect.Min, matrix);
        var oppositeCorner = Vector2.Transform(rect.Max, matrix);
        // A negative scale swaps the corners, so the smaller and larger coordinates are picked
        // anew.
        return Rect.FromCorners(Vector2.Min(corner, oppositeCorner), Vector2.Max(corner, oppositeCorner));
    }

    /// <summary>
    /// Clip is in canvas space, and null means unlimited, as in a world canvas outside all masks.
    /// </summary>
    private record struct PaintState(
        float Alpha,
        float Greyness,
        Rect? Clip,
        MaskEdge? MaskEdge = null,
        bool IsInLayer = false);
}
