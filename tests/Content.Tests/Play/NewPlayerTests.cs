using System.Numerics;
using Engine.Cameras;
using Engine.Input;
using Engine.Loop;
using Game.Goods;
using Game.Missions;
using Game.Tables;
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
        _player.ComeTo("PickupAxe");
        _player.WaitUntilClosed<UiJoystickTutorialView>();
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 4), "the axe stays in its stump");
        Assert.True(_player.Until(() => _player.Screen<UiCharItemReceivedInfoView>() is not null, 4), "nobody shows the axe");
        _player.Press<UiCharItemReceivedInfoView>(static received => received.ButtonClose);
        _player.Harvest("Wood", 12, atMost: 60);
        Assert.True(_player["Wood"] >= 12, $"only {_player["Wood"]} wood after a minute");

        var stall = _player.Building("BuildingStall1");
        _player.Pay(stall);
        Assert.True(_player.Until(() => stall.Level == 1, 10), "the stall isn't built");

        _player.Play(8);
        Assert.True(_player.Customers > 0, "nobody queues");
    }

    [Fact]
    public void Who_clicks_on_a_thing_walks_to_it_until_he_takes_the_stick()
    {
        _player.WaitForScreen<UiJoystickTutorialView>();
        _player.Play(3);
        Click(_player.Thing("PickupAxe") + Vector3.UnitY);
        Assert.True(_player.Until(() => !_player.Has("PickupAxe"), 8), "he doesn't come to the axe");
        _player.WaitForScreen<UiCharItemReceivedInfoView>(atMost: 5);
        _player.Play(0.5);

        // What he has got is still shown.
        var start = _player.Hero.Transform.Position;
        var goal = start + new Vector3(-6, 0, 0);
        Click(goal);
        _player.Play(0.4);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, start) > 1, "he doesn't set out");
        _player.WalkTo(_player.Hero.Transform.Position + new Vector3(0, 0, -2));
        _player.Play(2);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, goal) > 3, "he goes on against the stick");
    }

    [Fact]
    public void Nobody_pays_at_the_rim_of_a_mark()
    {
        _player.Play(6);
        var (stall, zone) = (_player.Building("BuildingStall1"), HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone"));
        _player.Give("Wood", 12);
        _player.WalkTo(zone + new Vector3(-1.7f, 0, 0));
        _player.Play(3);
        Assert.Equal(12, _player["Wood"]);
        _player.Pay(stall);
        _player.WaitUntil(() => stall.Level == 1, atMost: 10);
    }

    [Fact]
    public void A_click_on_a_building_or_its_mark_pays_nothing_and_one_on_its_price_does()
    {
        var cottage = _player.Building("BuildingHouse1");
        var price = HomePlayer.Zone(cottage, "Upgrade zone");
        _player.Play(6);
        _player.WalkTo(price + new Vector3(0, 0, -4));
        _player.Give("RegularCoins", 60);
        Click(cottage.Transform.Position + Vector3.UnitY);
        _player.Play(6);
        _player.WalkTo(price + new Vector3(0, 0, -5));
        Click(price);
        _player.Play(9);
        Assert.Equal(60, _player["RegularCoins"]);
        _player.PressSign();
        _player.WaitUntil(() => cottage.Level == 2, atMost: 6);
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(20, true)]
    [InlineData(60, true)]
    public void Whoever_looks_at_a_price_loses_nothing_until_he_asks_for_it(int coins, bool hasKeys)
    {
        var cottage = _player.Building("BuildingHouse1");
        _player.Play(6);
        _player.Give("RegularCoins", coins);
        _player.WalkTo(HomePlayer.Zone(cottage, "Upgrade zone"));
        _player.Play(15);
        Assert.Equal(coins, _player["RegularCoins"]);
        var price = ScriptedInput.PositionOf(cottage.Entity.UpgradeTrigger.Data.GetCanvasUpgrade()!.ButtonPay!);
        for (var click = 0; click < 2; click++)
        {
            if (hasKeys)
                _player.Finger.Tap(Key.Enter);
            else
                _player.Finger.Click(price);
            _player.Play(0.3);
        }

        _player.WaitUntil(() => _player["RegularCoins"] == 0, atMost: 6);
    }

    [Fact]
    public void His_task_too_is_paid_as_he_asks_for_it_and_what_he_gets_meanwhile_follows()
    {
        var stall = _player.Building("BuildingStall1");
        _player.Play(6);
        var missions = _player.Ask<IMissionsController>();
        missions.SetNewMissionIndexDebug(2);
        _player.WaitUntil(() => missions.CurrentMission is { MissionData.ParamX: "BuildingStall1" }, atMost: 20);
        _player.Give("Wood", 11);
        _player.WalkTo(HomePlayer.Zone(stall, "Build zone"));
        _player.Give("Wood", 1);
        _player.Play(6);
        Assert.Equal(12, _player["Wood"]);
        _player.Ask<ICurrencyController>().SpendCurrency(new CurrencyAmount(_player.Ask<GameData>().GetCurrencyData("Wood"), 5));
        _player.PressSign();
        _player.WaitUntil(() => _player["Wood"] == 0, atMost: 5);
        _player.Give("Wood", 5);
        _player.WaitUntil(() => stall.Level == 1, atMost: 10);
    }

    private void Click(Vector3 place)
    {
        var seen = GameLoop.Current.Module<MainCamera>().View.WorldToScreen(place);
        _player.Finger.Click(new Vector2(seen.X, seen.Y));
    }
}
