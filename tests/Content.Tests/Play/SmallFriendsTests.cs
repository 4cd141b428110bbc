/*
 * Checks the companions of the hero and a hen near him: when they come, run along, wait, are
 * stroked and step out of obstacles. A new instance, and with it a new HomePlayer, is made for
 * each test and closed by Dispose. The tests wait with an upper limit for a companion to arrive,
 * since his coming depends on the game's own timing.
 */
using Content.Units;

namespace Content.Tests.Play;

public sealed class SmallFriendsTests : IDisposable
{
    private const string Dog = "Village dog";

    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_dog_and_the_boy_run_along_with_the_hero_one_after_the_other()
    {
        // The dog has to leave before the wait for the boy begins, which checks that they take
        // turns.
        foreach (var friend in new[] { Dog, Children.Boy.Name })
        {
            _player.WaitUntil(() => IsBeside(friend), atMost: 20);
            _player.WalkTo(_player.Hero.Transform.Position + new Vector3(-8, 0, 0));
            _player.Play(1.5);
            Assert.True(IsBeside(friend), "left behind");
            _player.WaitUntil(() => !_player.Has(friend), atMost: 50);
        }
    }

    [Fact]
    public void A_companion_who_sees_the_hero_well_stays_where_he_is()
    {
        var boy = Children.Boy.Name;
        _player.WaitUntil(() => IsBeside(boy), atMost: 90);
        _player.Play(1);
        var position = _player.PositionOf(boy);

        // A step of 0.8 leaves the hero in good view, so the boy's position must be exactly the
        // same.
        _player.WalkTo(_player.Hero.Transform.Position + new Vector3(0, 0, 0.8f));
        _player.Play(1);
        Assert.Equal(position, _player.PositionOf(boy));
    }

    [Fact]
    public void A_hero_who_rests_strokes_his_dog()
    {
        var leisure = _player.Hero.Object.GetInChildren<StateAnimator>()!.Layer("Leisure")!;
        _player.WaitUntil(() => leisure.Current?.Name == FigureAnimator.Stroke, atMost: 15);
        _player.Play(1);
        Assert.True(IsBeside(Dog, within: 1), "he strokes the air");
    }

    [Fact]
    public void The_dog_and_a_hen_step_out_of_a_rock_that_grows_around_them()
    {
        _player.WaitUntil(() => IsBeside(Dog), atMost: 20);
        _player.Play(1);
        var hen = _player.All<MeshRenderer>().Where(static look => look.Object is { Name: "Hen", IsActiveInHierarchy: true })
            .MinBy(look => _player.DistanceTo(look.Transform.Position))!;
        var rocks = new[] { _player.PositionOf(Dog), hen.Transform.Position }.Select(position =>
        {
            var rock = new NavigationObstacle { Radius = 0.7f };
            _player.Building("Castle").Object.Add(new SceneObject { Components = { rock } });
            rock.Transform.Position = position;
            return rock;
        }).ToList();
        // The obstacles were added by hand, so the ground is asked to take them in. This runs
        // inside a frame.
        _player.RunInFrame(() => GameLoop.Current.Module<WalkableGround>().RequestUpdate());
        _player.Play(2);
        Assert.True(rocks[0].DistanceTo(_player.PositionOf(Dog)) > 0, "the dog stands in a rock");
        Assert.True(rocks[1].DistanceTo(hen.Transform.Position) > 0, "the hen stands in a rock");
    }

    /// <summary>
    /// Has comes first, so the position of an absent friend isn't asked for.
    /// </summary>
    private bool IsBeside(string friend, float within = 2) => _player.Has(friend)
        && _player.DistanceTo(_player.PositionOf(friend)) < within;
}
