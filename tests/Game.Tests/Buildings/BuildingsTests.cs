/*
 * Checks how plots of a village are unlocked, built, upgraded and restored from a record. Each
 * test first adds plots with their requirements, then starts the level, which applies the record
 * and unlocks what is already allowed. After that it builds or upgrades and looks at the views,
 * the record and the list of buildings that were shown. Plots and saved buildings must therefore
 * be set up before StartLevel.
 */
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
        var castle = _village.AddPlot("Castle", standsFromTheStart: true);
        // The castle stands at level 1 from the start, which already meets this requirement. The
        // mill needs two steps of the hut.
        var hut = _village.AddPlot("Hut", requires: ("Castle", 1));
        var mill = _village.AddPlot("Mill", requires: ("Hut", 2));

        _village.StartLevel();

        Assert.Equal(1, castle.Level);
        Assert.True(castle.IsActive);
        Assert.Equal(0, hut.Level);
        Assert.False(hut.IsActive);
        Assert.False(hut.IsLocked);
        Assert.True(mill.IsLocked);
        // The castle enters the record as soon as the level starts, without being built.
        Assert.Equal(1, _village.Record.LevelVo.BuildingVo["Castle"].Level);
        Assert.Contains("Hut", _village.ShownBuildings);

        _village.Build("Hut");
        // The hut is now at level 1, one short of what the mill needs.
        Assert.True(mill.IsLocked);

        _village.Build("Hut");
        Assert.False(mill.IsLocked);
        Assert.Equal("Mill", _village.ShownBuildings[^1]);
    }

    [Fact]
    public void Buildings_come_back_as_they_were_left()
    {
        var castle = _village.AddPlot("Castle", standsFromTheStart: true);
        // Needs the castle's highest level, so it also shows that a level of 999 is cut down to 3
        // and still counts.
        var hut = _village.AddPlot("Hut", requires: ("Castle", 3));
        var mill = _village.AddPlot("Mill", requires: ("Hut", 1));
        _village.Record.LevelVo.BuildingVo = new()
        {
            // Saved by a later version of the game, which has more levels.
            ["Castle"] = new BuildingVo { Level = 999 },
            ["Hut"] = new BuildingVo { Level = 2 },
            ["torn down long ago"] = new BuildingVo { Level = 1 },
        };

        _village.StartLevel();

        Assert.Equal(3, castle.Level);
        Assert.Equal(2, hut.Level);
        // The mill isn't in the record and starts at 0, yet is open because the hut has passed
        // level 1. The entry without a plot is passed over.
        Assert.Equal(0, mill.Level);
        Assert.True(hut.IsActive);
        Assert.False(hut.IsLocked);
        Assert.Equal(["house"], VisibleParts(hut));
        Assert.False(mill.IsLocked);
        // Restoring alone must not cause a save.
        Assert.Equal(0, _village.SaveCount);
    }

    [Fact]
    public void A_plot_may_wait_for_the_players_level()
    {
        _village.AddPlot("Castle", standsFromTheStart: true);
        var shrine = _village.AddPlot("Shrine", roles: new OcUnlockByCastleLevelUp { RequiredLevel = 4 });
        _village.StartLevel();
        Assert.True(shrine.IsLocked);

        _village.PlayerReaches(4);
        // The test asks for the check itself after the player's level has changed.
        _village.Buildings.CheckUnlockBuildings();

        Assert.False(shrine.IsLocked);
    }

    [Fact]
    public void A_plot_that_is_unlocked_during_another_presentation_is_shown_after_it()
    {
        _village.AddPlot("Castle", standsFromTheStart: true);
        var hut = _village.AddPlot("Hut", requires: ("Castle", 2));
        _village.StartLevel();
        // Drops what the start has shown, so that the list holds just what follows.
        _village.ShownBuildings.Clear();

        var firstHold = _village.Buildings.BlockUnlockBuilding();
        var secondHold = _village.Buildings.BlockUnlockBuilding();
        _village.Build("Castle");
        // Unlocking takes effect at once; holds delay its presentation, not the state.
        Assert.False(hut.IsLocked);

        // The plot is only shown when both holds have ended.
        firstHold.Dispose();
        _village.Play(0.1);
        Assert.Empty(_village.ShownBuildings);

        secondHold.Dispose();
        _village.Play(0.1);
        Assert.Equal(["Hut"], _village.ShownBuildings);
    }

    [Fact]
    public void A_paid_upgrade_raises_the_building_and_opens_what_waited_for_it()
    {
        _village.AddPlot("Castle", standsFromTheStart: true, roles: new OcUpgradeTrigger());
        var hut = _village.AddPlot("Hut", requires: ("Castle", 2));
        _village.StartLevel();

        var events = new List<string>();
        _village.Container.Signals.Subscribe<SignalBuildingUpgrade>(_ => events.Add("upgraded"));
        _village.Container.Signals.Subscribe<SignalAnalyticsCustomSend>(signal => events.Add(signal.EventName));

        _village.Upgrade("Castle");

        Assert.Equal(2, _village["Castle"].Level);
        Assert.Equal(2, _village.Record.LevelVo.BuildingVo["Castle"].Level);
        // The order counts: both analytics events are sent before the upgrade is announced.
        Assert.Equal(["castle_improved", "level_complete_advance", "upgraded"], events);
        Assert.False(hut.IsLocked);
        Assert.Equal("Hut", _village.ShownBuildings[^1]);
    }

    /// <summary>
    /// Names the active children of the look, which tell the level that is displayed.
    /// </summary>
    private static IEnumerable<string> VisibleParts(BuildingView building) =>
        building.LevelView.Object.Children.Where(static part => part.Active).Select(static part => part.Name);
}
