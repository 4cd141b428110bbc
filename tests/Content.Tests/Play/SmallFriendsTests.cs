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
        var place = _player.PositionOf(boy);
        _player.WalkTo(_player.Hero.Transform.Position + new Vector3(0, 0, 0.8f));
        _player.Play(1);
        Assert.Equal(place, _player.PositionOf(boy));
    }

    [Fact]
    public void A_hero_who_rests_strokes_his_dog()
    {
        var leisure = _player.Hero.Object.GetInChildren<StateAnimator>()!.Layer("Leisure")!;
        _player.WaitUntil(() => leisure.Current?.Name == FigureAnimator.Stroke, atMost: 15);
        _player.Play(1);
        Assert.True(IsBeside(Dog, within: 1), "he strokes the air");
    }

    private bool IsBeside(string friend, float within = 2) => _player.Has(friend)
        && Vector3.Distance(_player.PositionOf(friend), _player.Hero.Transform.Position) < within;
}
