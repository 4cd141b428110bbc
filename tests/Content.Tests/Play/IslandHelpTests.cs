/*
 * Checks the help that can be found on enemy islands: recruits, castaways, a weapon and a
 * ballista. Each test builds a small island with OpenIsland from pairs of an object and its place
 * on the ground, then leads the hero there through the inherited Player. Whether help was taken is
 * read from its effects: its trigger zone vanishes, a reward screen opens, the hero's values rise
 * or the raiders fall. The tests on defeat shorten defeatTravelDelayTime and then play for longer
 * than that, so a battle that is still going on proves that the help counted.
 */
using Content.Outposts;
using Game.App;
using Game.Battle;
using Game.Controls;
using Game.Online;
using Game.Tables;
using Game.UiViews;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Soldiers, castaways and weapons that wait on enemy islands.</summary>
public sealed class IslandHelpTests : OutpostTest
{
    [Fact]
    public void Recruits_wait_for_the_hero_cheer_when_he_comes_and_fight()
    {
        var raider = new Vector2(0, 6);
        OpenIsland(assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (Person(assets, "EnemyRaider"), raider),
        ]);
        // Nobody else was put on the island as a soldier, so recruits belong to the player's
        // soldiers even before they are hired.
        Assert.Equal(2, Player.Soldiers.Count);

        var recruit = Player.Soldiers[0].Transform.Position;
        Player.WalkTo(recruit + new Vector3(-4, 0, -2));
        Player.Play(1);

        Player.ClickAt(recruit + new Vector3(0, 1.5f, 0));
        Player.Play(0.1);
        // The click hits a recruit's body, 1.5 above the ground, but the hero has to head for the
        // zone where recruits are hired.
        Assert.Equal(Player.PositionOf("Recruit zone"), Player.GetService<ClickToMove>().Target);

        Player.WaitForScreen<UiRecruitsReward>(atMost: 8);
        Player.Play(3);
        LeadToRaider();
        Assert.True(Player.Until(() => Player.Raiders.Count == 0, 20), "the raider stands");
    }

    [Fact]
    public void Recruits_on_the_beach_keep_the_island_from_being_lost_when_the_hero_falls()
    {
        OpenIsland(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 14)),
        ]);
        Player.WalkTo(Player.PositionOf("Recruit zone"));
        // The zone vanishes once the recruits are hired. Only then may the hero fall, as the test
        // is about soldiers who already belong to him.
        Player.WaitUntil(() => !Player.Has("Recruit zone"), atMost: 4);
        Player.Play(3);
        Player.GetService<GameData>().defeatTravelDelayTime = 5;
        Player.Hero.TakeDamage(5000);
        // Twice the delay of 5 seconds goes by, so the battle would be over if the recruits didn't
        // count.
        Player.Play(10);
        Assert.False(Player.GetService<IBattleController>().IsBattleComplete);
    }

    [Fact]
    public void Recruits_who_are_hired_just_before_the_island_is_lost_save_it()
    {
        OpenIsland(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (Person(assets, "SoldierMilitia"), new(3, -12)),
            (Person(assets, "EnemyRaider"), new(0, 18)),
        ]);
        Player.GetService<GameData>().defeatTravelDelayTime = 2;

        Player.StartBattle();
        // Both happen in the same frame: the hero enters the zone while the only other soldier
        // falls, so the recruits are not hired yet when the last fighter is lost.
        Player.RunInFrame(() =>
        {
            Player.Hero.Transform.Position = Player.PositionOf("Recruit zone");
            // The militiaman is picked by his id because the waiting knights are in the list of
            // soldiers as well.
            Player.Soldiers.Find(static soldier => soldier.CharacterDataId == "SoldierMilitia")!.TakeDamage(500);
        });
        Player.WaitUntil(() => !Player.Has("Recruit zone"), atMost: 2);
        // These 5 seconds exceed the delay of 2, so a countdown that the recruits didn't stop
        // would have ended the battle.
        Player.Play(5);
        Assert.False(Player.GetService<IBattleController>().IsBattleComplete);
    }

    [Fact]
    public void Help_that_costs_something_waits_for_the_answer_of_the_player()
    {
        OpenIsland(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (WeaponStand.Build(assets), new(-5, -8)),
            (Ballista(assets), new(5, 2)),
        ], hasSamples: true);
        // Taken before any help, as the checks below compare with it: unchanged right after the
        // answer, doubled a little later.
        var health = Player.Hero.MaxHealth;
        // One ticket is just enough for the recruits, so the 0 below shows that they cost it and
        // that the weapon was had without another.
        Player.Give("Tickets", 1);

        Player.WalkTo(Player.PositionOf("Recruit zone"));
        Player.Press<UiRecruitsReward>(static offer => offer.ButtonTickets, atMost: 4);
        Player.WaitUntil(() => !Player.Has("Recruit zone"), atMost: 2);
        Player.WalkTo(Player.PositionOf("Weapon zone"));
        Player.Press<UiWeaponReward>(static offer => offer.ButtonReward.Button, atMost: 8);
        Assert.Equal(health, Player.Hero.MaxHealth);

        Player.WaitUntil(() => Player.Hero.MaxHealth == 2 * health, atMost: 8);
        Assert.Equal(0, Player["Tickets"]);

        // The ballista has just been fired.
        UnlockBallista();
        Player.All<OcBallista>()[0].SetLastUsedTime(Player.GetService<ITimeProvider>().UtcNow);
        Player.WalkTo(Player.PositionOf("Ballista zone"));
        Player.WaitForScreen<UiSampleAdView>(atMost: 5);
        // The marker must not appear while the player is still being asked, only after the view
        // has done its part.
        Assert.False(Player.Has("Marker"));

        Player.WaitUntil(() => Player.Has("Marker"), atMost: 8);
    }

    [Fact]
    public void A_weapon_that_the_hero_has_passed_by_is_offered_again_after_his_defeat()
    {
        OpenIsland(static assets =>
        [
            (WeaponStand.Build(assets), new(-5, -8)),
            (Person(assets, "SoldierMilitia"), new(3, -12)),
            (Person(assets, "EnemyRaider"), new(0, 14)),
        ], hasSamples: true);
        var health = Player.Hero.MaxHealth;

        Player.StartBattle();
        Player.Hero.TakeDamage(5000);
        Player.Press<UiWeaponRewardFinishIn>(static offer => offer.ButtonReward.Button, atMost: 10);
        Player.WaitUntil(() => Player.Hero.MaxHealth == 2 * health, atMost: 10);
    }

    [Fact]
    public void Castaways_whom_the_hero_has_found_attack_when_he_goes_past_them()
    {
        OpenIsland(assets =>
        [
            (Castaways.Build(assets, "SoldierMilitia", soldierCount: 2), new(-6, -4)),
            (Person(assets, "EnemyRaider"), new(6, 9)),
        ]);
        var camp = Player.PositionOf("Castaways");
        Player.Play(2);
        // Before he has found them, they stay within 2 units of their camp.
        Assert.All(Player.Soldiers, man => Assert.True(Vector3.Distance(man.Transform.Position, camp) < 2));

        Player.WalkTo(Player.PositionOf("Castaways' zone"));
        Player.Play(1);
        Assert.False(Player.Has("Castaways' zone"));

        Player.WalkTo(camp + new Vector3(6, 0, -4));
        Player.Play(2);
        // Finding them isn't enough to make them leave: he is still 4 units short of the camp
        // here, and they hold their place. The next walk ends 3 units beyond it, and that sets
        // them going.
        Assert.All(Player.Soldiers, man => Assert.True(Vector3.Distance(man.Transform.Position, camp) < 2));

        Player.WalkTo(camp + new Vector3(4, 0, 3));
        Assert.True(Player.Until(() => Player.Raiders.Count == 0, 25), "the raider stands");
    }

    [Fact]
    public void The_sword_in_the_stone_makes_the_hero_stronger_also_after_he_has_fallen()
    {
        OpenIsland(assets =>
        [
            (WeaponStand.Build(assets), new(-5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 12)),
        ]);
        var harm = Player.Hero.DamageCharacters;
        var health = Player.Hero.MaxHealth;
        // The position on the screen is computed once, 0.6 beside the sword. As the camera moves,
        // the same point means another place in the world with each click, and the hero must be
        // led to the sword all the same.
        var besideSword = Player.ToScreen(Player.PositionOf("Sword") + new Vector3(-0.6f, 1, 0));

        // The camera moves on between these clicks.
        for (var i = 0; i < 3; i++)
        {
            Player.Input.Click(besideSword);
            Player.Play(0.4);
        }

        Player.WaitForScreen<UiWeaponReward>(atMost: 8);
        var reward = Player.Screen<UiWeaponReward>()!;
        Assert.True(reward.TextAttackValue is { Value: "+50%", Object.IsActiveInHierarchy: true });
        Assert.True(GameLoop.Current.Module<HudAreas>().Covers(reward.Body.WorldBounds), "the arrow can be hidden behind it");
        Assert.Equal(1.5f * harm, Player.Hero.DamageCharacters);
        Assert.Equal(2 * health, Player.Hero.MaxHealth);

        Player.Hero.TakeDamage(5000);
        Player.Play(6);
        // The values must neither be lost with the defeat nor be raised again: a second bonus
        // would give 2.25 times the damage and 4 times the health.
        Assert.Equal(1.5f * harm, Player.Hero.DamageCharacters);
        Assert.Equal(2 * health, Player.Hero.MaxHealth);
        Assert.False(Player.Has("Weapon zone"));
    }

    [Fact]
    public void A_hero_who_was_defeated_without_the_sword_is_reminded_of_it()
    {
        OpenIsland(static assets =>
        [
            (WeaponStand.Build(assets), new(-5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 14)),
            (Person(assets, "SoldierMilitia"), new(3, -12)),
        ]);
        Player.Hero.TakeDamage(5000);
        Player.WaitForScreen<UiWeaponRewardFinishIn>(atMost: 8);
        // With no enemy left the weapon is of no more use, so the offer must close by itself.
        Player.FellRaiders();
        Player.WaitUntil(() => Player.Screen<UiWeaponRewardFinishIn>() is null, atMost: 2);
    }

    /// <summary>The hero himself doesn't fight, so only his soldiers can defeat the enemy.</summary>
    private void LeadToRaider()
    {
        // The battle has to run before the hero is kept out of it. He then stops 7 units before
        // the first raider, so there must be at least one; his soldiers do the rest.
        Player.StartBattle();
        Player.Hero.SetCanBattle(false);
        Player.WalkTo(Player.Raiders[0].Transform.Position - new Vector3(0, 0, 7));
    }
}
