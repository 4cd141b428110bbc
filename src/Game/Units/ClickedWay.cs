using Game.World;

namespace Game.Units;

/// <summary>
/// Whoever clicks on the ground or on something that stands there sends the hero to it. Stick and keys call him off.
/// </summary>
public sealed class ClickedWay(Stick stick, GameLoop loop) : IInitialize, ITick
{
    /// <summary>Units: what is so near lies behind him.</summary>
    private const float Near = 0.3f;

    /// <summary>Seconds in which he gets nearer to his goal, or looks for another way.</summary>
    private const float Patience = 0.4f;

    private const int MostTries = 4;

    /// <summary>From the middle of a mark that takes something: there he is well off it.</summary>
    internal const float Clear = 1.9f;

    /// <summary>So far from each other two clicks mean the same: a share of the picture's height.</summary>
    private const float Tremble = 0.03f;

    /// <summary>How fast he turns to what he was sent to, and for how many seconds.</summary>
    private const float Turn = 12, TurnSeconds = 0.5f;

    private readonly WalkableGround _ground = loop.Module<WalkableGround>();
    private readonly ClickTargets _targets = new(loop);
    private readonly Glimpses _glimpses = new(loop);
    private readonly NavigationPath _path = new();
    private readonly Holds _holds = new();

    private Glimpse[] _seen = [];
    private Vector3? _goal;
    private Vector3? _thing;
    private Vector3 _last;

    /// <summary>Where he was clicked to, on the screen, and until when one who clicks there again means the same.</summary>
    private (Vector2 Place, double End) _clicked;

    private float _nearest;
    private float _held;
    private int _tries;

    /// <summary>Null once he is steered elsewhere. It may be gone.</summary>
    public SceneComponent? Chosen { get; private set; }

    /// <summary>What he is sent to, or the place, until he is there.</summary>
    public Vector3? Target => _goal is null ? null : _thing ?? _goal;

    /// <summary>He stands, and goes on when all have let go of him.</summary>
    public bool IsHeld => _holds.Any;

    /// <summary>In the world, of length 1; null while he goes nowhere.</summary>
    public Vector3? Direction { get; private set; }

    public void Initialize()
    {
        // Until he lets go the camera may have moved on.
        stick.Pressed += () => _seen = _glimpses.Recall();
        stick.Clicked += Begin;
    }

    /// <summary>He stays for it where he is, and so does all that the player sees.</summary>
    public void Choose(TriggerZone mark) => (_goal, _thing, Chosen) = (null, null, mark);

    public IDisposable Hold() => _holds.Take();

    public void Tick()
    {
        _glimpses.Keep();
        var before = Direction;
        Direction = null;
        if (stick.Axes != default)
            (_goal, _thing, Chosen) = (null, null, null);
        // The camera comes back from what he has been sent to, and many people click on.
        if (IsHeld)
            _clicked.End = loop.Clock.UnscaledTime + Pointers.DoubleClick;
        if (IsHeld || loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        var place = hero.Transform.Position;
        if (_goal is { } goal)
            Direction = Lead(place, goal, before ?? default);
        else if (_thing is { } thing && (_held += loop.Clock.Delta) < TurnSeconds)
            Turning.Towards(hero.Transform, thing - place, Turn * loop.Clock.Delta);
        _last = place;
    }

    /// <summary>
    /// On a slow machine a step is long, and he may come past a corner or into another one. From there he looks for his way
    /// anew.
    /// </summary>
    private Vector3? Lead(Vector3 place, Vector3 goal, Vector3 before)
    {
        var near = MathF.Max(Near, Vector3.Distance(place, _last) * 0.6f);
        var way = ToNextCorner(place);
        var left = way.Length() + _path.LengthFrom(1);
        (_nearest, _held, _tries) = left < _nearest - Near / 4 ? (left, 0, 0) : (_nearest, _held + loop.Clock.Delta, _tries);
        if (_held > Patience)
            (_held, _tries) = (0, _tries + 1);
        else if (way.Length() > near && Vector3.Dot(way, before) >= 0)
            return Vector3.Normalize(way);
        Find(place, goal);
        way = ToNextCorner(place);
        if (_tries < MostTries && way.Length() + _path.LengthFrom(1) > near)
            return Vector3.Normalize(way);
        (_goal, _held) = (null, 0);
        return null;
    }

    private Vector3 ToNextCorner(Vector3 place) =>
        _path.Corners.Count > 1 ? (_path.Corners[1] - place) with { Y = 0 } : default;

    private void Find(Vector3 place, Vector3 goal) =>
        _ground.FindPath(place, goal, CharactersHelper.GetPathMaskWalkable, _path);

    private void Begin(Vector2 screen)
    {
        if (IsRepeated(screen))
            return;
        var marks = loop.Stage.FindAll<TriggerZone>().FindAll(static zone => zone.IsForHeroWhoStops);
        if (loop.Module<HeroOnStage>().Hero is not { } hero || _seen.Length == 0
            || _targets.Find(screen, _seen, marks) is not { } target)
            return;
        SetOut(hero.Transform.Position, target);
        _clicked = (screen, loop.Clock.UnscaledTime + Pointers.DoubleClick);
        // Who has clicked on something beside a price doesn't come to stand on it.
        if (target.Chosen is not TriggerZone && _path.Corners is [.., var end] && marks.Find(mark => mark.UseStopToActivateTimer
            && mark.Transform.Position != target.Place
            && Vector3.Distance(mark.Transform.Position, end) < Clear) is { } price)
        {
            var away = (end - price.Transform.Position) with { Y = 0 };
            _goal = price.Transform.Position + (away == default ? Vector3.UnitX : Vector3.Normalize(away)) * Clear;
            Find(hero.Transform.Position, _goal.Value);
        }
    }

    private bool IsRepeated(Vector2 screen) => _goal is not null && loop.Clock.UnscaledTime < _clicked.End
        && Vector2.Distance(screen, _clicked.Place) < Tremble * loop.Module<Screen>().Size.Y;

    private void SetOut(Vector3 place, ClickGoal target)
    {
        (_goal, _thing, Chosen) = (target.Place, target.Thing, target.Chosen);
        (_nearest, _held, _tries, _last) = (float.MaxValue, 0, 0, place);
        Find(place, target.Place);
    }
}
