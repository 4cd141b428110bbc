using System.Numerics;
using Game.UiViews;

namespace Content.Tests.Play;

public sealed class NewPlayerTests : IDisposable
{
    private readonly HomePlayer _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void The_first_trees_become_the_first_stall_and_customers_come()
    {
        _player.WaitForScreen<UiJoystickTutorialView>();
        _player.WalkTo(_player.Thing("PickupAxe") + new Vector3(0, 0, -1.4f));
        _player.WaitUntilClosed<UiJoystickTutorialView>();
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 4), "the axe stays in its stump");
        Assert.True(_player.Until(() => _player.Screen<UiCharItemReceivedInfoView>() is not null, 4), "nobody shows the axe");
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose);
        _player.Harvest("Wood", 12, atMost: 60);
        Assert.True(_player["Wood"] >= 12, $"only {_player["Wood"]} wood after a minute");

        var stall = _player.Building("BuildingStall1");
        _player.WalkTo(HomePlayer.Zone(stall, "Build zone"));
        Assert.True(_player.Until(() => stall.Level == 1, 10), "the stall isn't built");

        _player.Play(8);
        Assert.True(_player.Customers > 0, "nobody queues");
    }
}
