using Engine.Loop;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// Lets keys and pad reach the buttons: within an open window by arrows or stick, at any time by Tab. The chosen one
/// is marked until the pointer moves again.
/// </summary>
public sealed class FocusNavigator : LoopModule
{
    private const double FirstRepeat = 0.4;
    private const double NextRepeat = 0.13;

    private readonly HashSet<Key> _keysBefore = [];
    private Vector2 _pointerBefore;
    private Vector2 _directionBefore;
    private double _repeatAt;
    private bool _confirmBefore;
    private bool _cancelBefore;

    /// <summary>Raised by Escape where there is no window to leave.</summary>
    public event Action? Escaped;

    /// <summary>Keys and pad belong to a window or a text field, not to the hero.</summary>
    public bool OwnsKeys => Scopes.Exists(static scope => !scope.LetsWalk) || IsTyping;

    /// <summary>The element that the keys have chosen, while it is marked.</summary>
    public Selectable? Marked { get; private set; }

    internal List<FocusScope> Scopes { get; } = [];

    private bool IsTyping => Loop.Module<Pointers>().Selected is { } selected
        && selected.Get<TextInput>() is { IsRunning: true };

    protected override void OnAttached()
    {
        // Clicks of this frame come first.
        Loop.Module<Pointers>();
        Loop.On(LoopPhase.Continue, Read);
    }

    private void Read()
    {
        var input = Loop.Module<InputDevices>().Now;
        var pointers = Loop.Module<Pointers>();
        if (pointers.Position != _pointerBefore || pointers.IsHeld || Marked is { IsUsable: false })
            Marked = null;
        _pointerBefore = pointers.Position;
        if (IsTyping)
        {
            if (Began(input, Key.Tab))
                Step(input.KeysDown.Contains(Key.Shift) ? -1 : 1);
        }
        else
        {
            ReadKeys(input);
        }

        _keysBefore.Clear();
        _keysBefore.UnionWith(input.KeysDown);
        (_confirmBefore, _cancelBefore) = (input.PadConfirm, input.PadCancel);
    }

    private void ReadKeys(InputFrame input)
    {
        var direction = input.PadStick.Length() > 0.6f ? input.PadStick : input.Arrows;
        if (OwnsKeys)
            Move(direction);
        else if (direction != Vector2.Zero)
            Marked = null;
        if (Began(input, Key.Tab))
            Step(input.KeysDown.Contains(Key.Shift) ? -1 : 1);
        if (!Loop.Module<Canvases>().IsSettling
            && (Began(input, Key.Enter) || Began(input, Key.Space) || (input.PadConfirm && !_confirmBefore)))
            (Marked ?? FindAnswer())?.Confirm();
        if (!Began(input, Key.Escape) && !(input.PadCancel && !_cancelBefore))
            return;
        if (Scopes.Count > 0)
            Scopes[^1].Cancel?.Confirm();
        else
            Escaped?.Invoke();
    }

    /// <summary>The one that lies above all others, and be it in the world.</summary>
    private Selectable? FindAnswer() => Gather(withWorld: true).FindLast(static choice => choice.IsAnswer);

    private bool Began(InputFrame input, Key key) => input.KeysDown.Contains(key) && !_keysBefore.Contains(key);

    private void Move(Vector2 direction)
    {
        var now = Loop.Clock.UnscaledTime;
        var isNew = Vector2.Dot(direction, _directionBefore) <= 0.5f * direction.Length();
        _directionBefore = direction;
        if (direction == Vector2.Zero || (!isNew && now < _repeatAt))
            return;
        _repeatAt = now + (isNew ? FirstRepeat : NextRepeat);
        var choices = Gather();
        if (Marked is null)
        {
            Mark(choices.FirstOrDefault());
            return;
        }

        var (best, bestCost) = (Marked, float.MaxValue);
        var from = MiddleOf(Marked);
        direction = Vector2.Normalize(direction);
        foreach (var choice in choices)
        {
            var way = MiddleOf(choice) - from;
            var ahead = Vector2.Dot(way, direction);
            // What lies to the side is worth a detour only if nothing is ahead.
            var cost = ahead + 3 * MathF.Abs(way.X * direction.Y - way.Y * direction.X);
            if (choice != Marked && ahead > 1 && cost < bestCost)
                (best, bestCost) = (choice, cost);
        }

        Mark(best);
    }

    private void Step(int by)
    {
        var choices = Gather();
        if (choices.Count == 0)
            return;
        var at = Marked is null ? (by > 0 ? -1 : 0) : choices.IndexOf(Marked);
        Mark(choices[(at + by + choices.Count) % choices.Count]);
    }

    private void Mark(Selectable? choice)
    {
        Marked = choice;
        if (choice is null)
            return;
        Loop.Module<Pointers>().Select(choice.Object);
        choice.Object.GetInParents<ScrollView>()?.Reveal(choice.Rect);
    }

    /// <summary>Everything usable in the open window, or on the screen if none is open, in reading order.</summary>
    private List<Selectable> Gather(bool withWorld = false)
    {
        var choices = new List<Selectable>();
        if (Scopes.Count > 0)
        {
            Scopes[^1].Object.GetAllInChildren(choices);
        }
        else
        {
            var canvases = Loop.Module<Canvases>();
            foreach (var canvas in withWorld ? canvases.InWorld.Concat(canvases.OnScreen) : canvases.OnScreen)
                canvas.Object.GetAllInChildren(choices);
        }

        choices.RemoveAll(static choice => !choice.IsUsable || choice is Slider { Handle: null } or ScrollBar);
        return choices;
    }

    private static Vector2 MiddleOf(Selectable choice)
    {
        var middle = choice.Transform.TransformPoint(new Vector3(choice.Rect.Rect.Center, 0));
        return new Vector2(middle.X, middle.Y);
    }
}
