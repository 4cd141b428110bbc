using Content.Clips;
using Content.Units;
using Game.Units;
using Game.World;

namespace Content.Levels;

/// <summary>
/// Companions of the hero on the home island. First his dog joins him, then a child for a while, then the dog again, and so
/// on.
/// </summary>
internal sealed class SmallFriends(SmallFriends.Friend dog, params IReadOnlyList<SmallFriends.Friend> children) : SceneComponent
{
    /// <summary>Seconds for which a companion stays, and between two of them.</summary>
    private const float StaySeconds = 32, PauseSeconds = 1.5f;

    /// <summary>In units per second. Even a hero with the best boots isn't faster.</summary>
    private const float MaxSpeed = 15;

    /// <summary>Distance between a companion and the hero, in world units.</summary>
    private const float SideDistance = 1.6f;

    /// <summary>How far the hero may move while he strokes his dog, and seconds until the dog can be called again.</summary>
    private const float MaxHeroMovement = 0.3f, StrokeInterval = 9;

    /// <summary>Distance to the hero at which a companion gives up, in world units.</summary>
    private const float MaxHeroDistance = 24;

    /// <summary>Radius around a companion that contains the whole body.</summary>
    private const float BodyRadius = 1.2f;

    /// <summary>Maximum distance between a point off-screen and the nearest walkable ground, in world units.</summary>
    private const float MaxGroundDistance = 4;

    /// <summary>
    /// Positions beside the hero: sideways as a fraction of the distance, and units away from the camera. Most are slightly
    /// behind him, so that he can walk in any direction.
    /// </summary>
    private static readonly (float Share, float Away)[] SideSpots =
        [(1, 0.7f), (1, 0.1f), (0.8f, 1.3f), (1, -0.8f), (-1, 0.7f), (-1, 0.1f), (-0.8f, 1.3f), (-1, -0.8f)];

    /// <summary>
    /// Points off-screen where companions appear and disappear, relative to the hero as seen by the camera.
    /// </summary>
    private static readonly Vector3[] OffScreenPoints =
        [new(17, 0, 2), new(-17, 0, 2), new(12, 0, -9), new(-12, 0, -9), new(0, 0, -13)];

    /// <summary>Where the dog is stroked: on the hero's left, within arm's reach, when he faces the camera.</summary>
    private static readonly (float Share, float Away)[] StrokeSpots = [(0.49f, 0.12f)];

    private readonly IrregularTimer _rejoicing = new(2.6f, 1);
    private float _secondsLeft;
    private int _turnNumber;
    private Vector3 _calledFrom;
    private double _strokedUntil;
    private bool _hasMet;

    /// <summary>The current companion. Every other time it is the dog.</summary>
    private Friend Present => _turnNumber % 2 == 0 ? dog : children[_turnNumber / 2 % children.Count];

    /// <summary>Position of the companion as (x, z). Null while the hero is alone.</summary>
    public Vector2? Place => Present.Body is { Active: true, Transform.Position: var place } ? new(place.X, place.Z) : null;

    public static void AddTo(Scene scene)
    {
        var dog = new Friend(Dog.Build(), Dog.Leap);
        Friend[] children = [new(Child(Children.Boy), "attack", "victory"), new(Child(Children.Girl), "victory", "marvel")];
        var company = new SceneObject("Small friends") { Components = { new SmallFriends(dog, children) } };
        foreach (var friend in children.Append(dog))
        {
            friend.Body.Active = false;
            HomeIslanders.ThrowLittleShadow(friend.Body);
            company.Add(friend.Body);
        }

        scene.Add(company);
    }

    /// <summary>Calls the dog to be stroked. The hero needs a free hand.</summary>
    /// <returns>Whether the dog comes.</returns>
    public bool CallDog(Vector3 hero)
    {
        if (Present != dog || !dog.Body.Active || dog.Walk.IsWalking || _secondsLeft < IdleClips.Stroke.Seconds
            || Clock.Time < _strokedUntil + StrokeInterval || dog.Walk.FindSpot(hero, SideDistance, StrokeSpots) is null)
        {
            return false;
        }

        _calledFrom = hero;
        _strokedUntil = Clock.Time + IdleClips.Stroke.Seconds;
        return true;
    }

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        _secondsLeft -= Clock.Delta;
        var friend = Present;
        if (friend.Body.Active)
        {
            Accompany(friend, hero.Transform.Position);
        }
        else if (_secondsLeft <= 0 && FindStart(friend, hero.Transform.Position) is { } start)
        {
            friend.Body.Active = true;
            friend.Body.Transform.Position = start;
            _secondsLeft = StaySeconds;
            _hasMet = true;
        }
    }

    private Vector3? FindStart(Friend friend, Vector3 hero) =>
        _hasMet ? FindPointOffScreen(hero, 1) : friend.Walk.FindSpot(hero, SideDistance, SideSpots);

    private void Accompany(Friend friend, Vector3 hero)
    {
        var camera = Loop.Module<MainCamera>();
        var place = friend.Body.Transform.Position;
        if ((_secondsLeft <= 0 || Vector3.Distance(place, hero) > MaxHeroDistance) && !camera.Sees(place, BodyRadius))
        {
            friend.Body.Active = false;
            _secondsLeft = PauseSeconds;
            _turnNumber = _turnNumber + 1;
            return;
        }

        // Companions don't cross in front of the hero, but stay on their side.
        var side = camera.View.ToViewDirection(place - hero).X < 0 ? -1 : 1;
        var isStroked = Clock.Time < _strokedUntil && Vector3.Distance(hero, _calledFrom) < MaxHeroMovement;
        var spot = _secondsLeft <= 0 ? FindPointOffScreen(hero, side)
            : isStroked ? friend.Walk.FindSpot(hero, SideDistance, StrokeSpots)
            : friend.Walk.StandsWell(hero) ? place
            : friend.Walk.FindSpot(hero, side * SideDistance, SideSpots);
        friend.Walk.GoTo(spot ?? place, isBeside: spot is not null && spot != place && _secondsLeft > 0);
        if (friend.Walk.IsWalking)
            return;

        friend.Walk.TurnTo(GreetsHero.BesideHero(place, hero, camera.View.Position));
        if (!isStroked && _rejoicing.IsDue(this))
            friend.Rejoice();
    }

    /// <param name="side">1 to try the points on the right first, -1 for the left.</param>
    /// <returns>A point off-screen from which the hero can be reached.</returns>
    private Vector3? FindPointOffScreen(Vector3 hero, float side)
    {
        var camera = Loop.Module<MainCamera>();
        var ground = Loop.Module<WalkableGround>();
        var areas = CharactersHelper.GetPathMaskWalkable;
        foreach (var edge in OffScreenPoints)
        {
            var place = hero + Vector3.Transform(edge with { X = side * edge.X }, camera.View.Heading);
            if (ground.TryNearest(place, MaxGroundDistance, areas, out var found) && !camera.Sees(found, BodyRadius)
                && ground.HasPath(found, hero, areas))
            {
                return found;
            }
        }

        return null;
    }

    private static SceneObject Child(Figure who)
    {
        var body = Children.Build(who);

        // Toys are held up high, also while running.
        body.Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        body.Add(new TurnsHeadToPlayer(0));
        body.Add(new StepsAside());
        return body;
    }

    /// <param name="joys">Animations that are played in turn while the hero stands still.</param>
    internal sealed class Friend(SceneObject body, params IReadOnlyList<string> joys)
    {
        private int _next;

        public SceneObject Body => body;

        public CompanionMovement Walk { get; } = new(body, MaxSpeed) { KeepsClear = true };

        public void Rejoice() => body.Get<StateAnimator>()!.SetTrigger(joys[_next++ % joys.Count]);
    }
}
