/*
 * Keeps a handle in step with a ScrollView, in both directions. A press or drag turns the
 * pointer's height into Value, which moves the content; the late update reads the position back,
 * then sizes and places the handle. The position lives in the view alone, while the grab offset,
 * set by a press, carries over to the drags that follow.
 */
using Engine.Input;

namespace Engine.Ui;

/// <summary>Scroll bar for a vertical <see cref="ScrollView"/>. Hidden if all of the content fits.</summary>
public sealed class ScrollBar : Selectable, IDragHandler
{
    private const float MinHandleHeight = 48;

    /// <summary>Height of the pointer above the centre of the dragged handle.</summary>
    private float _grabOffset;

    public ScrollBar()
    {
        ScalesOnHover = false;
    }

    public ScrollView? View { get; set; }

    public RectTransform? Handle { get; set; }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float Value
    {
        get => View?.VerticalPosition ?? 1;
        set => View?.VerticalPosition = value;
    }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        if (Handle is null)
            return;

        var offset = pointer.PointIn(Handle).Y - Handle.Rect.Center.Y;

        // A press outside the handle centres it on the pointer.
        _grabOffset = MathF.Abs(offset) < Handle.Height / 2 ? offset : 0;
        Follow(pointer);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnd(PointerEvent pointer)
    {
    }

    protected override void OnLateUpdate()
    {
        if (Handle is null || View is null)
            return;

        var contentHeight = View.Content.Height;
        var visibleFraction = contentHeight > 0 ? MathF.Min(1, View.Rect.Height / contentHeight) : 1;
        var canScroll = visibleFraction < 1;
        Handle.Object.Active = canScroll;
        // The graphics are disabled rather than the bar's own object, so that this update keeps
        // running and can show them again.
        foreach (var component in Object.Components)
        {
            if (component is Graphic track)
                track.Enabled = canScroll;
        }

        var height = MathF.Max(MinHandleHeight, visibleFraction * Rect.Height);
        var anchor = new Vector2(0.5f, Math.Clamp(Value, 0, 1));
        Handle.Place(anchor, anchor, anchor, Vector2.Zero, new Vector2(Handle.SizeDelta.X, height));
    }

    private void Follow(PointerEvent pointer)
    {
        if (Handle is null || !IsUsable)
            return;

        var space = MathF.Max(1, Rect.Height - Handle.Height);
        // With a bar of 400 and a handle of 100, a lower edge 150 above the bottom gives 150 / 300
        // = 0.5. The view clamps results outside 0 to 1.
        var handleBottom = pointer.PointIn(Rect).Y - _grabOffset - Rect.Rect.Min.Y - Handle.Height / 2;
        Value = handleBottom / space;
    }
}
