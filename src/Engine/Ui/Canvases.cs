using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>All enabled canvases, from back to front. Paints them, and finds what the pointer hits.</summary>
public sealed class Canvases : LoopModule
{
    private readonly List<Canvas> _screenCanvases = [];
    private readonly List<Canvas> _worldCanvases = [];
    private readonly List<HidesUiBehind> _coveringScreens = [];
    private readonly CanvasPainter _painter = new();

    public ClickDelays ClickDelays { get; private set; } = null!;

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
    /// The frontmost object that takes the pointer at this screen point. Null if there is none, or if it ignores clicks at
    /// the moment. Canvases with a negative order only get what misses those in the world, although they are drawn in front
    /// of them.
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

    /// <summary>Whether this part of a screen is hidden by a <see cref="HidesUiBehind"/> in front of it.</summary>
    public bool IsHidden(SceneObject part)
    {
        if (FrontCoveringScreen is not { } coveringScreen)
            return false;

        return DrawOrderOf(HidesUiBehind.ScreenOf(part)).CompareTo(DrawOrderOf(coveringScreen.Screen)) < 0;

        (int, int) DrawOrderOf(SceneObject screen) =>
            (_screenCanvases.FindIndex(canvas => canvas.Object == screen.Parent), screen.SiblingIndex);
    }

    /// <summary>Paints all visible canvases.</summary>
    public void Paint(UiFrame frame, IGlyphSource glyphs)
    {
        SortWorld();
        _painter.Begin(frame, glyphs, Loop.Module<MainCamera>().View, Loop.Module<Screen>().Size,
            Loop.Module<FocusNavigator>().Focused);

        var firstScreen = FindFirstVisibleScreen();
        if (firstScreen is null)
        {
            foreach (var canvas in _worldCanvases)
                _painter.Paint(canvas, WorldAlpha);
        }

        var isHidden = firstScreen is not null;
        foreach (var canvas in _screenCanvases)
        {
            var isCanvasOfFirstScreen = firstScreen?.Parent == canvas.Object;
            isHidden &= !isCanvasOfFirstScreen;
            if (!isHidden)
                _painter.Paint(canvas, alpha: 1, isCanvasOfFirstScreen ? firstScreen : null);
        }

        frame.End();
    }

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
        ClickDelays = new ClickDelays(Loop);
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
        if (ClickDelays.IgnoresAnswers)
            return true;

        var isRepeatedClick = ClickDelays.IgnoresRepeatedClicks && Loop.Module<Pointers>().IsAtLastPress(point);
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

        // From the farthest to the nearest, and those that are always on top last.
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
}
