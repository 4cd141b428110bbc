/*
 * Holds a number between two limits and shows it as the fill of a bar and the place of a handle.
 * Presses and drags set Fill, which converts the fraction to Value; that setter clamps, redraws
 * and then notifies subscribers, so code and pointer share one path. Destruction completes the
 * observable.
 */
using Engine.Drawing;
using Engine.Input;
using R3;

namespace Engine.Ui;

/// <summary>A slider. Without a handle it is a progress bar, which ignores the pointer.</summary>
public class Slider : Selectable, IDragHandler, IHasFill
{
    private readonly Subject<float> _changed = new();
    private float _value;

    public Slider()
    {
        ScalesOnHover = false;
    }

    public Observable<float> Changed => _changed;

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public float Value
    {
        get => _value;
        set
        {
            // Clamping throws if Min is greater than Max.
            value = Math.Clamp(value, Min, Max);
            if (value == _value)
                return;

            _value = value;
            ShowValue();
            _changed.OnNext(value);
        }
    }

    /// <summary>The value as a fraction of its range, from 0 to 1.</summary>
    public float Fill
    {
        // An empty range gives 0 instead of a division by zero. From 10 to 30, a value of 15 gives
        // 0.25.
        get => Max > Min ? (_value - Min) / (Max - Min) : 0;
        set => Value = Min + (Max - Min) * value;
    }

    public Image? Bar { get; set; }

    public RectTransform? Handle { get; set; }

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnDragEnd(PointerEvent pointer)
    {
    }

    protected override void OnCreated() => ShowValue();

    protected override void OnDestroyed() => _changed.OnCompleted();

    private void Follow(PointerEvent pointer)
    {
        if (Handle is null || !IsUsable)
            return;

        var rect = Rect.Rect;
        var space = MathF.Max(1, rect.Width - Handle.Width);
        // Centres the handle on the pointer: with widths of 200 and 20, a pointer 100 from the
        // left gives (100 - 10) / 180 = 0.5.
        Fill = (pointer.PointIn(Rect).X - rect.Min.X - Handle.Width / 2) / space;
    }

    private void ShowValue()
    {
        Bar?.Fill = Fill;
        if (Handle is null)
            return;

        // As both anchor and pivot, the fraction keeps the handle within the slider at 0 and 1.
        var anchor = new Vector2(Fill, 0.5f);
        Handle.Place(anchor, anchor, anchor, Vector2.Zero, Handle.SizeDelta);
    }
}
