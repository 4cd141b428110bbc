/*
 * Plays islands with forges and training camps and checks what the hero pays, how many soldiers he
 * gets and how hard they strike. A test lists buildings with their positions for OpenIsland, gives
 * the player goods, walks him to the zones and compares stock and soldiers afterwards. Amounts are
 * chosen so that the rest tells how often something was paid. Player and the island come from the
 * base class, so OpenIsland has to precede everything else.
 */
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Game.Battle;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;
using R3;

namespace Content.Tests.Play;

/// <summary>Training camps and forges on enemy islands.</summary>
public sealed class SoldierTrainingTests : OutpostTest
{
    [Fact]
    public void A_full_forge_makes_four_soldiers_strike_harder_whether_they_wait_or_are_still_to_come()
    {
        OpenIsland(assets =>
        [
            (Forge.Build(assets), new(-5, -8)),
            (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 8), new(2, 0)),
        ]);
        Player.Give("Stone", 45);
        // These are the soldiers who are there before the payment. They must be upgraded where
        // they stand.
        var waiting = Player.Soldiers;

        Player.WalkTo(Player.PositionOf("Forge zone"));
        Player.Read("40");
        // The forge takes 40 of the 45 stone. A rest of 5 shows that it was filled once and no
        // second payment has begun.
        Assert.True(Player.Until(() => Player["Stone"] == 5, 5), $"{Player["Stone"]} stone is left");
        Assert.All(waiting, static soldier => Assert.Equal(12, soldier.DamageCharacters));

        Player.Play(50);

        Assert.Equal(8, Player.Soldiers.Count);
        // One filling serves four men. Those who were waiting use up a part and later ones the
        // rest, so of eight soldiers four strike with 12 and four with the usual 8.
        Assert.Equal(4, Player.Soldiers.Count(static soldier => soldier.DamageCharacters == 12));
        Assert.Equal(4, Player.Soldiers.Count(static soldier => soldier.DamageCharacters == 8));

        // No raiders were placed on this island, so the check may end the battle, after which
        // nothing must ask for payment.
        Player.RunInFrame(Player.GetService<ICharactersController>().CheckBattleComplete);
        Assert.False(Player.Has("Forge zone") || Player.Has("Training zone"), "the player pays for nothing");
    }

    [Fact]
    public void A_forge_that_is_filled_before_there_are_soldiers_upgrades_the_first_ones()
    {
        OpenIsland(static assets =>
        [
            (Forge.Build(assets), new(-5, -8)),
            (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 2, price: Coins(assets, 10)), new(2, 0)),
        ]);
        var price = Player.All<OcForgeZone>()[0].Price!;
        Player.Give("Stone", 12);
        // While the stone doesn't suffice, the text shows what is owned and what is needed. With
        // 12 + 33 = 45 the price of 40 is covered and stands alone.
        Assert.Equal("12/40", price.TextAmount.Value);
        Assert.True(price.IsUnaffordable!());

        Player.Give("Stone", 33);
        Player.Give("RegularCoins", 20);
        Assert.Equal("40", price.TextAmount.Value);
        Assert.False(price.IsUnaffordable());

        Player.WalkTo(Player.PositionOf("Forge zone"));
        Player.WaitUntil(() => Player["Stone"] == 5, atMost: 5);
        Player.WalkTo(Player.PositionOf("Soldier zone"));
        // The 20 coins pay for two soldiers at 10 each. They arrive after the forge was filled and
        // must be upgraded from the start.
        Player.WaitUntil(() => Player.Soldiers.Count == 2, atMost: 14);
        Assert.All(Player.Soldiers, static soldier => Assert.Equal(12, soldier.DamageCharacters));
    }

    /// <summary>
    /// A filling of 40 stone serves four men, so each uses 10. Two men leave 20 in the forge, four
    /// leave 0.
    /// </summary>
    [Theory]
    [InlineData(2, 20)]
    [InlineData(4, 0)]
    public void Better_soldiers_keep_the_upgrade_of_the_forge_without_a_second_payment(int men, int stock)
    {
        OpenIsland(assets =>
        [
            (Forge.Build(assets), new(-5, -8)),
            (TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], men), new(2, 0)),
        ]);
        Player.Give("Stone", 80);
        Player.Play(14);
        var forge = Player.All<OcForgeZone>()[0];
        var zone = Player.PositionOf("Forge zone");

        Player.WalkTo(zone);
        Player.WaitUntil(() => Player["Stone"] == 40, atMost: 5);
        // The better soldiers take over the upgrade of those they replace, so this must not draw
        // on the forge's stock.
        Player.RunInFrame(Player.All<OcProductionCharacter>()[0].UpgradeUnits);
        Assert.Equal(stock, forge.CurrencyCurrent!.Amount);

        // He has to leave the zone and enter it again to pay once more.
        Player.WalkTo(zone + new Vector3(4, 0, -3));
        Player.WalkTo(zone);
        // The forge is filled up to 40 from what it still holds. Two men left 20, so he pays 20 of
        // his 40 stone and keeps 20; four left 0, so he pays all 40. In both cases he keeps as
        // much as the forge had before.
        Player.WaitUntil(() => Player["Stone"] == stock, atMost: 5);
        Assert.Equal(40, forge.CurrencyCurrent.Amount);
        Assert.All(Player.Soldiers, static soldier => Assert.Equal(18, soldier.DamageCharacters));
    }

    [Fact]
    public void A_camp_of_the_raiders_trains_no_more_than_it_has_places()
    {
        OpenIsland(static assets => [(TrainingCamp.Build(assets, ["EnemyRaider"], soldierCount: 2), new(2, 0))]);
        Player.Play(20);
        Assert.Equal(2, Player.Raiders.Count);
    }

    [Fact]
    public void A_camp_trains_soldiers_while_the_hero_pays_for_them_also_when_all_have_fallen()
    {
        OpenIsland(static assets =>
        [
            (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 2, price: Coins(assets, 10)), new(2, 0)),
            (TestIsland.CreateBuilding(CampGear.Infirmary, 5000), new(0, 14)),
        ]);
        Player.Give("RegularCoins", 35);
        Player.Play(12);
        Assert.Empty(Player.Soldiers);
        // Nobody is trained and no coin is taken until the hero stands in the zone.
        Assert.Equal(35, Player["RegularCoins"]);

        Player.WalkTo(Player.PositionOf("Soldier zone"));
        Player.Read("10");
        Player.Play(2);
        Assert.InRange(Player.Shown<CanvasProgressBar>()!.Slider!.Value, 0.1f, 0.9f);
        Assert.True(Player.Until(() => !Player.Has("Soldier zone"), 14), "the camp isn't full");

        Player.StartBattle();
        Player.Play(12);
        Assert.Equal(2, Player.Soldiers.Count);
        // Two soldiers at 10 coins each leave 15 of 35. When both have fallen, the 15 buy one
        // more, and the last 5 aren't enough for another.
        Assert.Equal(15, Player["RegularCoins"]);

        Player.RunInFrame(() => Player.Soldiers.ForEach(static soldier => soldier.TakeDamage(500)));
        Player.WalkTo(Player.PositionOf("Soldier zone"));
        Player.Play(12);
        Assert.Single(Player.Soldiers);
        Assert.Equal(5, Player["RegularCoins"]);

        var house = Player.All<OcBuildingTarget>()[0];
        var health = house.CurrentHealth;

        Player.WalkTo(Player.PositionOf("Battle zone") + new Vector3(-5, 0, 0));
        // He approaches from five units away, so that he enters the zone anew and is offered the
        // battle.
        Player.WalkTo(Player.PositionOf("Battle zone"));
        Player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateBattle, atMost: 5);
        Assert.True(Player.Until(() => house.CurrentHealth < health, 20), "he stays in the camp");

        Player.Play(40);
        Assert.False(Player.GetService<IBattleController>().IsBattleComplete, "the island is lost though he still fights");
    }

    [Fact]
    public void Paid_training_replaces_the_waiting_soldiers_with_better_ones()
    {
        OpenIsland(assets => [(TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], soldierCount: 2), new(2, 0))]);
        Player.Give("RegularCoins", 1000);
        Player.Play(12);
        Assert.False(Player.Shown<CanvasProgressBar>().Exists(), "nobody is on his way");
        Assert.Equal(["SoldierMilitia", "SoldierMilitia"], Player.Soldiers.Select(static soldier => soldier.CharacterDataId));

        // Only one of the two gets an upgrade. After the exchange below their damage must still
        // differ, which shows that each successor inherits from his own predecessor.
        Player.RunInFrame(() => Player.Soldiers[0].UpgradeDamage(0));

        Player.WalkTo(Player.PositionOf("Squad ground") - new Vector3(0, 0, 2));
        Assert.True(Player.Until(() => Player.Has("Portrait"), 2), "nobody shows him the squad");

        Player.WalkTo(Player.PositionOf("Training zone"));
        // The squad's picture belongs to the squad ground and has to go as soon as he walks on to
        // the training zone.
        Assert.False(Player.Has("Portrait"));

        Player.Press<UiUnitUpgradeView>(static window => window.CollectionUnitUpgrade.GetItems()[0].ButtonUpgrade);
        Assert.InRange(Player["RegularCoins"], 0, 999);

        Player.Play(0.1);
        Assert.Equal(["SoldierMilitia2", "SoldierMilitia2"], Player.Soldiers.Select(static soldier => soldier.CharacterDataId));
        Assert.Equal(2, Player.Soldiers.DistinctBy(static soldier => soldier.DamageCharacters).Count());

        Player.WaitUntilClosed<UiUnitUpgradeView>();
        Assert.False(Player.Has("Training zone"), "nothing is left to train");

        Player.WalkTo(Player.PositionOf("Squad ground") - new Vector3(0, 0, 2));
        Assert.True(Player.Until(() => Player.Has("Portrait"), 2));

        Player.StartBattle();
        Assert.False(Player.Has("Portrait"), "the picture stays while his men march");
    }

    [Fact]
    public void Training_goes_on_when_the_hero_falls_and_closes_at_the_victory_with_its_window()
    {
        OpenIsland(assets =>
        [
            (TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], soldierCount: 2), new(2, 0)),
            (Person(assets, "EnemyRaider"), new(0, 18)),
        ]);
        Player.Play(12);

        Player.StartBattle();
        Player.RunInFrame(() => Player.Hero.TakeDamage(5000));
        // HasHero is asked first, because there may be no hero to read the health from until he is
        // back.
        Player.WaitUntil(() => Player.HasHero && Player.Hero.Health.Value > 0, atMost: 30);
        Player.WalkTo(Player.PositionOf("Training zone"));
        Player.WaitForScreen<UiUnitUpgradeView>();
        // The victory comes while the window is open, so the window has to close by itself.
        Player.FellRaiders();
        Player.WaitUntilClosed<UiUnitUpgradeView>();
    }

    private static CurrencyAmount Coins(Assets assets, long amount) =>
        new(assets.Get<CurrencyData>("Game/Currency/RegularCoins"), amount);
}
