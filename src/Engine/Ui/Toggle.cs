using Engine.Input;
using Engine.Scenes;
using Engine.Tweens;
using R3;

namespace Engine.Ui;

/// <summary>A switch, tab or check box.</summary>
public class Toggle : Selectable, IClickHandler
{
    private const float SlidesPerSecond = 9;

    private readonly Subject<bool> _changed = new();
    private readonly Subject<Unit> _clicked = new();
    private bool _isOn;

    /// <summary>Position of the knob, from 0 (off) to 1 (on). Negative until it is first shown.</summary>
    private float _knobProgress = -1;

    private double _lastClickTime = double.NegativeInfinity;

    public Observable<bool> Changed => _changed;

    /// <summary>Raised after a click has changed the toggle, and also by a click on the active tab.</summary>
    public Observable<Unit> Clicked => _clicked;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;

            _isOn = value;
            ShowState();
            if (value)
                Group?.TurnOthersOff(this);
            _changed.OnNext(value);
        }
    }

    /// <summary>The group of the toggle, of which only one is on at a time.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            field?.Members.Add(this);
        }
    }

    /// <summary>Shown while the toggle is on.</summary>
    public SceneComponent? OnLook { get; set; }

    /// <summary>Shown while the toggle is off.</summary>
    public SceneComponent? OffLook { get; set; }

    /// <summary>Moves from the left end of its parent to the right one when switched on.</summary>
    public RectTransform? Knob { get; set; }

    public void OnClick(PointerEvent pointer)
    {
        var isDoubleClick = Clock.UnscaledTime - _lastClickTime < Pointers.DoubleClickSeconds;
        _lastClickTime = Clock.UnscaledTime;

        // Many players double-click everything, which would turn a switch back at once. Tabs in a group just stay on.
        if (!isDoubleClick || Group is not null)
            Confirm();
    }

    public override void Confirm()
    {
        if (!IsUsable)
            return;

        if (!_isOn || Group is null)
            IsOn = !_isOn;
        _clicked.OnNext(Unit.Default);
    }

    protected override void OnCreated() => ShowState();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var target = _isOn ? 1 : 0;
        if (Knob is null || _knobProgress == target)
            return;

        // The first step puts the knob at the left end. If the toggle is on, it slides to the right from there.
        var step = _knobProgress < 0 ? 1 : Clock.UnscaledDelta * SlidesPerSecond;
        _knobProgress = _knobProgress < target
            ? MathF.Min(target, _knobProgress + step)
            : MathF.Max(target, _knobProgress - step);
        var anchor = new Vector2(Eases.Smooth(_knobProgress), 0.5f);
        Knob.Place(anchor, anchor, anchor, Knob.AnchoredPosition, Knob.SizeDelta);
    }

    protected override void OnDestroyed()
    {
        Group = null;
        _changed.OnCompleted();
        _clicked.OnCompleted();
    }

    private void ShowState()
    {
        if (OnLook is { HasObject: true })
            OnLook.Object.Active = _isOn;
        if (OffLook is { HasObject: true })
            OffLook.Object.Active = !_isOn;
    }
}

public sealed class ToggleGroup
{
    internal List<Toggle> Members { get; } = [];

    public IReadOnlyList<Toggle> Toggles => Members;

    internal void TurnOthersOff(Toggle chosen)
    {
        foreach (var toggle in Members)
        {
            if (toggle != chosen)
                toggle.IsOn = false;
        }
    }
}
