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

    private static readonly Color MarkBorder = Color.Hex("#2B2440");

    private Brush? _brush;
    private UiFrame? _frame;
    private CameraView _view;
    private Vector2 _screen;
    private Matrix4x4 _toCanvas;
    private bool _isInWorld;
    private Frustum _frustum;
    private float _unitsPerPixel;
    private Selectable? _marked;
    private SceneObject? _firstPainted;

    /// <param name="marked">The control with keyboard focus, which gets a ring around it.</param>
    public void Begin(UiFrame frame, IGlyphSource glyphs, in CameraView view, Vector2 screen, Selectable? marked)
    {
        _marked = marked;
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
        _firstPainted = first;
        _isInWorld = canvas.IsInWorld;
        if (_isInWorld)
        {
            // Skips canvases out of view. The radius is generous, since children may extend beyond the canvas.
            if (!_frustum.Touches(canvas.Transform.Position, canvas.Rect.Size.Length() * canvas.Transform.WorldScale.X))
                return;

            var world = canvas.Transform.WorldMatrix;
            if (!Matrix4x4.Invert(world, out _toCanvas))
                return;

            var toClip = world * _view.ViewProjection;
            _brush!.BeginCanvas(canvas.IsAlwaysOnTop ? toClip * ToFront : toClip, true);
            var distance = MathF.Max(_view.Near, Vector3.Distance(canvas.Transform.Position, _view.Position));
            var pixelsPerUnit = _view.Projection.M22 * _screen.Y / 2 / distance * canvas.Transform.WorldScale.X;
            _unitsPerPixel = 1 / MathF.Max(pixelsPerUnit, 1e-4f);
        }
        else
        {
            _toCanvas = Matrix4x4.Identity;
            var toClip = Matrix4x4.CreateScale(2 / _screen.X, 2 / _screen.Y, 1);
            toClip.Translation = new Vector3(-1, -1, 0);
            _brush!.BeginCanvas(toClip, false);
            _unitsPerPixel = 1;
        }

        Paint(canvas.Object, new PaintState(alpha, 0, _isInWorld ? null : new Rect(Vector2.Zero, _screen)));
    }

    private void Paint(SceneObject target, PaintState state)
    {
        Mask? mask = null;
        var layer = 1f;
        var hasGraphic = false;
        foreach (var component in target.Components)
        {
            if (!component.IsRunning)
                continue;

            switch (component)
            {
                case FadeGroup { FadesAsImage: true, Alpha: < 1 and > 0 } group when !_isInWorld && !state.IsInLayer:
                    layer = group.Alpha;
                    break;
                case FadeGroup group:
                    state.Alpha *= group.Alpha;
                    break;
                case Selectable { Interactable: false, GreysWhenLocked: true, LockedBody: null }:
                    state.Greyness = 1;
                    break;
                case Mask own:
                    mask = own;
                    break;
                case Graphic:
                    hasGraphic = true;
                    break;
            }
        }

        if (state.Alpha * layer <= 0.002f)
            return;

        if (layer < 1)
        {
            state.IsInLayer = true;
            _frame!.BeginLayer();
        }

        if (hasGraphic)
            PaintGraphics(target, state);
        if (mask is null || Cut(mask, ref state))
            PaintChildren(target, state);
        if (layer < 1)
            _frame!.EndLayer(layer);
    }

    private void PaintChildren(SceneObject target, in PaintState state)
    {
        // Below the children, since the handle of a slider extends beyond the ring.
        if (_marked?.Object == target)
            PaintMark(target, state);
        var isLeftOut = _firstPainted is not null && _firstPainted.Parent == target;
        foreach (var child in target.Children)
        {
            isLeftOut &= child != _firstPainted;
            if (child.Active && !isLeftOut)
                Paint(child, state);
        }
    }

    /// <returns>False if the mask leaves nothing visible.</returns>
    private bool Cut(Mask mask, ref PaintState state)
    {
        var inside = BoundsOf(mask.Transform);
        if (mask.HiddenBottom > 0)
        {
            var foot = mask.HiddenBottom * inside.Height / MathF.Max(((RectTransform)mask.Transform).Rect.Height, 1e-3f);
            inside = Rect.FromCorners(inside.Min + new Vector2(0, foot), inside.Max);
        }

        state.Cut = state.Cut is { } cut ? cut.Overlap(inside) : inside;
        if (!_isInWorld && (mask.Radius > 0 || mask.Fade != default))
        {
            // Of nested masks, only the innermost one has a soft edge.
            var scale = inside.Width / MathF.Max(((RectTransform)mask.Transform).Rect.Width, 1e-3f);
            var fade = mask.Fade;
            state.Rim = new MaskEdge(inside, mask.Radius * scale,
                new Margins(fade.Left * scale, fade.Right * scale, fade.Top * scale, fade.Bottom * scale));
        }

        return !state.Cut.Value.IsEmpty;
    }

    private void PaintMark(SceneObject target, in PaintState state)
    {
        var rect = ((RectTransform)target.Transform).Rect;
        _brush!.BeginElement(ToCanvas(target.Transform), state.Cut, state.Rim, state.Alpha, 0, _unitsPerPixel);

        // White with a dark border, to be visible on light windows as well as in the world.
        _brush.Box(new Rect(rect.Min - new Vector2(11), rect.Size + new Vector2(22)), 29, MarkBorder, MarkBorder, 0, 12);
        _brush.Box(new Rect(rect.Min - new Vector2(8), rect.Size + new Vector2(16)), 26, Color.White, Color.White, 0, 6);
    }

    private void PaintGraphics(SceneObject target, in PaintState state)
    {
        _brush!.BeginElement(ToCanvas(target.Transform), state.Cut, state.Rim, state.Alpha, state.Greyness, _unitsPerPixel);
        foreach (var component in target.Components)
        {
            if (component is not Graphic { IsRunning: true } graphic)
                continue;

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

    private Matrix3x2 ToCanvas(Transform transform)
    {
        var matrix = _isInWorld ? transform.WorldMatrix * _toCanvas : transform.WorldMatrix;
        return new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
    }

    private Rect BoundsOf(Transform transform)
    {
        var rect = ((RectTransform)transform).Rect;
        var matrix = ToCanvas(transform);
        var a = Vector2.Transform(rect.Min, matrix);
        var b = Vector2.Transform(rect.Max, matrix);
        return Rect.FromCorners(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    private record struct PaintState(
        float Alpha,
        float Greyness,
        Rect? Cut,
        MaskEdge? Rim = null,
        bool IsInLayer = false);
}
