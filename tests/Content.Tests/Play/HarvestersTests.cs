/*
 * Plays the home island through HomePlayer and checks the bots that a building employs. Each test
 * raises a building with LevelUp before it asks for bots or goods, and lets game time pass with
 * Play so that they can work. Two tests then walk the hero into the building's collect zone and
 * look at what he holds, while the last sets the pile by hand.
 */
using Game.Harvest;

namespace Content.Tests.Play;

public sealed class HarvestersTests
{
    [Theory]
    [InlineData("BuildingShepherd", "Wool")]
    [InlineData("BuildingFisher", "Fish")]
    public void The_villager_of_a_hut_harvests_for_the_hero(string id, string good)
    {
        using var player = new HomePlayer();
        var hut = player.Building(id);
        hut.LevelUp();
        player.Play(120);
        player.CloseAllMessages();

        player.WalkTo(HomePlayer.Zone(hut, "Collect zone"));
        player.Play(4);
        Assert.True(player[good] > 0, "his pile is empty");

        var work = hut.Object.Get<OcProductionResourcesBot>()!;
        var worker = work.GetBots().Single();
        var strength = worker.DamageObjects;
        // Strength and pile are read before the upgrade because both assertions compare against
        // them: a second later the pile must hold exactly one more.
        var resources = work.GetCollectedResources()[0].Count;
        hut.Upgrade();
        player.Play(1);
        Assert.True(worker.DamageObjects > strength, "a better hut makes no better worker");
        Assert.Equal(resources + 1, work.GetCollectedResources()[0].Count);
    }

    [Fact]
    public void The_shepherd_of_the_weaver_brings_the_wool_to_the_loom()
    {
        using var player = new HomePlayer();
        var weaver = player.Building("BuildingWeaver");
        weaver.LevelUp(setLevel: 3);
        player.Play(90);
        player.CloseAllMessages();

        player.WalkTo(HomePlayer.Zone(weaver, "Collect zone"));
        player.Play(4);
        Assert.True(player["Cloth"] > 0, "nothing was woven");
        // Wool in the hero's hands would mean that it had bypassed the loom.
        Assert.Equal(0, player["Wool"]);
    }

    [Theory]
    [InlineData(45, false)]
    [InlineData(60, true)]
    public void A_villager_only_complains_about_a_full_pile_when_nothing_more_fits(int amount, bool isFull)
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingLumberHut");
        hut.LevelUp(setLevel: 4);
        player.Play(5);
        // At level 4 a pile of 45 still leaves room, while 60 must bring up the error view.
        player.SetPile(hut, "Wood", amount);
        player.Play(1);
        var worker = hut.Object.Get<OcProductionResourcesBot>()!.GetBots().Single();
        Assert.Equal(isFull, worker.Entity.CharacterResourceHarvest.Data.UiStorageErrorView.Object.Active);
    }
}
