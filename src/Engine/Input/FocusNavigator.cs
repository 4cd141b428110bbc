using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Input;

/// <summary>
/// Moves the focus between controls with keyboard and gamepad: by arrows or stick within an open window, by Tab at any
/// time. The focused control is marked until the pointer moves.
/// </summary>
public sealed class FocusNavigator : LoopModule
{
    private const double FirstRepeatSeconds = 0.4;
    private const double NextRepeatSeconds = 0.13;

    /// <summary>Distance of the stick from its centre, from 0 to 1, above which it moves the focus.</summary>
    private const float StickThreshold = 0.6f;

    /// <summary>Fraction of its range by which an arrow key moves a slider.</summary>
    private const float SliderStep = 0.1f;

    private readonly HashSet<Key> _previousKeys = [];

    /// <summary>
    /// What was selected in windows that another one has replaced. They may open again when that one closes.
    /// </summary>
    private readonly Dictionary<FocusScope, Selectable> _focusInReplacedWindows = [];

    /// <summary>The last press of Enter or Escape.</summary>
    private (Key Key, double Time) _lastAnswer = (default, double.NegativeInfinity);

    /// <summary>Unscaled time at which a window has last opened or closed.</summary>
    private double _lastWindowChange = double.NegativeInfinity;

    private Vector2 _previousPointer;
    private Vector2 _previousDirection;
    private double _nextRepeatTime;
    private bool _wasConfirmDown;
    private bool _wasCancelDown;
    private Selectable? _focusedOutsideWindows;

    /// <summary>Whether the player has last used Tab or Enter to press buttons, and not the pointer.</summary>
    private bool _usesKeys;

    /// <summary>Raised by Escape if no window is open.</summary>
    public event Action? Escaped;

    /// <summary>Whether a window or text field uses keyboard and gamepad. If not, they move the hero.</summary>
    public bool CapturesKeys => Scopes.Exists(static scope => !scope.AllowsWalking) || IsTyping;

    /// <summary>Whether a window is open that the player can't ignore. Those that are fading out don't count.</summary>
    public bool NeedsAnswer => Scopes.Exists(static scope => scope is { AllowsWalking: false, IsClosing: false });

    /// <summary>Whether any window is open.</summary>
    public bool HasWindow => Scopes.Count > 0;

    /// <summary>
    /// The control with the focus, or null once the pointer has moved. Each window has its own, so that the button that
    /// opened a window has the focus again when it closes.
    /// </summary>
    public Selectable? Focused
    {
        get => LastFocused is { IsShown: true } shown ? shown : null;
        private set
        {
            if (HasWindow)
                Scopes[^1].Focused = value;
            else
                _focusedOutsideWindows = value;
        }
    }

    /// <summary>Like <see cref="Focused"/>, but also a control that is hidden by now.</summary>
    private Selectable? LastFocused => HasWindow ? Scopes[^1].Focused : _focusedOutsideWindows;

    /// <summary>Whether Enter or Escape could now be the second press of two.</summary>
    internal bool HasJustAnswered => Loop.Clock.UnscaledTime < _lastAnswer.Time + Pointers.DoubleClickSeconds;

    private List<FocusScope> Scopes { get; } = [];

    private bool IsTyping => Loop.Module<Pointers>().Selected is { } selected
        && selected.Get<TextInput>() is { IsRunning: true };

    /// <summary>Gives a window that has just opened the focus.</summary>
    /// <returns>False if the window comes back, with its selection, after another one had replaced it.</returns>
    internal bool Add(FocusScope scope)
    {
        Scopes.Add(scope);
        _lastWindowChange = Loop.Clock.UnscaledTime;
        if (!_focusInReplacedWindows.Remove(scope, out var focused))
            return true;

        scope.Focused = focused;
        return false;
    }

    internal void Remove(FocusScope scope)
    {
        Scopes.Remove(scope);
        _lastWindowChange = Loop.Clock.UnscaledTime;
        if (scope is { IsClosing: false, Focused: { } focused })
            _focusInReplacedWindows[scope] = focused;
    }

    protected override void OnAttached()
    {
        // Registered first, so that clicks are handled before keys.
        Loop.Module<Pointers>();
        Loop.On(LoopPhase.Continue, Read);
    }

    private void Read()
    {
        var input = Loop.Module<InputDevices>().Now;
        var pointers = Loop.Module<Pointers>();
        if (pointers.Position != _previousPointer || pointers.IsHeld)
            ForgetFocus();
        _previousPointer = pointers.Position;

        // A destroyed control would keep its whole level in memory.
        if (!_focusedOutsideWindows.Exists())
            _focusedOutsideWindows = null;
        if (!HasWindow)
            _focusInReplacedWindows.Clear();

        if (IsTyping)
            ReadTab(input);
        else
            ReadKeys(input);

        _previousKeys.Clear();
        _previousKeys.UnionWith(input.KeysDown);
        _wasConfirmDown = input.PadConfirm;
        _wasCancelDown = input.PadCancel;
    }

    private void ForgetFocus()
    {
        _focusedOutsideWindows = null;
        _usesKeys = false;
        Scopes.ForEach(static scope => scope.Focused = null);
        _focusInReplacedWindows.Clear();
    }

    private void ReadTab(InputFrame input)
    {
        if (JustPressed(input, Key.Tab))
            FocusNext(input.KeysDown.Contains(Key.Shift) ? -1 : 1);
    }

    private void ReadKeys(InputFrame input)
    {
        var direction = input.PadStick.Length() > StickThreshold ? input.PadStick : input.Arrows;
        if (CapturesKeys)
        {
            Move(direction);
        }
        else
        {
            // A direction that is still held when a window opens was meant for the hero, so it never selects anything
            // there.
            _previousDirection = direction;
            _nextRepeatTime = double.PositiveInfinity;
            if (direction != Vector2.Zero)
                Focused = null;
        }

        ReadTab(input);

        var confirms = JustPressed(input, Key.Enter)
            || JustPressed(input, Key.Space)
            || (input.PadConfirm && !_wasConfirmDown);
        if (confirms || JustPressed(input, Key.Tab))
            _usesKeys = true;

        var isNewWindow = Loop.Module<Canvases>().ClickDelays.IgnoresAnswers;
        if (!isNewWindow)
            FocusDefaultButton();

        if (confirms)
        {
            var isRepeated = RegisterAnswer(Key.Enter);
            if (!isRepeated && !isNewWindow)
                (Focused ?? FindDefaultButton())?.Confirm();
        }

        var cancels = JustPressed(input, Key.Escape) || (input.PadCancel && !_wasCancelDown);
        if (cancels)
        {
            var isRepeated = RegisterAnswer(Key.Escape);
            Cancel(isNewWindow, isRepeated);
        }
    }

    /// <param name="isNewWindow">Whether the player may not have seen the open window yet.</param>
    /// <param name="isRepeated">Whether he may have meant a window that has closed already.</param>
    private void Cancel(bool isNewWindow, bool isRepeated)
    {
        // A window that is fading out no longer needs the key, so it closes the next one.
        if (Scopes.FindLast(static scope => !scope.IsClosing)?.Cancel is { } cancel)
        {
            // Cancelling is harmless, so the key is only ignored if both reasons apply.
            if (!isNewWindow || !isRepeated)
                cancel.Confirm();
        }
        else if (!isNewWindow && !isRepeated)
        {
            // Without a cancel button, the key presses the default button, which may cost something.
            if (HasWindow)
                FindDefaultButton()?.Confirm();
            else
                Escaped?.Invoke();
        }
    }

    /// <summary>
    /// Remembers a press of Enter or Escape. Returns whether this may be the second press of the key that has just
    /// opened or closed a window: many players press everything twice.
    /// </summary>
    private bool RegisterAnswer(Key key)
    {
        var isRepeated = _lastAnswer.Key == key && HasJustAnswered
            && Loop.Clock.UnscaledTime < _lastWindowChange + Pointers.DoubleClickSeconds;
        _lastAnswer = (key, Loop.Clock.UnscaledTime);
        return isRepeated;
    }

    /// <summary>
    /// Gives the focus to the default button of a window that has just opened. Otherwise, players without a mouse would
    /// only find out what Enter does by pressing it, and some of these buttons cost something.
    /// </summary>
    private void FocusDefaultButton()
    {
        if (!_usesKeys || !HasWindow || !CapturesKeys || Scopes[^1].HasHadFocus)
            return;

        var button = GetChoices().FindLast(static choice => choice.IsDefaultButton);
        if (button is not null)
            Focus(button);
    }

    /// <summary>Returns the frontmost default button.</summary>
    private Selectable? FindDefaultButton() =>
        GetChoices(includesUnfocusable: true).FindLast(static choice => choice.IsDefaultButton);

    private bool JustPressed(InputFrame input, Key key) => input.KeysDown.Contains(key) && !_previousKeys.Contains(key);

    private void Move(Vector2 direction)
    {
        var now = Loop.Clock.UnscaledTime;

        // A new direction differs by more than about 60 degrees, since a stick that is held always wobbles.
        var isNewDirection = Vector2.Dot(direction, _previousDirection) <= 0.5f * direction.Length();
        _previousDirection = direction;
        if (direction == Vector2.Zero || (!isNewDirection && now < _nextRepeatTime))
            return;

        _nextRepeatTime = now + (isNewDirection ? FirstRepeatSeconds : NextRepeatSeconds);
        if (Focused is Slider slider && MathF.Abs(direction.X) > MathF.Abs(direction.Y))
        {
            slider.Fill += MathF.CopySign(SliderStep, direction.X);
            return;
        }

        var choices = GetChoices();
        if (Focused is not { } focused)
        {
            Focus(FindStart(choices));
            return;
        }

        // The last entries of a list may have nothing to select, such as goods that are still locked. The list then
        // scrolls before the focus leaves it.
        var nextChoice = FocusSearch.FindNext(focused, direction, choices);
        var list = FocusSearch.ListOf(focused);
        if (list is not null && (nextChoice is null || FocusSearch.ListOf(nextChoice) != list))
        {
            var hasScrolled = list.Scroll(direction);
            if (hasScrolled)
                return;
        }

        if (nextChoice is not null)
            Focus(nextChoice);
        else
            ScrollPlainList(direction, choices);
    }

    /// <summary>Scrolls the list of the window in which there is nothing to select, if it has one.</summary>
    private void ScrollPlainList(Vector2 direction, List<Selectable> choices)
    {
        var lists = Scopes[^1].Object.GetAllInChildren<ScrollView>();
        var plainList = lists.Find(list => !choices.Exists(choice => FocusSearch.ListOf(choice) == list));
        plainList?.Scroll(direction);
    }

    /// <summary>
    /// Returns the control nearest to the one that had the focus and has disappeared, or else the first one.
    /// </summary>
    private Selectable? FindStart(List<Selectable> choices)
    {
        if (LastFocused is null)
            return choices.FirstOrDefault();

        var lastCenter = LastFocused.Rect.WorldBounds.Center;
        return choices.MinBy(choice => Vector2.Distance(choice.Rect.WorldBounds.Center, lastCenter));
    }

    /// <param name="step">1 for the next control, -1 for the previous one.</param>
    private void FocusNext(int step)
    {
        var choices = GetChoices();
        if (choices.Count == 0)
            return;

        if (!HasWindow)
            choices = FocusChoices.SortOutsideWindows(Loop, choices);

        if (Focused is not null)
        {
            var index = choices.IndexOf(Focused) + step;
            Focus(choices[(index + choices.Count) % choices.Count]);
        }
        else
        {
            Focus(step > 0 ? FindStart(choices) : choices[^1]);
        }
    }

    private void Focus(Selectable? choice)
    {
        Focused = choice;
        if (choice is null)
            return;

        Loop.Module<Pointers>().Select(choice.Object);
        FocusSearch.ListOf(choice)?.Reveal(choice.Rect);
    }

    /// <summary>Returns the controls of the open window or, if there is none, of the world and the screen.</summary>
    private List<Selectable> GetChoices(bool includesUnfocusable = false) =>
        FocusChoices.Find(Loop, HasWindow ? Scopes[^1] : null, Focused, includesUnfocusable);
}
