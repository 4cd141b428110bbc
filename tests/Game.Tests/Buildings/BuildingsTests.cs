using Game.Buildings;
using Game.Online;
using Game.Saves;

namespace Game.Tests.Buildings;

public sealed class BuildingsTests : IDisposable
{
    private readonly Village _village = new();

    public void Dispose() => _village.Dispose();

    [Fact]
    public void A_new_village_has_its_castle_and_opens_one_plot_after_the_other()
    {
        var castle = _village.Plot("Castle", standsFromTheStart: true);
        var hut = _village.Plot("Hut", needs: ("Castle", 1));
        var mill = _village.Plot("Mill", needs: ("Hut", 2));

        _village.Open();

        Assert.Equal(1, castle.Level);
        Assert.True(castle.IsActive);
        Assert.Equal(0, hut.Level);
        Assert.False(hut.IsActive);
        Assert.False(hut.IsLocked);
        Assert.True(mill.IsLocked);
        Assert.Equal(1, _village.Record.LevelVo.BuildingVo["Castle"].Level);
        Assert.Contains("Hut", _village.Shown);

        _village.Build("Hut");
        Assert.True(mill.IsLocked);

        _village.Build("Hut");
        Assert.False(mill.IsLocked);
        Assert.Equal("Mill", _village.Shown[^1]);
    }

    [Fact]
    public void Buildings_come_back_as_they_were_left()
    {
        var castle = _village.Plot("Castle", standsFromTheStart: true);
        var hut = _village.Plot("Hut", needs: ("Castle", 3));
        var mill = _village.Plot("Mill", needs: ("Hut", 1));
        _village.Record.LevelVo.BuildingVo = new()
        {
            // Saved by a later version of the game, which has more levels.
            ["Castle"] = new BuildingVo { Level = 999 },
            ["Hut"] = new BuildingVo { Level = 2 },
            ["torn down long ago"] = new BuildingVo { Level = 1 },
        };

        _village.Open();

        Assert.Equal(3, castle.Level);
        Assert.Equal(2, hut.Level);
        Assert.Equal(0, mill.Level);
        Assert.True(hut is { IsActive: true, IsLocked: false });
        Assert.Equal(["house"], Looks(hut));
        Assert.False(mill.IsLocked);
        Assert.Equal(0, _village.Saves);
    }

    [Fact]
    public void A_plot_may_wait_for_the_players_level()
    {
        _village.Plot("Castle", standsFromTheStart: true);
        var shrine = _village.Plot("Shrine", roles: new OcUnlockByCastleLevelUp { RequiredLevel = 4 });
        _village.Open();
        Assert.True(shrine.IsLocked);

        _village.PlayerReaches(4);
        _village.Buildings.CheckUnlockBuildings();

        Assert.False(shrine.IsLocked);
    }

    [Fact]
    public void What_opens_during_another_show_is_shown_after_it()
    {
        _village.Plot("Castle", standsFromTheStart: true);
        var hut = _village.Plot("Hut", needs: ("Castle", 2));
        _village.Open();
        _village.Shown.Clear();

        var show = _village.Buildings.BlockUnlockBuilding();
        var other = _village.Buildings.BlockUnlockBuilding();
        _village.Build("Castle");
        Assert.False(hut.IsLocked);

        show.Dispose();
        _village.Play(0.1);
        Assert.Empty(_village.Shown);

        other.Dispose();
        _village.Play(0.1);
        Assert.Equal(["Hut"], _village.Shown);
    }

    [Fact]
    public void A_paid_upgrade_raises_the_building_and_opens_what_waited_for_it()
    {
        _village.Plot("Castle", standsFromTheStart: true, roles: new OcUpgradeTrigger());
        var hut = _village.Plot("Hut", needs: ("Castle", 2));
        _village.Open();
        var told = new List<string>();
        _village.Container.Signals.Subscribe<SignalBuildingUpgrade>(_ => told.Add("upgraded"));
        _village.Container.Signals.Subscribe<SignalAnalyticsCustomSend>(signal => told.Add(signal.EventName));

        _village.Upgrade("Castle");

        Assert.Equal(2, _village["Castle"].Level);
        Assert.Equal(2, _village.Record.LevelVo.BuildingVo["Castle"].Level);
        Assert.Equal(["castle_improved", "level_complete_advance", "upgraded"], told);
        Assert.False(hut.IsLocked);
        Assert.Equal("Hut", _village.Shown[^1]);
    }

    private static IEnumerable<string> Looks(BuildingView building) =>
        building.LevelView.Object.Children.Where(static part => part.Active).Select(static part => part.Name);
}
