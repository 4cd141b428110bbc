using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scenes;
using R3;

namespace Engine.Ui;

/// <summary>
/// Shows one of several options and lets the player choose another from a list that opens over everything.
/// </summary>
public sealed class DropDown : Selectable, IClickHandler
{
    private readonly Subject<int> _changed = new();
    private IReadOnlyList<string> _options = [];
    private int _value;
    private SceneObject? _list;

    /// <summary>Only when another option is chosen.</summary>
    public Observable<int> Changed => _changed;

    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            _options = value;
            _value = Math.Clamp(_value, 0, Math.Max(0, value.Count - 1));
            ShowValue();
        }
    }

    /// <summary>The place of the chosen option.</summary>
    public int Value
    {
        get => _value;
        set
        {
            if (value == _value || value < 0 || value >= _options.Count)
                return;
            _value = value;
            ShowValue();
            _changed.OnNext(value);
        }
    }

    public Text? Caption { get; set; }

    /// <summary>Builds the list for the options; clicks on its buttons choose them, in order.</summary>
    public required Func<DropDown, SceneComponent> BuildList { get; init; }

    public bool IsOpen => _list.Exists();

    public void OnClick(PointerEvent pointer) => Confirm();

    public override void Confirm()
    {
        if (!IsUsable)
            return;
        if (IsOpen)
            Close();
        else
            Open();
    }

    public void Close()
    {
        _list?.Destroy();
        _list = null;
    }

    protected override void OnCreated() => ShowValue();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    protected override void OnDestroyed() => _changed.OnCompleted();

    private void Open()
    {
        var canvas = Object.GetInParents<Canvas>()!;
        var list = BuildList(this).InRect();
        // A click beside the list closes it.
        var around = new Button { Swells = false }.Stretched().And(new Image { Color = Color.Clear }).With(list);
        _list = canvas.Object.Add(around.Object);
        around.And(new FocusScope { Cancel = around });
        around.Clicked.Subscribe(_ => Close());
        var buttons = list.Object.GetAllInChildren<Button>();
        for (var i = 0; i < buttons.Count; i++)
        {
            var choice = i;
            buttons[i].Clicked.Subscribe(_ =>
            {
                Close();
                Value = choice;
            });
        }

        PlaceList(list.RectOf(), canvas);
    }

    /// <summary>Below the field, or above it where there is no room below.</summary>
    private void PlaceList(RectTransform list, Canvas canvas)
    {
        list.LayoutNow();
        Span<Vector3> corners = stackalloc Vector3[4];
        Rect.GetWorldCorners(corners);
        var bottom = canvas.Transform.InverseTransformPoint(corners[0]);
        var top = canvas.Transform.InverseTransformPoint(corners[1]);
        var isBelow = bottom.Y - list.Height > canvas.Rect.Rect.Min.Y;
        list.Place(Side.Center, Side.Center, isBelow ? Side.TopLeft : Side.BottomLeft,
            new Vector2(bottom.X, isBelow ? bottom.Y - 6 : top.Y + 6), list.SizeDelta);
    }

    private void ShowValue()
    {
        if (Caption is not null && _value < _options.Count)
            Caption.Value = _options[_value];
    }
}
