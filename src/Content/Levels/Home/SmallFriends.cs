using Content.Clips;
using Content.Units;
using Game.Units;

namespace Content.Levels;

/// <summary>
/// The hero is hardly ever alone on his holm: his dog has waited for him. Then a child comes running, keeps him company for a
/// while, and goes again before the dog comes back.
/// </summary>
internal sealed class SmallFriends(SmallFriends.Friend dog, params IReadOnlyList<SmallFriends.Friend> children) : SceneComponent
{
    /// <summary>Seconds for which one of them stays, and until the next one comes.</summary>
    private const float Stay = 32, Pause = 1.5f;

    /// <summary>Units a second: even a hero in his best boots doesn't leave them behind.</summary>
    private const float Fastest = 15;

    /// <summary>Units from the hero to his side.</summary>
    private const float Aside = 1.6f;

    /// <summary>Units by which he may move while he strokes his dog, and seconds until it wants that again.</summary>
    private const float Still = 0.3f, Patience = 9;

    /// <summary>Units from which on one has lost him.</summary>
    private const float Lost = 24;

    /// <summary>Units round somebody that hold all of him.</summary>
    private const float Size = 1.2f;

    /// <summary>Units from a place beyond the picture to where one can walk.</summary>
    private const float Ashore = 4;

    /// <summary>
    /// Shares of the way to his side, and units away from the camera: a little behind him, so that he can go on to any side.
    /// </summary>
    private static readonly (float Share, float Away)[] Room =
        [(1, 0.7f), (1, 0.1f), (0.8f, 1.3f), (1, -0.8f), (-1, 0.7f), (-1, 0.1f), (-0.8f, 1.3f), (-1, -0.8f)];

    /// <summary>From the hero to where the picture ends, as the player sees it: there they come from and go to.</summary>
    private static readonly Vector3[] Edges =
        [new(17, 0, 2), new(-17, 0, 2), new(12, 0, -9), new(-12, 0, -9), new(0, 0, -13)];

    /// <summary>On his left, within his reach, when he looks at the player.</summary>
    private static readonly (float Share, float Away)[] AtHand = [(0.49f, 0.12f)];

    private readonly NowAndThen _rejoicing = new(2.6f, 1);
    private float _left;
    private int _turn;
    private Vector3 _called;
    private double _strokedUntil;
    private bool _hasMet;

    /// <summary>Whose turn it is: every other time it is the dog's.</summary>
    private Friend Present => _turn % 2 == 0 ? dog : children[_turn / 2 % children.Count];

    /// <summary>Where he is, as (x, z); null while the hero is alone.</summary>
    public Vector2? Place => Present.Body is { Active: true, Transform.Position: var place } ? new(place.X, place.Z) : null;

    public static void AddTo(Scene scene)
    {
        var dog = new Friend(Dog.Build(), Dog.Leap);
        Friend[] children = [new(Child(Children.Boy), "attack", "victory"), new(Child(Children.Girl), "victory", "marvel")];
        var company = new SceneObject("Small friends") { Components = { new SmallFriends(dog, children) } };
        foreach (var friend in children.Append(dog))
        {
            friend.Body.Active = false;
            HomeFolk.ThrowLittleShadow(friend.Body);
            company.Add(friend.Body);
        }

        scene.Add(company);
    }

    /// <summary>For a hero who has a hand free.</summary>
    /// <returns>Whether it comes to be stroked.</returns>
    public bool CallDog(Vector3 hero)
    {
        if (Present != dog || !dog.Body.Active || dog.Walk.IsWalking || _left < PastimeClips.Stroke.Seconds
            || Clock.Time < _strokedUntil + Patience || dog.Walk.FindSpot(hero, Aside, AtHand) is null)
            return false;
        (_called, _strokedUntil) = (hero, Clock.Time + PastimeClips.Stroke.Seconds);
        return true;
    }

    protected override void OnUpdate()
    {
        if (Clock.Delta <= 0 || Loop.Module<HeroOnStage>().Hero is not { } hero)
            return;
        _left -= Clock.Delta;
        var friend = Present;
        if (friend.Body.Active)
            Accompany(friend, hero.Transform.Position);
        else if (_left <= 0 && Start(friend, hero.Transform.Position) is { } start)
            (friend.Body.Active, friend.Body.Transform.Position, _left, _hasMet) = (true, start, Stay, true);
    }

    private Vector3? Start(Friend friend, Vector3 hero) =>
        _hasMet ? Beyond(hero, 1) : friend.Walk.FindSpot(hero, Aside, Room);

    private void Accompany(Friend friend, Vector3 hero)
    {
        var (camera, place) = (Loop.Module<MainCamera>(), friend.Body.Transform.Position);
        if ((_left <= 0 || Vector3.Distance(place, hero) > Lost) && !camera.Sees(place, Size))
        {
            (friend.Body.Active, _left, _turn) = (false, Pause, _turn + 1);
            return;
        }

        // Nobody crosses before the hero: whoever is on his left stays there.
        var side = camera.View.Seen(place - hero).X < 0 ? -1 : 1;
        var isStroked = Clock.Time < _strokedUntil && Vector3.Distance(hero, _called) < Still;
        var spot = _left <= 0 ? Beyond(hero, side)
            : isStroked ? friend.Walk.FindSpot(hero, Aside, AtHand)
            : friend.Walk.StandsWell(hero) ? place
            : friend.Walk.FindSpot(hero, side * Aside, Room);
        friend.Walk.GoTo(spot ?? place, isBeside: spot is not null && spot != place && _left > 0);
        if (friend.Walk.IsWalking)
            return;
        friend.Walk.TurnTo(GreetsHero.BesideHero(place, hero, camera.View.Position));
        if (!isStroked && _rejoicing.IsDue(this))
            friend.Rejoice();
    }

    /// <param name="side">1 to look on the right first.</param>
    /// <returns>The next place that isn't in the picture.</returns>
    private Vector3? Beyond(Vector3 hero, float side)
    {
        var (camera, ground, areas) =
            (Loop.Module<MainCamera>(), Loop.Module<WalkableGround>(), CharactersHelper.GetPathMaskWalkable);
        foreach (var edge in Edges)
        {
            var place = hero + Vector3.Transform(edge with { X = side * edge.X }, camera.View.Heading);
            if (ground.TryNearest(place, Ashore, areas, out var found) && !camera.Sees(found, Size)
                && ground.HasPath(found, hero, areas))
                return found;
        }

        return null;
    }

    private static SceneObject Child(Figure who)
    {
        var body = Children.Build(who);
        // Toys are held up high, also on the run.
        body.Get<StateAnimator>()!.SetBool(FigureAnimator.Waving, true);
        body.Add(new LooksUp(0));
        body.Add(new MakesRoom());
        return body;
    }

    /// <param name="joys">What he does in turn beside a hero who stands.</param>
    internal sealed class Friend(SceneObject body, params IReadOnlyList<string> joys)
    {
        private int _next;

        public SceneObject Body => body;

        public WalksBeside Walk { get; } = new(body, Fastest) { KeepsClear = true };

        public void Rejoice() => body.Get<StateAnimator>()!.SetTrigger(joys[_next++ % joys.Count]);
    }
}
