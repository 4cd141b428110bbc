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
    /// <summary>For this time after a window has opened or closed, clicks are ignored.</summary>
    private const double WindowClickDelaySeconds = 1.0 / 3;

    /// <summary>
    /// For this time after a pay button has appeared in the world, it ignores clicks: the player was about to walk
    /// there, not to buy.
    /// </summary>
    private const double NewButtonClickDelaySeconds = 0.7;

    /// <summary>Continued clicking after a purchase keeps pay buttons locked for no longer than this.</summary>
    private const double MaxPriceLockSeconds = 1.5;

    /// <summary>All these delays also last this many frames: a slow machine may not have drawn the change earlier.</summary>
    private const int MinDelayFrames = 3;

    private readonly List<Canvas> _screen = [];
    private readonly List<Canvas> _world = [];
    private readonly List<HidesUiBehind> _alone = [];
    private readonly CanvasPainter _painter = new();

    private (double Time, long Frame) _settledAt, _repetitionEnd, _priceLockEnd;
    private double _priceLockLimit;

    /// <summary>
    /// Unscaled time in seconds, with long frames shortened: a delay must not pass while a slow window is still
    /// opening.
    /// </summary>
    private double _time;

    /// <summary>
    /// A window has just opened or closed, so buttons ignore clicks, at least where the player has clicked last. Clicks
    /// that miss all buttons still make the hero walk, unless they repeat a click on a button.
    /// </summary>
    public bool IgnoresClicks => IgnoresAnswers || IsBefore(_repetitionEnd);

    /// <summary>The player hasn't seen yet what a click or a key would press.</summary>
    internal bool IgnoresAnswers => IsBefore(_settledAt);

    /// <summary>Something has just been bought, so pay buttons ignore clicks: many players double-click everything.</summary>
    internal bool ArePayButtonsLocked => IsBefore(_priceLockEnd);

    /// <summary>Opacity of all canvases in the world. Camera flights set it to 0 to hide them.</summary>
    public float WorldAlpha { get; set; } = 1;

    /// <summary>
    /// Whether the controls in the world can't be used. They are beside the hero, so this is set while the camera shows
    /// something else: with the keyboard, the player would press what he doesn't see.
    /// </summary>
    public bool IsWorldLocked { get; set; }

    internal bool IsWorldBlurred => Foremost is { BlursWorld: true };

    internal IReadOnlyList<Canvas> OnScreen => _screen;

    internal IReadOnlyList<Canvas> InWorld => _world;

    private HidesUiBehind? Foremost => _alone.FindLast(static window => window.IsSeen);

    /// <summary>
    /// The frontmost object that takes the pointer at this screen point. Canvases with a negative order are behind
    /// those in the world.
    /// </summary>
    public SceneObject? ObjectAt(Vector2 point)
    {
        var behind = _screen.TakeWhile(static canvas => canvas.Order < 0).Count();
        SortWorld();
        var found = Find(_screen, behind, _screen.Count, point) ?? Find(_world, 0, _world.Count, point);
        if (found is null)
            return Find(_screen, 0, behind, point);

        return IgnoresAnswers || (IsBefore(_repetitionEnd) && Loop.Module<Pointers>().IsAtLastPress(point))
            || (Foremost is null && IsNewPayButton(found)) ? null : found;
    }

    /// <summary>Whether this part of a screen is hidden by an <see cref="HidesUiBehind"/> in front of it.</summary>
    public bool IsHidden(SceneObject part)
    {
        return Foremost is { } alone && Place(HidesUiBehind.ScreenOf(part)).CompareTo(Place(alone.Screen)) < 0;

        (int, int) Place(SceneObject screen) =>
            (_screen.FindIndex(canvas => canvas.Object == screen.Parent), screen.SiblingIndex);
    }

    /// <summary>
    /// Ignores clicks on buttons for a moment. To be called when a window opens, or when a button changes its meaning.
    /// </summary>
    public void IgnoreClicks() => _settledAt = After(WindowClickDelaySeconds);

    /// <summary>
    /// To be called when a window has closed, or comes back. If the player has just done this, he knows what he sees now. Only
    /// a second click in the same place is ignored then, since many players double-click everything.
    /// </summary>
    internal void IgnoreRepeatedClicks()
    {
        if (Loop.Module<Pointers>().HasJustPressed || Loop.Module<FocusNavigator>().HasJustAnswered)
            _repetitionEnd = After(WindowClickDelaySeconds);
        else
            IgnoreClicks();
    }

    /// <summary>Locks all pay buttons for a moment after a purchase.</summary>
    public void LockPayButtons()
    {
        _priceLockEnd = After(Pointers.DoubleClickSeconds);
        _priceLockLimit = _time + MaxPriceLockSeconds;
    }

    /// <summary>Keeps pay buttons locked while the player continues to click in one place after a purchase.</summary>
    internal void ExtendPayLock()
    {
        if (ArePayButtonsLocked && _time < _priceLockLimit)
            _priceLockEnd = After(Pointers.DoubleClickSeconds);
    }

    /// <summary>Paints all visible canvases.</summary>
    public void Paint(UiFrame frame, IGlyphSource glyphs)
    {
        SortWorld();
        _painter.Begin(frame, glyphs, Loop.Module<MainCamera>().View, Loop.Module<Screen>().Size,
            Loop.Module<FocusNavigator>().Focused);

        // A window stays visible until another one in front of it has faded in, or the world would flash up between them.
        var alone = Foremost is null ? null : (_alone.FindLast(static window => window.ReplacesUiBehind)
            ?? _alone.Find(static window => window.IsDrawn))?.Screen;
        foreach (var canvas in _world)
        {
            if (alone is null)
                _painter.Paint(canvas, WorldAlpha);
        }

        var isHidden = alone is not null;
        foreach (var canvas in _screen)
        {
            var isItsCanvas = alone?.Parent == canvas.Object;
            isHidden &= !isItsCanvas;
            if (!isHidden)
                _painter.Paint(canvas, 1, isItsCanvas ? alone : null);
        }

        frame.End();
    }

    /// <summary>Time until which a pay button that appears now ignores clicks.</summary>
    internal (double Time, long Frame) Notice() => After(NewButtonClickDelaySeconds);

    internal void Add(HidesUiBehind screen)
    {
        _alone.Add(screen);
    }

    internal void Remove(HidesUiBehind screen)
    {
        _alone.Remove(screen);
    }

    internal void Add(Canvas canvas)
    {
        (canvas.IsInWorld ? _world : _screen).Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas) => (canvas.IsInWorld ? _world : _screen).Remove(canvas);

    internal void Sort() => Sort(_screen, static (a, b) => a.Order.CompareTo(b.Order));

    protected override void OnAttached()
    {
        // Modules are created when they are first asked for: without these, the UI would get no input.
        Loop.Module<Pointers>();
        Loop.Module<FocusNavigator>();
        Loop.On(LoopPhase.Continue, () => _time += Math.Min(Loop.Clock.UnscaledDelta, Clock.MaxDelta));
        Loop.Module<Screen>().Changed += () =>
        {
            foreach (var canvas in _screen)
                canvas.FitScreen();
        };
    }

    /// <summary>
    /// Whether this is a pay button outside all windows that has only just appeared: the player wants to walk there,
    /// not to buy.
    /// </summary>
    private static bool IsNewPayButton(SceneObject found)
    {
        var isNew = false;
        Selectable? button = null;
        for (var at = found; at is not null; at = at.Parent)
        {
            if (at.Get<FocusScope>() is not null)
                return false;

            button ??= at.Get<Selectable>();
            isNew |= at.Get<FadeGroup>() is { HasJustAppeared: true };
        }

        return button is { IsPayButton: true } && (isNew || button.HasJustAppeared);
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
        if (_world.Count < 2)
            return;

        var view = Loop.Module<MainCamera>().View;
        var forward = Vector3.Transform(Vector3.UnitZ, view.Rotation);
        foreach (var canvas in _world)
            canvas.Depth = Vector3.Dot(canvas.Transform.Position, forward);
        Sort(_world, static (a, b) => (a.IsAlwaysOnTop, b.Depth).CompareTo((b.IsAlwaysOnTop, a.Depth)));
    }

    /// <summary>
    /// An insertion sort, because it keeps the sequence of equal canvases. Otherwise, a click could reach another one than
    /// was drawn in front.
    /// </summary>
    private static void Sort(List<Canvas> canvases, Comparison<Canvas> compare)
    {
        for (var i = 1; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            var to = i;
            for (; to > 0 && compare(canvases[to - 1], canvas) > 0; to--)
                canvases[to] = canvases[to - 1];
            canvases[to] = canvas;
        }
    }

    private (double Time, long Frame) After(double seconds) =>
        (_time + seconds, Loop.Clock.Frame + MinDelayFrames);

    internal bool IsBefore((double Time, long Frame) end) =>
        _time < end.Time || Loop.Clock.Frame < end.Frame;
}
