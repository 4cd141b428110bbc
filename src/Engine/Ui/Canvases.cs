using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>
/// All enabled canvases, from back to front. Paints them, and finds what the pointer hits. Clicks are ignored for a
/// moment after the UI has changed under the pointer, as they were aimed at what was there before.
/// </summary>
public sealed class Canvases : LoopModule
{
    /// <summary>Time for which clicks are ignored after a window has opened or closed.</summary>
    private const double WindowClickDelaySeconds = 1.0 / 3;

    /// <summary>
    /// Time for which a pay button that has appeared in the world ignores clicks: the player was about to walk there,
    /// not to buy.
    /// </summary>
    private const double NewButtonClickDelaySeconds = 0.7;

    /// <summary>Longest time for which continued clicking after a purchase keeps pay buttons locked.</summary>
    private const double MaxPriceLockSeconds = 1.5;

    /// <summary>
    /// Number of frames that each of these delays lasts at least: a slow machine may not have drawn the change earlier.
    /// </summary>
    private const int MinDelayFrames = 3;

    private readonly List<Canvas> _screenCanvases = [];
    private readonly List<Canvas> _worldCanvases = [];
    private readonly List<HidesUiBehind> _coveringScreens = [];
    private readonly CanvasPainter _painter = new();

    private (double Time, long Frame) _clickDelayEnd;
    private (double Time, long Frame) _repeatedClickDelayEnd;
    private (double Time, long Frame) _priceLockEnd;
    private double _priceLockLimit;

    /// <summary>
    /// Unscaled time in seconds, with long frames shortened: a delay must not pass while a slow window is still
    /// opening.
    /// </summary>
    private double _time;

    /// <summary>
    /// Whether buttons ignore clicks because a window has just opened or closed, at least where the player has clicked
    /// last. Clicks that miss all buttons still make the hero walk, unless they repeat a click on a button.
    /// </summary>
    public bool IgnoresClicks => IgnoresAnswers || IsBefore(_repeatedClickDelayEnd);

    /// <summary>Whether the player hasn't seen yet what a click or a key would press.</summary>
    internal bool IgnoresAnswers => IsBefore(_clickDelayEnd);

    /// <summary>
    /// Whether pay buttons ignore clicks because something has just been bought: many players double-click everything.
    /// </summary>
    internal bool ArePayButtonsLocked => IsBefore(_priceLockEnd);

    /// <summary>Opacity of all canvases in the world. Camera flights set it to 0 to hide them.</summary>
    public float WorldAlpha { get; set; } = 1;

    /// <summary>
    /// Whether the controls in the world can't be used. They are beside the hero, so this is set while the camera shows
    /// something else. Otherwise, the player could press with the keyboard what he doesn't see.
    /// </summary>
    public bool IsWorldLocked { get; set; }

    internal bool IsWorldBlurred => FrontCoveringScreen is { BlursWorld: true };

    internal IReadOnlyList<Canvas> OnScreen => _screenCanvases;

    internal IReadOnlyList<Canvas> InWorld => _worldCanvases;

    private HidesUiBehind? FrontCoveringScreen => _coveringScreens.FindLast(static window => window.IsVisible);

    /// <summary>
    /// The frontmost object that takes the pointer at this screen point. Canvases with a negative order are behind
    /// those in the world.
    /// </summary>
    public SceneObject? ObjectAt(Vector2 point)
    {
        var countBehindWorld = _screenCanvases.TakeWhile(static canvas => canvas.Order < 0).Count();
        SortWorld();
        var hitObject = Find(_screenCanvases, countBehindWorld, _screenCanvases.Count, point)
            ?? Find(_worldCanvases, 0, _worldCanvases.Count, point);
        if (hitObject is null)
            return Find(_screenCanvases, 0, countBehindWorld, point);

        return IgnoresClickOn(hitObject, point) ? null : hitObject;
    }

    /// <summary>Whether this part of a screen is hidden by an <see cref="HidesUiBehind"/> in front of it.</summary>
    public bool IsHidden(SceneObject part)
    {
        if (FrontCoveringScreen is not { } coveringScreen)
            return false;

        return DrawOrderOf(HidesUiBehind.ScreenOf(part)).CompareTo(DrawOrderOf(coveringScreen.Screen)) < 0;

        (int, int) DrawOrderOf(SceneObject screen) =>
            (_screenCanvases.FindIndex(canvas => canvas.Object == screen.Parent), screen.SiblingIndex);
    }

    /// <summary>
    /// Ignores clicks on buttons for a moment. To be called when a window opens, or when a button changes its meaning.
    /// </summary>
    public void IgnoreClicks() => _clickDelayEnd = GetDelayEnd(WindowClickDelaySeconds);

    /// <summary>
    /// Ignores clicks for a moment after a window has closed, or comes back. If the player has just done this, he knows
    /// what he sees now. Only a second click in the same position is ignored then, since many players double-click
    /// everything.
    /// </summary>
    internal void IgnoreRepeatedClicks()
    {
        if (Loop.Module<Pointers>().HasJustPressed || Loop.Module<FocusNavigator>().HasJustAnswered)
            _repeatedClickDelayEnd = GetDelayEnd(WindowClickDelaySeconds);
        else
            IgnoreClicks();
    }

    /// <summary>Locks all pay buttons for a moment after a purchase.</summary>
    public void LockPayButtons()
    {
        _priceLockEnd = GetDelayEnd(Pointers.DoubleClickSeconds);
        _priceLockLimit = _time + MaxPriceLockSeconds;
    }

    /// <summary>
    /// Keeps pay buttons locked while the player continues to click in one position after a purchase.
    /// </summary>
    internal void ExtendPayLock()
    {
        if (ArePayButtonsLocked && _time < _priceLockLimit)
            _priceLockEnd = GetDelayEnd(Pointers.DoubleClickSeconds);
    }

    /// <summary>Paints all visible canvases.</summary>
    public void Paint(UiFrame frame, IGlyphSource glyphs)
    {
        SortWorld();
        _painter.Begin(frame, glyphs, Loop.Module<MainCamera>().View, Loop.Module<Screen>().Size,
            Loop.Module<FocusNavigator>().Focused);

        var firstScreen = FindFirstVisibleScreen();
        foreach (var canvas in _worldCanvases)
        {
            if (firstScreen is null)
                _painter.Paint(canvas, WorldAlpha);
        }

        var isHidden = firstScreen is not null;
        foreach (var canvas in _screenCanvases)
        {
            var isCanvasOfFirstScreen = firstScreen?.Parent == canvas.Object;
            isHidden &= !isCanvasOfFirstScreen;
            if (!isHidden)
                _painter.Paint(canvas, 1, isCanvasOfFirstScreen ? firstScreen : null);
        }

        frame.End();
    }

    /// <summary>Time until which a pay button that appears now ignores clicks.</summary>
    internal (double Time, long Frame) GetNewButtonDelayEnd() => GetDelayEnd(NewButtonClickDelaySeconds);

    /// <summary>Whether a delay hasn't ended yet.</summary>
    internal bool IsBefore((double Time, long Frame) end) =>
        _time < end.Time || Loop.Clock.Frame < end.Frame;

    internal void Add(HidesUiBehind screen) => _coveringScreens.Add(screen);

    internal void Remove(HidesUiBehind screen) => _coveringScreens.Remove(screen);

    internal void Add(Canvas canvas)
    {
        (canvas.IsInWorld ? _worldCanvases : _screenCanvases).Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas) => (canvas.IsInWorld ? _worldCanvases : _screenCanvases).Remove(canvas);

    internal void Sort() => Sort(_screenCanvases, static (a, b) => a.Order.CompareTo(b.Order));

    protected override void OnAttached()
    {
        // Modules are created when they are first asked for: without these, the UI would get no input.
        Loop.Module<Pointers>();
        Loop.Module<FocusNavigator>();
        Loop.On(LoopPhase.Continue, () => _time += Math.Min(Loop.Clock.UnscaledDelta, Clock.MaxDelta));
        Loop.Module<Screen>().Changed += () =>
        {
            foreach (var canvas in _screenCanvases)
                canvas.FitScreen();
        };
    }

    /// <summary>
    /// Whether this is a pay button outside all windows that has only just appeared: the player wants to walk there,
    /// not to buy.
    /// </summary>
    private static bool IsNewPayButton(SceneObject hitObject)
    {
        var isNew = false;
        Selectable? button = null;
        for (var target = hitObject; target is not null; target = target.Parent)
        {
            if (target.Get<FocusScope>() is not null)
                return false;

            button ??= target.Get<Selectable>();
            isNew |= target.Get<FadeGroup>() is { HasJustAppeared: true };
        }

        return button is { IsPayButton: true } && (isNew || button.HasJustAppeared);
    }

    /// <returns>The screen that hides everything behind it, or null if nothing is hidden.</returns>
    private SceneObject? FindFirstVisibleScreen()
    {
        if (FrontCoveringScreen is null)
            return null;

        // A window stays visible until another one in front of it has faded in, or the world would flash up between
        // them.
        var coveringScreen = _coveringScreens.FindLast(static window => window.ReplacesUiBehind)
            ?? _coveringScreens.Find(static window => window.IsDrawn);
        return coveringScreen?.Screen;
    }

    private bool IgnoresClickOn(SceneObject hitObject, Vector2 point)
    {
        if (IgnoresAnswers)
            return true;

        var isRepeatedClick = IsBefore(_repeatedClickDelayEnd) && Loop.Module<Pointers>().IsAtLastPress(point);
        return isRepeatedClick || (FrontCoveringScreen is null && IsNewPayButton(hitObject));
    }

    private static SceneObject? Find(List<Canvas> canvases, int from, int to, Vector2 point)
    {
        for (var i = to - 1; i >= from; i--)
        {
            if (PointerSearch.Find(canvases[i], point) is { } found)
                return found;
        }

        return null;
    }

    private void SortWorld()
    {
        if (_worldCanvases.Count < 2)
            return;

        var view = Loop.Module<MainCamera>().View;
        var forward = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        foreach (var canvas in _worldCanvases)
            canvas.Depth = Vector3.Dot(canvas.Transform.Position, forward);

        Sort(_worldCanvases, static (a, b) => (a.IsAlwaysOnTop, b.Depth).CompareTo((b.IsAlwaysOnTop, a.Depth)));
    }

    /// <summary>
    /// Sorts by insertion, because that keeps the sequence of equal canvases. Otherwise, a click could reach another
    /// one than was drawn in front.
    /// </summary>
    private static void Sort(List<Canvas> canvases, Comparison<Canvas> compare)
    {
        for (var i = 1; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            var index = i;
            for (; index > 0 && compare(canvases[index - 1], canvas) > 0; index--)
                canvases[index] = canvases[index - 1];
            canvases[index] = canvas;
        }
    }

    private (double Time, long Frame) GetDelayEnd(double seconds) =>
        (_time + seconds, Loop.Clock.Frame + MinDelayFrames);
}
