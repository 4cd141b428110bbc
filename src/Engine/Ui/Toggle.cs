using Engine.Input;
using Engine.Scenes;
using Engine.Tweens;
using R3;

namespace Engine.Ui;

/// <summary>Something that is on or off: a switch, a tab, a box to tick.</summary>
public class Toggle : Selectable, IClickHandler
{
    private const float SlidesPerSecond = 9;

    private readonly Subject<bool> _changed = new();
    private readonly Subject<Unit> _clicked = new();
    private bool _isOn;
    private float _slide = -1;
    private double _clickedAt = double.NegativeInfinity;

    public Observable<bool> Changed => _changed;

    /// <summary>After the click has changed the toggle. It also comes for a tab that is open already.</summary>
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

    /// <summary>Toggles of a group are on one at a time.</summary>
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

    /// <summary>Seen while the toggle is on.</summary>
    public SceneComponent? OnLook { get; set; }

    /// <summary>Seen while the toggle is off.</summary>
    public SceneComponent? OffLook { get; set; }

    /// <summary>Slides from the left end of its parent to the right one.</summary>
    public RectTransform? Knob { get; set; }

    public void OnClick(PointerEvent pointer)
    {
        var isSecond = Clock.UnscaledTime - _clickedAt < Pointers.DoubleClick;
        _clickedAt = Clock.UnscaledTime;
        if (!isSecond || Group is not null)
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
        var goal = _isOn ? 1 : 0;
        if (Knob is null || _slide == goal)
            return;
        // The first time it is simply there.
        var step = _slide < 0 ? 1 : Clock.UnscaledDelta * SlidesPerSecond;
        _slide = _slide < goal ? MathF.Min(goal, _slide + step) : MathF.Max(goal, _slide - step);
        var anchor = new Vector2(Eases.Smooth(_slide), 0.5f);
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
