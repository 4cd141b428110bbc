using Engine.Cameras;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui.Painting;

namespace Engine.Ui;

/// <summary>All canvases that can be seen, from the rearmost to the foremost.</summary>
public sealed class Canvases : LoopModule
{
    /// <summary>Nobody reads and aims faster.</summary>
    private const double SecondsToSettle = 1.0 / 3;

    /// <summary>
    /// By then whoever heads for a place in the world has seen that a price has come there, and means it if he goes on.
    /// </summary>
    private const double SecondsToNotice = 0.7;

    /// <summary>By then even who clicks without a pause has seen what came of it.</summary>
    private const double SecondsToSee = 1.5;

    /// <summary>A slow machine has to have shown it first.</summary>
    private const int FramesToSettle = 3;

    private readonly List<Canvas> _screen = [];
    private readonly List<Canvas> _world = [];
    private readonly List<Alone> _alone = [];
    private readonly CanvasPainter _painter = new();

    private (double Time, long Frame) _settled, _decided;
    private double _seen;

    /// <summary>Seconds for which there was something to see: a window that takes long to open isn't seen meanwhile.</summary>
    private double _shownFor;

    /// <summary>
    /// A window has just opened or closed. Whoever presses something now has meant what was there before, so buttons don't
    /// feel it. He may walk on.
    /// </summary>
    public bool IsSettling => IsBefore(_settled);

    /// <summary>Something has just been bought, and whoever pays now has only clicked twice.</summary>
    internal bool IsPriceNew => IsBefore(_decided);

    /// <summary>Of all signs in the world: they step back where only the view matters.</summary>
    public float WorldAlpha { get; set; } = 1;

    /// <summary>The player looks at something before it.</summary>
    internal bool IsWorldBlurred => Foremost is { BlursWorld: true };

    internal IReadOnlyList<Canvas> OnScreen => _screen;

    internal IReadOnlyList<Canvas> InWorld => _world;

    private Alone? Foremost => _alone.FindLast(static window => window.IsSeen);

    /// <summary>
    /// The foremost object that catches the pointer at this point of the screen. Canvases of a negative order get what
    /// not even the signs of the world want.
    /// </summary>
    public SceneObject? ObjectAt(Vector2 point)
    {
        var behind = _screen.TakeWhile(static canvas => canvas.Order < 0).Count();
        SortWorld();
        var found = Find(_screen, behind, _screen.Count, point) ?? Find(_world, 0, _world.Count, point);
        if (found is null)
            return Find(_screen, 0, behind, point);
        return IsSettling || (Foremost is null && IsUnnoticedPrice(found)) ? null : found;
    }

    /// <summary>Nobody sees this part of a screen, as something before it is <see cref="Alone"/>.</summary>
    public bool IsHidden(SceneObject part)
    {
        return Foremost is { } alone && Place(Alone.ScreenOf(part)).CompareTo(Place(alone.Screen)) < 0;

        (int, int) Place(SceneObject screen) =>
            (_screen.FindIndex(canvas => canvas.Object == screen.Parent), screen.SiblingIndex);
    }

    /// <summary>Also for buttons that mean something else from now on.</summary>
    public void Settle() => _settled = After(SecondsToSettle);

    /// <summary>After a purchase: whatever costs nothing goes on feeling each press.</summary>
    public void SettlePrice() => (_decided, _seen) = (After(Pointers.DoubleClick), _shownFor + SecondsToSee);

    /// <summary>Somebody clicks on and on in one place: for a while all of it belongs to the first click.</summary>
    internal void RestOn()
    {
        if (IsPriceNew && _shownFor < _seen)
            _decided = After(Pointers.DoubleClick);
    }

    /// <summary>Fills the frame with everything that is seen now.</summary>
    public void Paint(UiFrame frame, IGlyphSource glyphs)
    {
        SortWorld();
        _painter.Begin(frame, glyphs, Loop.Module<MainCamera>().View, Loop.Module<Screen>().Size,
            Loop.Module<FocusNavigator>().Marked);
        var alone = Foremost?.Screen;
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

    /// <summary>From now on something is there that can be pressed.</summary>
    internal (double Time, long Frame) Notice() => After(SecondsToNotice);

    internal void Add(Alone screen)
    {
        _alone.Add(screen);
    }

    internal void Remove(Alone screen)
    {
        _alone.Remove(screen);
    }

    internal void Add(Canvas canvas)
    {
        (canvas.IsInWorld ? _world : _screen).Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas) => (canvas.IsInWorld ? _world : _screen).Remove(canvas);

    internal void Sort()
    {
        // Few canvases, and those of the same order must stay as they were: an insertion sort does both.
        for (var i = 1; i < _screen.Count; i++)
        {
            var canvas = _screen[i];
            var to = i;
            for (; to > 0 && _screen[to - 1].Order > canvas.Order; to--)
                _screen[to] = _screen[to - 1];
            _screen[to] = canvas;
        }
    }

    protected override void OnAttached()
    {
        // What can be seen can be touched.
        Loop.Module<Pointers>();
        Loop.Module<FocusNavigator>();
        Loop.On(LoopPhase.Continue, () => _shownFor += Math.Min(Loop.Clock.UnscaledDelta, Clock.LongestDelta));
        Loop.Module<Screen>().Changed += () =>
        {
            foreach (var canvas in _screen)
                canvas.FitScreen();
        };
    }

    /// <summary>
    /// It has come just now where somebody clicks who plays, and isn't in a window: he wants to walk there, and not to pay.
    /// </summary>
    private static bool IsUnnoticedPrice(SceneObject found)
    {
        var isNew = false;
        Selectable? button = null;
        for (var at = found; at is not null; at = at.Parent)
        {
            if (at.Get<FocusScope>() is not null)
                return false;
            button ??= at.Get<Selectable>();
            isNew |= at.Get<FadeGroup>() is { HasJustCome: true };
        }

        return button is { Pays: true } && (isNew || button.HasJustCome);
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
            canvas.Depth = canvas.IsBeforeAll ? float.MinValue : Vector3.Dot(canvas.Transform.Position, forward);
        _world.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
    }

    private (double Time, long Frame) After(double seconds) =>
        (_shownFor + seconds, Loop.Clock.Frame + FramesToSettle);

    internal bool IsBefore((double Time, long Frame) end) =>
        _shownFor < end.Time || Loop.Clock.Frame < end.Frame;
}
