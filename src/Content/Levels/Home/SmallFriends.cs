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
    /// <summary>Seconds for which a companion stays.</summary>
    private const float StaySeconds = 32;

    /// <summary>Seconds between two companions.</summary>
    private const float PauseSeconds = 1.5f;

    /// <summary>
    /// Maximum speed of a companion in units per second. Even a hero with the best boots isn't faster.
    /// </summary>
    private const float MaxSpeed = 15;

    /// <summary>Distance between a companion and the hero, in world units.</summary>
    private const float SideDistance = 1.6f;

    /// <summary>How far the hero may move while he strokes his dog, in world units.</summary>
    private const float MaxHeroMovement = 0.3f;

    /// <summary>Seconds until the dog can be called again.</summary>
    private const float StrokeInterval = 9;

    /// <summary>Distance to the hero at which a companion gives up, in world units.</summary>
    private const float MaxHeroDistance = 24;

    /// <summary>Radius around a companion that contains the whole body, in world units.</summary>
    private const float BodyRadius = 1.2f;

    /// <summary>Maximum distance between a point off-screen and the nearest walkable ground, in world units.</summary>
    private const float MaxGroundDistance = 4;

    /// <summary>
    /// Positions beside the hero, as fractions of the distance to the side, and units away from the camera. Most are
    /// slightly behind him, so that he can walk in any direction.
    /// </summary>
    private static readonly (float SideFraction, float Depth)[] SideSpots =
        [(1, 0.7f), (1, 0.1f), (0.8f, 1.3f), (1, -0.8f), (-1, 0.7f), (-1, 0.1f), (-0.8f, 1.3f), (-1, -0.8f)];

    /// <summary>
    /// Points off-screen where companions appear and disappear, relative to the hero as seen by the camera.
    /// </summary>
    private static readonly Vector3[] OffScreenPoints =
        [new(17, 0, 2), new(-17, 0, 2), new(12, 0, -9), new(-12, 0, -9), new(0, 0, -13)];

    /// <summary>
    /// Position where the dog is stroked: on the hero's left, within arm's reach, when he faces the camera.
    /// </summary>
    private static readonly (float SideFraction, float Depth)[] StrokeSpots = [(0.49f, 0.12f)];

    private readonly IrregularTimer _joyTimer = new(2.6f, 1);
    private float _secondsLeft;
    private int _turnNumber;
    private Vector3 _heroPositionAtCall;
    private double _strokeEnd;
    private bool _hasMet;

    /// <summary>The current companion. Every other time it is the dog.</summary>
    private Friend CurrentFriend => _turnNumber % 2 == 0 ? dog : children[_turnNumber / 2 % children.Count];

    /// <summary>Position of the companion as (x, z). Null while the hero is alone.</summary>
    public Vector2? CompanionPosition
    {
        get
        {
            if (!CurrentFriend.Body.Active)
                return null;

            var position = CurrentFriend.Body.Transform.Position;
            return new Vector2(position.X, position.Z);
        }
    }

    public static void AddTo(Scene scene)
    {
        var dog = new Friend(Dog.Build(), Dog.Leap);
        Friend[] children =
        [
            new(CreateChild(Children.Boy), UnitAnimations.Attack, UnitAnimations.Victory),
            new(CreateChild(Children.Girl), UnitAnimations.Victory, UnitAnimations.Marvel),
        ];
        var sceneObject = new SceneObject("Small friends") { Components = { new SmallFriends(dog, children) } };
        foreach (var friend in children.Append(dog))
        {
            friend.Body.Active = false;
            HomeIslanders.LimitShadows(friend.Body);
            sceneObject.Add(friend.Body);
        }

        scene.Add(sceneObject);
    }

    /// <summary>Calls the dog to be stroked, if it stands near the hero and hasn't been stroked for a while.</summary>
    /// <returns>Whether the dog comes.</returns>
    public bool CallDog(Vector3 heroPosition)
    {
        var isStanding = CurrentFriend == dog && dog.Body.Active && !dog.Walk.IsWalking;
        if (!isStanding || _secondsLeft < IdleClips.Stroke.Seconds || Clock.Time < _strokeEnd + StrokeInterval)
            return false;
        if (dog.Walk.FindSpot(heroPosition, SideDistance, StrokeSpots) is null)
            return false;

        _heroPositionAtCall = heroPosition;
        _strokeEnd = Clock.Time + IdleClips.Stroke.Seconds;
        return true;
    }

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroLocator>().Hero is not { } hero)
            return;

        _secondsLeft -= Clock.Delta;
        var friend = CurrentFriend;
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

    /// <summary>Returns where a companion appears: the first one beside the hero, the others off-screen.</summary>
    private Vector3? FindStart(Friend friend, Vector3 heroPosition) =>
        _hasMet ? FindPointOffScreen(heroPosition, 1) : friend.Walk.FindSpot(heroPosition, SideDistance, SideSpots);

    private void Accompany(Friend friend, Vector3 heroPosition)
    {
        var camera = Loop.Module<MainCamera>();
        var position = friend.Body.Transform.Position;
        var isLeaving = _secondsLeft <= 0 || Vector3.Distance(position, heroPosition) > MaxHeroDistance;
        if (isLeaving && !camera.Sees(position, BodyRadius))
        {
            friend.Body.Active = false;
            _secondsLeft = PauseSeconds;
            _turnNumber++;
            return;
        }

        // Companions don't cross in front of the hero, but stay on their side.
        var side = camera.View.ToViewDirection(position - heroPosition).X < 0 ? -1 : 1;
        var isStroked = Clock.Time < _strokeEnd && Vector3.Distance(heroPosition, _heroPositionAtCall) < MaxHeroMovement;
        var goal = FindGoal(friend, heroPosition, side, isStroked);
        friend.Walk.GoTo(goal ?? position, isBeside: goal is not null && goal != position && _secondsLeft > 0);
        if (friend.Walk.IsWalking)
            return;

        friend.Walk.TurnTo(GreetsHero.GetDirectionBesideHero(position, heroPosition, camera.View.Position));
        if (!isStroked && _joyTimer.Advance(this))
            friend.Rejoice();
    }

    /// <param name="side">1 if the companion is at the right of the hero, -1 at the left.</param>
    /// <returns>Where the companion should go. Null if there is no suitable position.</returns>
    private Vector3? FindGoal(Friend friend, Vector3 heroPosition, int side, bool isStroked)
    {
        if (_secondsLeft <= 0)
            return FindPointOffScreen(heroPosition, side);
        if (isStroked)
            return friend.Walk.FindSpot(heroPosition, SideDistance, StrokeSpots);
        if (friend.Walk.CanStay(heroPosition))
            return friend.Body.Transform.Position;

        return friend.Walk.FindSpot(heroPosition, side * SideDistance, SideSpots);
    }

    /// <param name="side">1 to try the points on the right first, -1 for the left.</param>
    /// <returns>A point off-screen from which the hero can be reached.</returns>
    private Vector3? FindPointOffScreen(Vector3 heroPosition, float side)
    {
        var camera = Loop.Module<MainCamera>();
        var ground = Loop.Module<WalkableGround>();
        var areas = CharactersHelper.GetPathMaskWalkable;
        foreach (var offset in OffScreenPoints)
        {
            var position = heroPosition + Vector3.Transform(offset with { X = side * offset.X }, camera.View.Heading);
            if (!ground.TryFindNearest(position, MaxGroundDistance, areas, out var groundPosition))
                continue;
            if (!camera.Sees(groundPosition, BodyRadius) && ground.HasPath(groundPosition, heroPosition, areas))
                return groundPosition;
        }

        return null;
    }

    private static SceneObject CreateChild(Figure figure)
    {
        var body = Children.Build(figure);

        // Toys are held up high, also while running.
        body.Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        body.Add(new TurnsHeadToPlayer(number: 0));
        body.Add(new StepsAside());
        return body;
    }

    /// <param name="joys">Animations that are played in turn while the hero stands still.</param>
    internal sealed class Friend(SceneObject body, params IReadOnlyList<string> joys)
    {
        private int _joyIndex;

        public SceneObject Body => body;

        public CompanionMovement Walk { get; } = new(body, MaxSpeed) { KeepsClear = true };

        public void Rejoice()
        {
            body.Get<StateAnimator>()!.SetTrigger(joys[_joyIndex % joys.Count]);
            _joyIndex++;
        }
    }
}
