/*
 * Sets up small battles on a test island and checks whom the hero strikes, who strikes him and
 * what the player is told. OpenIsland, from the base class, takes pairs of an object and its
 * place, and has to run before anything is asked of Player. Many tests then call StartBattle,
 * while those about the time before a battle leave it out. Units are often moved by hand inside
 * RunInFrame to get exact distances, and Until or WaitUntil gives the game a limited time to
 * react.
 */
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Content.Places;
using Content.Theme;
using Game.Buildings;
using Game.Harvest;
using Game.Saves;
using Game.UiViews;
using Game.Units;
using R3;

namespace Content.Tests.Play;

/// <summary>Whom the hero attacks by himself, and who attacks him.</summary>
public sealed class HeroFightTests : OutpostTest
{
    [Fact]
    public void The_player_is_told_once_when_half_of_his_soldiers_have_fallen()
    {
        OpenIsland(static assets =>
        [
            .. Enumerable.Range(-3, 6).Select(x => (Person(assets, "SoldierMilitia"), new Vector2(x, -12))),
            (TestIsland.CreateBuilding(CampGear.Infirmary, 50000), new(0, 14)),
        ]);
        var heading = Player.All<UiLevelNumberView>()[0];
        Player.StartBattle();

        // They have joined the ranks when the battle began, and are counted a few times a second.
        Player.Play(0.5);
        // Six soldiers stand at the start. Two fallen are too few, the third makes three of six
        // and brings the notice, and the fourth must not bring it again.
        foreach (var (fallen, notice) in new[] { (2, ""), (1, "Half of your soldiers have fallen. Help the others!"), (1, "") })
        {
            Player.RunInFrame(() => Player.Soldiers.Take(fallen).ToList()
                .ForEach(static soldier => soldier.TakeDamage(500)));
            Player.Play(1);
            // The text counts only while its root is active, so a hidden heading is compared as an
            // empty notice.
            Assert.Equal(notice, heading.DefeatTimerRoot.Active ? heading.TextNotice.Value : "");
            // These seconds let a notice disappear before the next round, which would otherwise
            // still find the one from this round.
            Player.Play(4);
        }
    }

    [Fact]
    public void Before_the_battle_raiders_fight_the_hero_but_not_those_who_wait_for_him()
    {
        OpenIsland(static assets =>
        [
            (Castaways.Build(assets, "SoldierMilitia", soldierCount: 2), new(3, 6)),
            (Person(assets, "EnemyRaider"), new(0, 8)),
            (Person(assets, "EnemyRaider"), new(0, 30)),
        ]);
        var heading = Player.All<UiLevelNumberView>()[0];
        Player.Play(5);
        // Five seconds beside the waiting soldiers must cost neither raider his life nor raise a
        // notice, so what follows is due to the hero's coming.
        Assert.Equal(2, Player.Raiders.Count);
        Assert.False(heading.DefeatTimerRoot.Active);

        Player.WalkTo(new Vector3(0, 0, 4.5f));
        Assert.True(Player.Until(() => heading.TextNotice.Value == "Don't fight alone! Call your soldiers to battle.", 5));
        // One raider is left because the second stands far off at 30. That the near one falls
        // shows that the hero fought him.
        Assert.True(Player.Until(() => Player.Raiders.Count == 1, 20), "nobody fights");
        // Untouched soldiers and a battle that has not begun show that the hero's fight drew
        // nobody else in.
        Assert.All(Player.Soldiers, static man => Assert.Equal(man.MaxHealth, man.Health.Value));
        Assert.False(Player.GetService<ICharactersController>().HasBattleBegun);
    }

    [Fact]
    public void The_hero_strikes_what_he_stands_at_though_a_tower_is_near()
    {
        OpenIsland(static assets =>
        [
            (TestIsland.CreateBuilding(Palisades.Watchtower, 5000,
                new OcBuildingAttack { AttackSetting = new MeleeAttackSettings(new()) }), new(-3, 5)),
            (TestIsland.CreateBuilding(CampGear.Infirmary, 60), new(3, 2)),
        ]);
        Player.WalkTo(new Vector3(3, 0, -0.5f));
        // One target is left once a building has fallen. The infirmary is made with 60 and the
        // tower with 5000, so the time limit suits the infirmary at which he stands.
        Assert.True(Player.Until(() => Player.All<OcBuildingTarget>().Count == 1, 12), "he stands there");
    }

    [Fact]
    public void The_hero_turns_from_a_tower_to_an_enemy_who_comes_near()
    {
        OpenIsland(static assets =>
        [
            (TestIsland.CreateBuilding(Palisades.Watchtower, 5000), new(-3, 4)),
            (Person(assets, "EnemyHunter"), new(9, 9)),
        ]);
        Player.StartBattle();
        Player.WalkTo(new Vector3(-3, 0, 1));
        Assert.True(Player.Until(() => Player.Hero.IsFighting, 3));

        // The hero is already busy with the tower 3 in front of him when the raider appears 3 to
        // his side, so he has to change his target to win within six seconds.
        Player.RunInFrame(() => Player.Raiders[0].Transform.Position = Player.Hero.Transform.Position + new Vector3(3, 0, 0));
        Assert.True(Player.Until(() => Player.Raiders.Count == 0, 6), "he strikes the tower");
    }

    /// <summary>A hero who stands still approaches enemies who outreach him, around a rock if necessary.</summary>
    [Theory]
    [InlineData("EnemyBrute", 2.3f, true)]
    [InlineData("EnemyHunter", 7, false)]
    [InlineData("EnemyHunter", 7, true)]
    public void A_hero_who_stands_still_strikes_back(string enemy, float distance, bool isBehindRock)
    {
        // With the rock at x 0.3 and z 1 it stands between the hero and the raider at z 2, and he
        // has to go around it. At x 5 it is out of his way.
        OpenIsland(assets =>
        [
            (Person(assets, enemy), new(0, 2)),
            (new SceneObject("Rock") { Components = { new NavigationObstacle { Radius = 0.3f } } },
                new(isBehindRock ? 0.3f : 5, 1)),
        ]);
        Player.StartBattle();
        var raider = Player.Raiders[0];
        // The hero is moved after the battle has begun and gets no order to walk, so any approach
        // from here is his own decision.
        Player.RunInFrame(() => Player.Hero.Transform.Position = raider.Transform.Position - new Vector3(0, 0, distance));
        Assert.True(Player.Until(() => raider.Health.Value < raider.MaxHealth, 6), "he doesn't strike");
    }

    [Fact]
    public void The_hero_joins_a_soldier_who_fights_an_archer_a_few_steps_away()
    {
        OpenIsland(static assets =>
        [
            (Person(assets, "SoldierKnight"), new(0, -8)),
            (Person(assets, "EnemyHunter"), new(0, 10)),
        ]);
        Player.StartBattle();
        // This is a copy of the position, so hero and soldier are placed around the same spot even
        // if the archer moves.
        var archer = Player.Raiders[0].Transform.Position;
        Player.RunInFrame(() =>
        {
            Player.Hero.Transform.Position = archer - new Vector3(0, 0, 4.5f);
            Player.Soldiers[0].Transform.Position = archer + new Vector3(2, 0, 0);
        });
        Assert.True(Player.Until(() => Player.Hero.IsFighting, 5), "he only looks on");
    }

    [Fact]
    public void The_hero_fells_no_tree_while_a_raider_fights_his_soldiers_a_few_steps_away()
    {
        OpenIsland(static assets =>
        [
            (new Harvestables(assets).Make("Pine").Object, new(6, -10)),
            (Person(assets, "SoldierKnight"), new(0, -8)),
            (Person(assets, "EnemyBrute"), new(0, 10)),
        ]);
        Player.RunInFrame(() => Player.Equip("Axe_Normal"));

        Player.StartBattle();
        var tree = Player.All<InteractiveObject>()[0];
        Player.WalkTo(tree.Transform.Position + new Vector3(1.5f, 0, 0));
        // The hero must really be felling the tree first, otherwise its unchanged health later on
        // would prove nothing.
        Player.WaitUntil(() => tree.CurrentHealth < tree.Health, atMost: 5);

        var raider = Player.Raiders[0];
        var soldier = Player.Soldiers[0];
        // The raider is put about 6.1 away from the hero, and the soldier one step from the
        // raider, so that those two fight each other.
        Player.RunInFrame(() => raider.Transform.Position = Player.Hero.Transform.Position + new Vector3(-1, 0, 6));
        Player.RunInFrame(() => soldier.Transform.Position = raider.Transform.Position + Vector3.UnitZ);
        Player.WaitUntil(() => raider.IsFighting, atMost: 5);
        Player.Play(1);

        // The health is read a second after the fight began, which leaves the hero time to stop.
        // From here on three seconds must pass without a stroke.
        var health = tree.CurrentHealth;
        Player.Play(3);
        Assert.Equal(health, tree.CurrentHealth);
        // The hero is unhurt, so it is the fight of his soldier and no attack on himself that
        // keeps him from the tree.
        Assert.Equal(Player.Hero.MaxHealth, Player.Hero.Health.Value);

        // With the raider gone he must go on felling, which shows that the tree was within his
        // reach the whole time.
        Player.RunInFrame(() => raider.TakeDamage(1e6f));
        Player.WaitUntil(() => tree.CurrentHealth < health, atMost: 5);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void The_hero_walks_through_a_zone_to_strike_back_but_stays_in_his_own(float beforeZone, bool strikes)
    {
        OpenIsland(static assets =>
        [
            (ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Zone", 3).Object, new(0, -2)),
            (Person(assets, "EnemyHunter"), new(0, 2)),
        ]);
        Player.StartBattle();
        var hunter = Player.Raiders[0];
        // The zone lies between the hero and the hunter. At 0 he stands in its middle, 4 from the
        // hunter, and at 3 he stands before it, 7 from the hunter, and has to cross it.
        Player.RunInFrame(() => Player.Hero.Transform.Position = Player.PositionOf("Zone") - new Vector3(0, 0, beforeZone));
        // For the hero in the zone the wait must run its full five seconds without a scratch on
        // the hunter.
        Assert.Equal(strikes, Player.Until(() => hunter.Health.Value < hunter.MaxHealth, 5));
        // The hero is hit in both cases, so he has a reason to strike back even where he stays.
        Assert.True(Player.Hero.Health.Value < Player.Hero.MaxHealth);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_hero_attacks_a_building_beside_him_with_or_without_soldiers(int men)
    {
        // With 0 men the range is empty and the hero is alone. With 2 they stand at x 2 and 4,
        // well behind him.
        OpenIsland(assets =>
        [
            (TestIsland.CreateBuilding(CampGear.Infirmary, 5000), new(3, 4)),
            .. Enumerable.Range(0, men).Select(man => (Person(assets, "SoldierMilitia"), new Vector2(2 + 2 * man, -12))),
        ]);
        Player.StartBattle();
        Player.WalkTo(new Vector3(3, 0, 0.5f));
        Assert.True(Player.Until(() => Player.Hero.IsFighting, 6), "he only looks on");
    }

    [Fact]
    public void A_hero_who_leaves_the_red_ring_in_time_avoids_the_attack_of_the_captain()
    {
        OpenIsland(static assets => [(Person(assets, "EnemyCaptain"), new(0, -4.5f))]);

        // Otherwise the captain's first hit would defeat the hero.
        Player.RunInFrame(() => Player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1000));
        Player.StartBattle();
        // The first hit is awaited and not avoided, as the test is about the blow that follows it.
        Assert.True(Player.Until(() => Player.Hero.Health.Value < Player.Hero.MaxHealth, 20), "he strikes nobody");

        Assert.True(Player.Until(() => Player.Has("Threat"), 5), "nothing foretells his next blow");

        // The health is taken when the threat appears, so earlier hits don't count. The hero then
        // has 0.9 seconds to get away towards z -11.
        var health = Player.Hero.Health.Value;
        Player.WalkTo(new Vector3(Player.Hero.Transform.Position.X, 0, -11), atMost: 0.9);
        Assert.True(Player.Until(() => !Player.Has("Threat"), 2));
        // The blow is over when the threat has vanished. More health than before is accepted, less
        // is not.
        Assert.True(Player.Hero.Health.Value >= health, "the blow has reached him");
    }

    [Fact]
    public void A_tower_shoots_at_a_hero_nearby_even_before_the_battle()
    {
        OpenIsland(static assets => [(TestIsland.CreateBuilding(Palisades.Watchtower, 60, new OcBuildingAttack
        {
            AttackSetting = assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher").MakeAttackSettings!(),
            Damage = 7,
        }), new(0, 4))]);
        var tower = Player.All<BuildingView>().Find(static building => building.IsEnemy)!;
        tower.SetBulletSpawnPoint(tower.Transform);
        Player.Play(5);
        // At his starting place the hero is out of the tower's reach, so the loss below comes from
        // walking closer.
        Assert.Equal(Player.Hero.MaxHealth, Player.Hero.Health.Value);

        Player.WalkTo(new Vector3(0, 0, 0.5f));
        Player.Play(2.5);
        // Two shots of 7 make 14. The exact number depends on the 2.5 seconds above, so a change
        // to the tower's pace of shooting needs another time here.
        Assert.Equal(Player.Hero.MaxHealth - 14, Player.Hero.Health.Value);
    }
}
