using Game.UiViews;

namespace Content.Tests.Play;

public sealed class MissionTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Who_follows_the_missions_has_an_axe_a_stall_and_an_orchard()
    {
        Expect("Take the axe");
        _player.WalkTo(_player.Arrow!.Value);
        _player.Until(() => _player.Screen<UiCharItemReceivedInfoView>() is not null, 10);
        _player.Press<UiCharItemReceivedInfoView>(static popup => popup.ButtonClose);
        Expect("Collect: Wood");
        _player.Harvest("Wood", 30, atMost: 120);
        Expect("Build: Trade Tent");
        _player.WalkTo(_player.Arrow!.Value);
        Expect("Sell: Wood");
        _player.WalkTo(_player.Arrow!.Value);
        Expect("Collect: Coins");
        _player.Play(60);
        _player.WalkTo(_player.Arrow!.Value);
        _player.TakeReward();
        Expect("Build: Little Orchard");
        _player.WalkTo(_player.Arrow!.Value);
        Assert.True(_player.Until(() => _player.Building("BuildingOrchard1").Level == 1, 20), "no orchard");
        Assert.Equal("", string.Join('\n', _player.Errors));
    }

    private void Expect(string? task) => Assert.True(_player.Until(() => _player.Task == task, 25),
        $"'{task}' should come, not '{_player.Task}'");
}
