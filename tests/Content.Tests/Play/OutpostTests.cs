/*
 * Builds a small island for each test out of objects at (x, z) positions and plays on it with the
 * hero, to check one kind of object or one rule of battle. Play registers the scene and starts the
 * player, so it comes first in every test. A test then walks, clicks or changes the state
 * directly, lets game time pass, and reads the outcome from units, buildings, windows or balances.
 * Soldiers and Raiders search the scene again at each access, so tests that follow a unit beyond
 * its fall keep a reference to it. Large amounts of damage stand for a certain defeat.
 */
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Content.Places;
using Content.Theme;
using Game.App;
using Game.Battle;
using Game.Buildings;
using Game.Controls;
using Game.Daily;
using Game.Harvest;
using Game.Missions;
using Game.Online;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Units;
using Game.World;
using R3;

namespace Content.Tests.Play;

/// <summary>Tests each kind of object on enemy islands by itself, together with the hero.</summary>
public sealed class OutpostTests : IDisposable
{
    /// <summary>
    /// Null until Play has run. Dispose counts on it as well.
    /// </summary>
    private HomePlayer _player = null!;

    /// <summary>
    /// A new list at each access, of units that are initialised, so one that is still being set up
    /// isn't counted. Keep a copy to compare the same men before and after a step.
    /// </summary>
    private List<CharacterView> Soldiers =>
        [.. _player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsMainPlayer: false, IsEnemy: false })];

    /// <summary>
    /// Tests wait for a count of 0 to see that the raiders are gone. That works because the scene
    /// is searched again each time; a kept list would still hold the fallen.
    /// </summary>
    private List<CharacterView> Raiders =>
        [.. _player.All<CharacterView>().Where(static unit => unit is { HasInit: true, IsEnemy: true })];

    public void Dispose() => _player.Dispose();

    [Fact]
    public void Recruits_wait_for_the_hero_cheer_when_he_comes_and_fight()
    {
        var raider = new Vector2(0, 6);
        Play(assets => [(RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)), (Person(assets, "EnemyRaider"), raider)]);
        Assert.Equal(2, Soldiers.Count);
        var recruit = Soldiers[0].Transform.Position;
        _player.WalkTo(recruit + new Vector3(-4, 0, -2));
        _player.Play(1);
        // Clicks 1.5 above the ground, on the recruit's body. The hero's target must then be the
        // centre of the zone and not the point behind the recruit.
        _player.ClickAt(recruit + new Vector3(0, 1.5f, 0));
        _player.Play(0.1);
        Assert.Equal(_player.PositionOf("Recruit zone"), _player.GetService<ClickToMove>().Target);
        _player.WaitForScreen<UiRecruitsReward>(atMost: 8);
        _player.Play(3);
        // From here on the hero can't fight, so the raider's fall is the work of the recruits.
        LeadToRaider();
        Assert.True(_player.Until(() => Raiders.Count == 0, 20), "the raider stands");
    }

    [Fact]
    public void Recruits_on_the_beach_keep_the_island_from_being_lost_when_the_hero_falls()
    {
        Play(static assets => [(RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)), (Person(assets, "EnemyRaider"), new(0, 14))]);
        _player.WalkTo(_player.PositionOf("Recruit zone"));
        // The zone disappears when the recruits have been taken on, which makes it the sign to
        // wait for.
        _player.WaitUntil(() => !_player.Has("Recruit zone"), atMost: 4);
        _player.Play(3);
        // With a delay of 5 seconds, the 10 seconds played after the hero's fall are enough for
        // the island to be lost if the recruits didn't count.
        _player.GetService<GameData>().defeatTravelDelayTime = 5;
        _player.Hero.TakeDamage(5000);
        _player.Play(10);
        Assert.False(_player.GetService<IBattleController>().IsBattleComplete);
    }

    [Fact]
    public void Recruits_who_are_hired_just_before_the_island_is_lost_save_it()
    {
        Play(static assets => [(RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (Person(assets, "SoldierMilitia"), new(3, -12)), (Person(assets, "EnemyRaider"), new(0, 18))]);
        _player.GetService<GameData>().defeatTravelDelayTime = 2;
        _player.StartBattle();
        // Both changes happen in one frame: the last soldier falls just as the hero arrives,
        // before the recruits have joined. The delay of 2 seconds then runs out during the 5
        // seconds below, so only the recruits can keep the battle going.
        _player.RunInFrame(() =>
        {
            _player.Hero.Transform.Position = _player.PositionOf("Recruit zone");
            Soldiers.Find(static soldier => soldier.CharacterDataId == "SoldierMilitia")!
                .TakeDamage(500);
        });
        _player.WaitUntil(() => !_player.Has("Recruit zone"), atMost: 2);
        _player.Play(5);
        Assert.False(_player.GetService<IBattleController>().IsBattleComplete);
    }

    [Fact]
    public void The_player_is_told_once_when_half_of_his_soldiers_have_fallen()
    {
        // The second argument of Range is a count: six men stand at x = -3 to 2.
        Play(static assets =>
        [
            .. Enumerable.Range(-3, 6).Select(x => (Person(assets, "SoldierMilitia"), new Vector2(x, -12))),
            (TestIsland.RaiderHouse(CampGear.Infirmary, 50000), new(0, 14)),
        ]);
        var heading = _player.All<UiLevelNumberView>()[0];
        _player.StartBattle();

        // They have joined the ranks when the battle began, and are counted a few times a second.
        _player.Play(0.5);
        // Of six men, two fall and four are left: no notice. One more leaves three, which is half,
        // and the notice comes. Another leaves two, and it must not come again.
        foreach (var (fallen, notice) in new[] { (2, ""), (1, "Half of your soldiers have fallen. Help the others!"), (1, "") })
        {
            _player.RunInFrame(() => Soldiers.Take(fallen).ToList()
                .ForEach(static soldier => soldier.TakeDamage(500)));
            _player.Play(1);
            // A hidden heading may still hold its last text, so the text counts only while the
            // root is active. The 4 seconds that follow let the notice go before the next round.
            Assert.Equal(notice, heading.DefeatTimerRoot.Active ? heading.TextNotice.Value : "");
            _player.Play(4);
        }
    }

    [Fact]
    public void Help_that_costs_something_waits_for_the_answer_of_the_player()
    {
        Play(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)), (WeaponStand.Build(assets), new(-5, -8)),
            (SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, 2)),
        ], hasSamples: true);
        var health = _player.Hero.MaxHealth;
        // The one ticket pays for the recruits. After that, the weapon and the ballista have to be
        // paid for with advertisements.
        _player.Give("Tickets", 1);
        _player.WalkTo(_player.PositionOf("Recruit zone"));
        _player.Press<UiRecruitsReward>(static offer => offer.ButtonTickets, atMost: 4);
        _player.WaitUntil(() => !_player.Has("Recruit zone"), atMost: 2);
        _player.WalkTo(_player.PositionOf("Weapon zone"));
        _player.Press<UiWeaponReward>(static offer => offer.ButtonReward.Button, atMost: 8);
        // The press alone must change nothing; health doubles only when the advertisement is over.
        Assert.Equal(health, _player.Hero.MaxHealth);
        _player.WaitUntil(() => _player.Hero.MaxHealth == 2 * health, atMost: 8);
        Assert.Equal(0, _player["Tickets"]);

        // The ballista has just been fired.
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        // A last use at this moment makes the ballista reload, so help is needed to use it at
        // once.
        _player.All<OcBallista>()[0].SetLastUsedTime(_player.GetService<ITimeProvider>().UtcNow);
        _player.WalkTo(_player.PositionOf("Ballista zone"));
        _player.WaitForScreen<UiSampleAdView>(atMost: 5);
        // The marker shows that the hero is aiming. It must be missing during the advertisement
        // and come after it.
        Assert.False(_player.Has("Marker"));
        _player.WaitUntil(() => _player.Has("Marker"), atMost: 8);
    }

    [Fact]
    public void A_weapon_that_the_hero_has_passed_by_is_offered_again_after_his_defeat()
    {
        Play(static assets =>
        [
            (WeaponStand.Build(assets), new(-5, -8)), (Person(assets, "SoldierMilitia"), new(3, -12)),
            (Person(assets, "EnemyRaider"), new(0, 14)),
        ], hasSamples: true);
        var health = _player.Hero.MaxHealth;
        _player.StartBattle();
        _player.Hero.TakeDamage(5000);
        // The hero has never been at the stand, so this offer comes from his defeat. It must bring
        // the same doubled health as the sword itself.
        _player.Press<UiWeaponRewardFinishIn>(static offer => offer.ButtonReward.Button, atMost: 10);
        _player.WaitUntil(() => _player.Hero.MaxHealth == 2 * health, atMost: 10);
    }

    [Fact]
    public void Castaways_whom_the_hero_has_found_attack_when_he_goes_past_them()
    {
        Play(assets => [(Castaways.Build(assets, "SoldierMilitia", soldierCount: 2), new(-6, -4)), (Person(assets, "EnemyRaider"), new(6, 9))]);
        var camp = _player.PositionOf("Castaways");
        _player.Play(2);
        Assert.All(Soldiers, man => Assert.True(Vector3.Distance(man.Transform.Position, camp) < 2));

        _player.WalkTo(_player.PositionOf("Castaways' zone"));
        _player.Play(1);
        // Entering the zone once is enough to find the men, and removes it.
        Assert.False(_player.Has("Castaways' zone"));
        // This point is about 7.2 from the camp, and the men stay. The next one, at (4, 3) from
        // it, is 5 away and nearer to the raider, and there they attack.
        _player.WalkTo(camp + new Vector3(6, 0, -4));
        _player.Play(2);
        Assert.All(Soldiers, man => Assert.True(Vector3.Distance(man.Transform.Position, camp) < 2));

        _player.WalkTo(camp + new Vector3(4, 0, 3));
        Assert.True(_player.Until(() => Raiders.Count == 0, 25), "the raider stands");
    }

    [Fact]
    public void The_sword_in_the_stone_makes_the_hero_stronger_also_after_he_has_fallen()
    {
        Play(assets => [(WeaponStand.Build(assets), new(-5, -8)), (Person(assets, "EnemyRaider"), new(0, 12))]);
        var harm = _player.Hero.DamageCharacters;
        var health = _player.Hero.MaxHealth;
        // Slightly beside the sword and above the ground: an inexact click has to lead to it too.
        var beside = _player.PositionOf("Sword") + new Vector3(-0.6f, 1, 0);
        // Worked out once, before the hero moves. As the camera follows him, later clicks on the
        // same spot of the screen can meet another place in the world.
        var seen = _player.View.WorldToScreen(beside);

        // The camera moves on between these clicks.
        for (var i = 0; i < 3; i++)
        {
            _player.Input.Click(new Vector2(seen.X, seen.Y));
            _player.Play(0.4);
        }

        _player.WaitForScreen<UiWeaponReward>(atMost: 8);
        var reward = _player.Screen<UiWeaponReward>()!;
        Assert.True(reward.TextAttackValue is { Value: "+50%", Object.IsActiveInHierarchy: true });
        // The window has to be known as a covered area, or the arrow could be placed behind it.
        Assert.True(GameLoop.Current.Module<HudAreas>().Covers(reward.Body.WorldBounds), "the arrow can be hidden behind it");
        Assert.Equal((1.5f * harm, 2 * health), (_player.Hero.DamageCharacters, _player.Hero.MaxHealth));

        // The 6 seconds after the fall give the hero time to return. He must have the same values
        // as before, and the stand must not offer its weapon again.
        _player.Hero.TakeDamage(5000);
        _player.Play(6);
        Assert.Equal((1.5f * harm, 2 * health), (_player.Hero.DamageCharacters, _player.Hero.MaxHealth));
        Assert.False(_player.Has("Weapon zone"));
    }

    [Fact]
    public void A_hero_who_was_defeated_without_the_sword_is_reminded_of_it()
    {
        Play(static assets => [(WeaponStand.Build(assets), new(-5, -8)), (Person(assets, "EnemyRaider"), new(0, 14)),
            (Person(assets, "SoldierMilitia"), new(3, -12))]);
        // The hero falls without having been at the stand, which is what brings the reminder. It
        // has no use after the victory, so it must close by itself.
        _player.Hero.TakeDamage(5000);
        _player.WaitForScreen<UiWeaponRewardFinishIn>(atMost: 8);
        _player.FellRaiders();
        _player.WaitUntil(() => _player.Screen<UiWeaponRewardFinishIn>() is null, atMost: 2);
    }

    [Fact]
    public void Before_the_battle_raiders_fight_the_hero_but_not_those_who_wait_for_him()
    {
        Play(static assets =>
        [
            (Castaways.Build(assets, "SoldierMilitia", soldierCount: 2), new(3, 6)),
            (Person(assets, "EnemyRaider"), new(0, 8)), (Person(assets, "EnemyRaider"), new(0, 30)),
        ]);
        var heading = _player.All<UiLevelNumberView>()[0];
        _player.Play(5);
        // Nothing happens while the hero keeps away: both raiders stand and no notice is shown.
        Assert.Equal((2, false), (Raiders.Count, heading.DefeatTimerRoot.Active));
        // Brings him to 3.5 from the nearer raider. The other one, at z = 30, is too far away to
        // join, so one raider is left after the fight.
        _player.WalkTo(new Vector3(0, 0, 4.5f));
        Assert.True(_player.Until(() => heading.TextNotice.Value == "Don't fight alone! Call your soldiers to battle.", 5));
        Assert.True(_player.Until(() => Raiders.Count == 1, 20), "nobody fights");
        // The castaways stand right beside the fight, yet none may lose health. The fight must not
        // count as the start of the battle either.
        Assert.All(Soldiers, static man => Assert.Equal(man.MaxHealth, man.Health.Value));
        Assert.False(_player.GetService<ICharactersController>().HasBattleBegun);
    }

    [Fact]
    public void The_hero_strikes_what_he_stands_at_though_a_tower_is_near()
    {
        Play(static assets =>
        [
            (TestIsland.RaiderHouse(Palisades.Watchtower, 5000, new OcBuildingAttack { AttackSetting = new MeleeAttackSettings(new()) }), new(-3, 5)),
            (TestIsland.RaiderHouse(CampGear.Infirmary, 60), new(3, 2)),
        ]);
        // Here the infirmary is 2.5 away and the tower about 8. With 60 health against 5000, the
        // one target that can fall within 12 seconds is the infirmary.
        _player.WalkTo(new Vector3(3, 0, -0.5f));
        Assert.True(_player.Until(() => _player.All<OcBuildingTarget>().Count == 1, 12), "he stands there");
    }

    [Fact]
    public void The_hero_turns_from_a_tower_to_an_enemy_who_comes_near()
    {
        Play(static assets =>
            [(TestIsland.RaiderHouse(Palisades.Watchtower, 5000), new(-3, 4)), (Person(assets, "EnemyHunter"), new(9, 9))]);
        _player.StartBattle();
        _player.WalkTo(new Vector3(-3, 0, 1));
        // Makes sure that he is busy with the tower first; otherwise the test wouldn't show that
        // he turns away from it.
        Assert.True(_player.Until(() => _player.Hero.IsFighting, 3));
        // Puts the archer 3 beside the hero. The tower has far too much health to fall in 6
        // seconds, so he has to leave it to defeat the archer.
        _player.RunInFrame(() => Raiders[0].Transform.Position = _player.Hero.Transform.Position + new Vector3(3, 0, 0));
        Assert.True(_player.Until(() => Raiders.Count == 0, 6), "he strikes the tower");
    }

    /// <summary>A hero who stands still approaches enemies who outreach him, around a rock if necessary.</summary>
    [Theory]
    [InlineData("EnemyBrute", 2.3f, true)]
    [InlineData("EnemyHunter", 7, false)]
    [InlineData("EnemyHunter", 7, true)]
    public void A_hero_who_stands_still_strikes_back(string enemy, float distance, bool isBehindRock)
    {
        // The hero is put straight in front of the enemy, who starts at z = 2: at about z = -0.3
        // for a distance of 2.3, and -5 for 7. A rock at (0.3, 1) with radius 0.3 then touches the
        // line between them. Without need of it, the rock stands aside at x = 5.
        Play(assets =>
        [
            (Person(assets, enemy), new(0, 2)),
            (new SceneObject("Rock") { Components = { new NavigationObstacle { Radius = 0.3f } } },
                new(isBehindRock ? 0.3f : 5, 1)),
        ]);
        _player.StartBattle();
        _player.RunInFrame(() => _player.Hero.Transform.Position = Raiders[0].Transform.Position - new Vector3(0, 0, distance));
        // One hit is enough; the hero doesn't have to win.
        Assert.True(_player.Until(() => Raiders[0].Health.Value < Raiders[0].MaxHealth, 6), "he doesn't strike");
    }

    [Fact]
    public void The_hero_joins_a_soldier_who_fights_an_archer_a_few_steps_away()
    {
        Play(static assets => [(Person(assets, "SoldierKnight"), new(0, -8)), (Person(assets, "EnemyHunter"), new(0, 10))]);
        _player.StartBattle();
        var archer = Raiders[0].Transform.Position;
        _player.RunInFrame(() =>
        {
            // The hero is 4.5 from the archer and gets no order to move, while the soldier is 2
            // from him. He has to join in of his own accord.
            _player.Hero.Transform.Position = archer - new Vector3(0, 0, 4.5f);
            Soldiers[0].Transform.Position = archer + new Vector3(2, 0, 0);
        });
        Assert.True(_player.Until(() => _player.Hero.IsFighting, 5), "he only looks on");
    }

    [Fact]
    public void The_hero_fells_no_tree_while_a_raider_fights_his_soldiers_a_few_steps_away()
    {
        Play(static assets =>
        [
            (new Harvestables(assets).Make("Pine").Object, new(6, -10)), (Person(assets, "SoldierKnight"), new(0, -8)),
            (Person(assets, "EnemyBrute"), new(0, 10)),
        ]);
        _player.RunInFrame(() => _player.Equip("Axe_Normal"));
        _player.StartBattle();
        var tree = _player.All<InteractiveObject>()[0];
        _player.WalkTo(tree.Transform.Position + new Vector3(1.5f, 0, 0));
        // Shows that he does fell the tree when nothing disturbs him. Without this, the unchanged
        // health below would prove nothing.
        _player.WaitUntil(() => tree.CurrentHealth < tree.Health, atMost: 5);

        var raider = Raiders[0];
        var soldier = Soldiers[0];
        // The raider lands about 6 away from the hero, and the soldier right beside the raider, so
        // that these two fight each other.
        _player.RunInFrame(() => raider.Transform.Position = _player.Hero.Transform.Position + new Vector3(-1, 0, 6));
        _player.RunInFrame(() => soldier.Transform.Position = raider.Transform.Position + Vector3.UnitZ);
        _player.WaitUntil(() => raider.IsFighting, atMost: 5);
        // Leaves time for a stroke that has already begun, so the tree's health is read when he
        // has stopped.
        _player.Play(1);
        var health = tree.CurrentHealth;
        _player.Play(3);
        // The hero's own health has to be full too: he stops because of his soldier, and not
        // because he was hit.
        Assert.Equal((health, _player.Hero.MaxHealth), (tree.CurrentHealth, _player.Hero.Health.Value));
        // Once the raider has fallen, he must go back to the tree, so the fight has only
        // interrupted him.
        _player.RunInFrame(() => raider.TakeDamage(1e6f));
        _player.WaitUntil(() => tree.CurrentHealth < health, atMost: 5);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void The_hero_walks_through_a_zone_to_strike_back_but_stays_in_his_own(float beforeZone, bool strikes)
    {
        Play(static assets =>
        [
            (ZoneKinds.Of(UiIcons.Swords, Tone.Danger, "Zone", 3).Object, new(0, -2)),
            (Person(assets, "EnemyHunter"), new(0, 2)),
        ]);
        _player.StartBattle();
        var hunter = Raiders[0];
        // With 0 the hero stands in the middle of the zone and must stay there. With 3 he starts
        // at z = -5, and the zone lies between him and the archer at z = 2.
        _player.RunInFrame(() => _player.Hero.Transform.Position = _player.PositionOf("Zone") - new Vector3(0, 0, beforeZone));
        Assert.Equal(strikes, _player.Until(() => hunter.Health.Value < hunter.MaxHealth, 5));
        // He is hit in both cases, so staying in the zone isn't for want of an attack.
        Assert.True(_player.Hero.Health.Value < _player.Hero.MaxHealth);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void The_hero_attacks_a_building_beside_him_with_or_without_soldiers(int men)
    {
        // An empty range adds nobody, so the hero is alone with 0. With 2, the soldiers stand at x
        // = 2 and 4, well behind him.
        Play(assets =>
        [
            (TestIsland.RaiderHouse(CampGear.Infirmary, 5000), new(3, 4)),
            .. Enumerable.Range(0, men).Select(man => (Person(assets, "SoldierMilitia"), new Vector2(2 + 2 * man, -12))),
        ]);
        _player.StartBattle();
        _player.WalkTo(new Vector3(3, 0, 0.5f));
        Assert.True(_player.Until(() => _player.Hero.IsFighting, 6), "he only looks on");
    }

    [Fact]
    public void An_infirmary_brings_back_the_fallen_of_its_squad_until_it_burns()
    {
        Play(static assets =>
        {
            // The same object is a component of the group and the squad of the infirmary below.
            // This is how the infirmary knows whose fallen to bring back.
            var band = new Squad();
            var squad = new SceneObject("Band") { Components = { band } };
            for (var i = 0; i < 3; i++)
                squad.Children.Add(Person(assets, "EnemyRaider").At(2 * i, 0));
            return [(squad, new(-2, 6)),
                (TestIsland.RaiderHouse(CampGear.Infirmary, 50, new OcSquadRepair { Squad = band }), new(8, 6))];
        });
        // Kept as a list, since fallen raiders are only switched off while the infirmary stands,
        // and the same three are checked to the end.
        var raiders = Raiders;
        raiders.ForEach(static raider => raider.TakeDamage(500));
        _player.Play(1);

        // The open settings pause the battle.
        _player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        // These 20 seconds must not count: nobody has come back when the window closes. After the
        // 1 second before and 4 more, two of the three are up, and 7 seconds later all are, with
        // full health.
        _player.Play(20);
        _player.Press<UiSettingsView>(static window => window.ButtonClose);
        Assert.All(raiders, static raider => Assert.False(raider.Object.Active));
        _player.Play(4);
        Assert.Equal(2, raiders.Count(static raider => raider.Object.Active));
        _player.Play(7);
        Assert.All(raiders, static raider => Assert.True(raider.Object.Active && raider.Health.Value == raider.MaxHealth));

        // Takes all 50 health of the infirmary. Raiders who fall now are removed for good, and not
        // just switched off.
        _player.All<OcBuildingTarget>().ForEach(static target => target.TakeDamage(50));
        raiders.ForEach(static raider => raider.TakeDamage(500));
        _player.Play(10);
        Assert.All(raiders, static raider => Assert.False(raider.Exists()));
        // Pays once for each raider, though each has fallen twice: with a reward of 10, three
        // raiders bring 30 and not 60. A fall from which the infirmary brings them back pays
        // nothing.
        Assert.Equal(raiders.Count * raiders[0].CharacterData!.RewardOnDeath!.Amount, _player["RegularCoins"]);
    }

    [Fact]
    public void Soldiers_attack_the_infirmary_as_soon_as_the_raider_who_has_hit_their_hero_lies_in_it()
    {
        Play(static assets =>
        {
            var band = new Squad();
            return
            [
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(3, -3)),
                (TestIsland.RaiderHouse(CampGear.Infirmary, 5000, new OcSquadRepair { Squad = band }), new(7, -4)),
                (Person(assets, "SoldierMilitia"), new(4, -8)), (Person(assets, "EnemyRaider"), new(-9, 10)),
            ];
        });
        _player.StartBattle();
        // Leaves the soldier as the only one who can damage the infirmary.
        _player.Hero.SetCanBattle(false);
        // Picks the raider of the squad; the other one belongs to none.
        var raider = Raiders.Find(static one => one.Squad is not null)!;
        // The damage names the raider as its source, which makes him the one who has hit the hero.
        // He falls in a later step, so the soldiers can have turned on him by then.
        _player.RunInFrame(() => _player.Hero.ApplyDamage(new DamageData(1, raider), isBaseTarget: true));
        _player.RunInFrame(() => raider.TakeDamage(raider.MaxHealth));
        var infirmary = _player.All<OcBuildingTarget>()[0];
        // The first loss of health is enough. The soldier starts 5 away from the infirmary, which
        // has too much health to fall here.
        Assert.True(_player.Until(() => infirmary.CurrentHealth < infirmary.MaxHealth, 6), "they strike at nobody");
    }

    [Fact]
    public void The_ballista_hits_where_the_player_aims_and_gains_experience()
    {
        Play(static assets =>
            [
                (SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8)),
                (Person(assets, "EnemyCaptain"), new(0, 8)),
                // Only one end of the wall is within range.
                (TestIsland.RaiderHouse(Palisades.Watchtower, 5000, new NavigationObstacle { Size = new(12, 1) }), new(8, 9)),
            ]);
        // There is no zone to step on until the ballista has been built at home, which the next
        // line does.
        Assert.False(_player.Has("Ballista zone"));
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        _player.WalkTo(_player.PositionOf("Ballista zone"));
        Assert.True(_player.Until(() => _player.Has("Marker"), 6), "nobody takes aim");

        var captain = Raiders[0];
        // Remembered to show later that clicks on the panel don't make the hero walk.
        var stand = _player.Hero.Transform.Position;
        for (var shot = 0; shot < 3; shot++)
        {
            Assert.True(_player.AimAt(captain.Transform.Position));
            // While aiming, the camera has to show the hero, the ballista and the target together.
            AssertSeen(_player.Hero.Transform.Position, _player.PositionOf("BuildingBallista"), captain.Transform.Position);
            _player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
            _player.Play(1);

            // Players click once more, also after the last bolt.
            _player.Tap(_player.All<UiBallistaView>()[0].ButtonAttack);
            _player.Play(3);
        }

        // Three bolts with 480 each take 1440 from the captain and as much from the wall, which
        // keeps 3560 of 5000. A second shot from the extra tap, or a miss, would change these
        // numbers.
        Assert.Equal(captain.MaxHealth - 3 * 480, captain.Health.Value);
        Assert.Equal(5000 - 3 * 480, _player.All<OcBuildingTarget>()[0].CurrentHealth);
        Assert.Equal(10, _player["BallistaXp"]);
        Assert.False(_player.Has("Marker"));
        var position = _player.Hero.Transform.Position;
        Assert.True(Vector3.Distance(stand, position) < 0.5f, "the clicks send him away");
        _player.Give("Tickets", 2);
        // He still stands where he has fired, and staying there must not pay for the next use. He
        // has to leave the zone first.
        _player.Read("Step off and back on to pay", atMost: 2);
        _player.WalkTo(position + new Vector3(-3, 0, 0));
        Assert.True(Vector3.Distance(position, _player.Hero.Transform.Position) > 2, "the hero stays at the ballista");

        // The ballista is reloading, and uses a ticket automatically to be ready at once. Its sign says so before he stands
        // there. It never fires automatically.
        _player.WalkTo(_player.PositionOf("Ballista zone") - new Vector3(2, 0, 0));
        // Read 2 in front of the zone, where nothing has been paid yet.
        _player.Read("Paid while you stand here", atMost: 2);
        Assert.Equal(2, _player["Tickets"]);
        _player.WalkTo(_player.PositionOf("Ballista zone"));
        _player.Play(2);
        // The ticket is taken after a pause: 2 are still there after 2 seconds, and 1 when the
        // marker comes.
        Assert.True(_player["Tickets"] == 2, "there is no time to read the price");
        Assert.True(_player.Until(() => _player.Has("Marker"), 6), "it takes no ticket");
        Assert.Equal(1, _player["Tickets"]);
        _player.AimAt(captain.Transform.Position);
        _player.Play(4);
        // Aiming alone for 4 seconds must use up no bolt, so all three are left.
        Assert.Equal(3, _player.All<OcBallista>()[0].CurrentBulletCount);
    }

    [Fact]
    public void After_the_victory_no_help_takes_tickets_any_more()
    {
        Play(static assets => [(SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8)),
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(-5, -8)), (WeaponStand.Build(assets), new(-5, 2)),
            (Person(assets, "EnemyRaider"), new(0, 12))]);
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        // The ballista is reloading, so it could be used at once only for a ticket. The hero has
        // one, so it could be taken from him if the help stayed open.
        _player.All<OcBallista>()[0].SetLastUsedTime(_player.GetService<ITimeProvider>().UtcNow);
        _player.Give("Tickets", 1);
        var zone = _player.PositionOf("Ballista zone");
        // Shows that all the help is there before the victory, so that its absence afterwards
        // means something.
        Assert.True(_player.Has("Recruit zone") && _player.Has("Weapon zone") && _player.Has("Blade"));
        _player.FellRaiders();
        _player.WaitUntil(() => !_player.Has("Blade"), atMost: 1);
        Assert.False(_player.Has("Recruit zone") || _player.Has("Weapon zone"));
        _player.WalkTo(zone);
        // Tries the second way to the ballista as well, by a direct call in addition to standing
        // in its place.
        _player.RunInFrame(_player.GetService<IBallistaAddedReactiveSystem>().ActivateAnyBallista);
        _player.Play(3);
        Assert.Equal((1, false), (_player["Tickets"], _player.Has("Marker")));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_victory_by_any_bolt_frees_the_hero_from_the_ballista_and_gives_experience_once(int bolt)
    {
        Play(static assets => [(SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 8))]);

        // With the next gain, the ballista reaches a level with one bolt more.
        _player.Give("BallistaXp", 110);
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        _player.WalkTo(_player.PositionOf("Ballista zone"));
        Assert.True(_player.Until(() => _player.Has("Marker"), 6), "nobody takes aim");
        var ballista = _player.All<OcBallista>()[0];
        // Makes it look as if the bolts before had been fired and had hit: for the third, one bolt
        // is left and two hits are counted; for the first, three are left and none is counted.
        ballista.CurrentBulletCount = 4 - bolt;
        ballista.CurrentHitCount = bolt - 1;
        _player.AimAt(Raiders[0].Transform.Position);
        _player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
        _player.WaitUntil(() => Raiders.Count == 0, atMost: 6);
        _player.WaitUntil(() => !_player.Has("Marker"), atMost: 2);
        // 110 and one gain of 10, no matter how many bolts were left at the victory.
        Assert.Equal(120, _player["BallistaXp"]);
    }

    [Fact]
    public void Only_raiders_who_fall_to_the_ballista_count_for_its_daily_mission()
    {
        Play(static assets =>
            [
                (SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8)),
                (Person(assets, "EnemyRaider"), new(0, 8)),
                (Person(assets, "EnemyRaider"), new(7, 8)),
            ]);
        var tasks = _player.GetService<IDailyMissionsController>();
        _player.GetService<IGameDataController>().CurrentGameData.DailyMissionsActive = true;
        _player.RunInFrame(tasks.Reset);
        // There is no such mission while the ballista isn't built. The second reset, after it has
        // been built, draws the missions again and must bring it.
        Assert.Null(Progress());
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        _player.RunInFrame(tasks.Reset);
        var first = Raiders[0];
        var second = Raiders[1];
        // This raider falls to damage that names the hero as its source. The progress below has to
        // stay at 0/2.
        _player.RunInFrame(() => second.ApplyDamage(new DamageData(second.MaxHealth, _player.Hero), isBaseTarget: true));
        _player.WalkTo(_player.PositionOf("Ballista zone"));
        Assert.True(_player.Until(() => _player.Has("Marker"), 6), "nobody takes aim");
        Assert.Equal("0/2", Progress());

        _player.AimAt(first.Transform.Position);
        _player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
        Assert.True(_player.Until(() => Progress() == "1/2", 6), $"{Progress()}; the raider has {first.Health.Value} left");

        // Null if there is no such mission at the moment, which the first check relies on. The
        // missions are looked up at each call, so a reset between two calls does no harm.
        string? Progress() => tasks.GetMissions().FirstOrDefault(static task =>
            task is MissionDestroyXEnemyUnitsFromBallista)?.GetProgressBarText();
    }

    [Fact]
    public void A_hero_who_leaves_the_red_ring_in_time_avoids_the_attack_of_the_captain()
    {
        Play(static assets => [(Person(assets, "EnemyCaptain"), new(0, -4.5f))]);

        // Otherwise the captain's first hit would defeat the hero.
        _player.RunInFrame(() => _player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1000));
        _player.StartBattle();
        // Waits for a first hit, which he survives with the added health. The ring is then watched
        // for the blow after it.
        Assert.True(_player.Until(() => _player.Hero.Health.Value < _player.Hero.MaxHealth, 20), "he strikes nobody");

        Assert.True(_player.Until(() => _player.Has("Threat"), 5), "nothing foretells his next blow");
        var health = _player.Hero.Health.Value;
        // Keeps his x and goes back to z = -11. He has 0.9 seconds to get out of the ring.
        _player.WalkTo(new Vector3(_player.Hero.Transform.Position.X, 0, -11), atMost: 0.9);
        Assert.True(_player.Until(() => !_player.Has("Threat"), 2));
        // More health than before is allowed, because only a loss would mean that he was hit.
        Assert.True(_player.Hero.Health.Value >= health, "the blow has reached him");
    }

    [Fact]
    public void Technologies_of_the_ballista_apply_on_enemy_islands()
    {
        Play(static assets => [(SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8))]);
        var scholar = new InstantUpgrades(_player);
        scholar.Learn("tech_ballista_attack");
        scholar.Learn("tech_ballista_reload");
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        var ballista = _player.All<OcBallista>()[0];
        // The attack goes from 480 to 840, and the time to reload from 180 to 60 seconds.
        Assert.Equal((480 + 360, 180 - 120), (ballista.Damage, ballista.CooldownSeconds));
    }

    [Fact]
    public void An_upgraded_ballista_turns_its_new_bow()
    {
        Play(static assets => [(SiegeBallista.Build(assets, new Vector3(0, 0, 6), new Vector3(20, 0, 16)), new(5, -8))]);
        _player.RunInFrame(() => _player.Building("BuildingBallista").SetLevel(1));
        _player.Play(0.5);
        var ballista = _player.All<OcBallista>()[0];
        // The part that turns belongs to the model of the level. After the upgrade it has to be
        // another object, and a visible one, or aiming would turn the bow that is no longer shown.
        var before = ballista.RootRotate;
        _player.Give("BallistaXp", 125);
        _player.Play(1);
        Assert.NotEqual(before, ballista.RootRotate);
        Assert.True(ballista.RootRotate!.Object.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_raiders_fall_with_their_main_castle_and_the_soldiers_take_what_still_stands(bool hasInfirmary)
    {
        Play(assets =>
        {
            var band = new Squad();
            return
            [
                (TestIsland.RaiderHouse(ShipKeeps.ShipKeep, 40, new OcCastleMainLevel()), new(0, 10)),
                .. hasInfirmary
                    ? [(TestIsland.RaiderHouse(CampGear.Infirmary, 300, new OcSquadRepair { Squad = band }), new Vector2(4, -5))]
                    : Array.Empty<(SceneObject, Vector2)>(),
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(-8, 10)),
                (Person(assets, "SoldierMilitia"), new(3, -12)),
            ];
        });
        // Both counters are filled by events, so they're subscribed before the battle starts. They
        // show how often something happened and not just the final state.
        var wins = 0;
        var healed = 0;
        _player.GetService<ICharactersController>().OnReturnCharacter.Subscribe(_ => healed++);
        _player.GetService<SignalBus>().Subscribe<SignalBattleComplete>(_ => wins++);
        _player.StartBattle();
        _player.RunInFrame(() => _player.All<OcCastleMainLevel>()[0].Get<OcBuildingTarget>()!
            .TakeDamage(40));
        _player.Play(1);
        Assert.Empty(_player.GetService<ICharactersController>().Enemies);
        // Without an infirmary, the fall of the castle wins at once and no target is left. With
        // one, there is no victory yet and one target still stands.
        Assert.Equal((hasInfirmary ? 0 : 1, hasInfirmary ? 1 : 0), (wins, _player.All<OcBuildingTarget>().Count));
        Assert.True(_player.Until(() => _player.All<OcBuildingTarget>().Count == 0, 60), "the sick-bay stands");
        _player.Play(1);
        // Exactly one victory in both cases. Nobody may have been healed, although the infirmary
        // was still standing when its raider fell.
        Assert.Equal((1, 0), (wins, healed));
        Assert.Single(Soldiers);
    }

    [Fact]
    public void When_all_raiders_have_fallen_the_arrow_leads_to_what_still_stands()
    {
        Play(static assets =>
        [
            (TestIsland.RaiderHouse(Palisades.Watchtower, 60), new(6, 8)), (Person(assets, "EnemyRaider"), new(-6, 12)),
        ]);
        _player.StartBattle();
        _player.RunInFrame(() => Raiders[0].TakeDamage(500));
        // The raider stood at (-6, 12), so the arrow has to have changed its target to the tower.
        AssertArrowAt(new(6, 8));
    }

    [Fact]
    public void As_long_as_the_fallen_come_back_the_arrow_leads_to_their_infirmary()
    {
        Play(static assets =>
        {
            var band = new Squad();
            return
            [
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(-6, 12)),
                (TestIsland.RaiderHouse(CampGear.Infirmary, 50, new OcSquadRepair { Squad = band }), new(6, 8)),
            ];
        });
        _player.StartBattle();
        // The raider is still alive here, yet the arrow passes him over: he would only come back.
        AssertArrowAt(new(6, 8));

        const string message = "Beaten raiders come back! Tear down the infirmary yourself.";
        // The hint must not come before somebody has fallen. It is read after the raiders fall,
        // and has to go when the infirmary does.
        Assert.DoesNotContain(_player.All<UiLevelNumberView>(), static heading => heading.TextNotice.Value == message);
        _player.FellRaiders();
        _player.Read(message);
        _player.Fell<OcBuildingTarget>();
        _player.WaitUntil(() => !_player.All<UiLevelNumberView>()[0].DefeatTimerRoot.Active, atMost: 5);
    }

    [Fact]
    public void The_arrow_leads_to_recruits_then_to_the_battle_zone_and_then_to_raiders()
    {
        Play(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)), (Person(assets, "EnemyRaider"), new(0, 9)),
            (TestIsland.RaiderHouse(Palisades.Watchtower, 60), new(6, 8)),
        ]);
        // Read before the walk, because the zone is gone once the recruits have joined.
        var camp = _player.PositionOf("Recruit zone");
        AssertArrowAt(new(camp.X, camp.Z));
        _player.WalkTo(camp);
        _player.WaitUntil(() => !_player.Has("Recruit zone"), atMost: 4);
        var muster = _player.All<StartBattleTriggerZone>()[0].TriggerZone.Transform.Position;
        AssertArrowAt(new(muster.X, muster.Z));

        _player.StartBattle();
        // The raider comes before the tower at (6, 8), which is a target as well.
        AssertArrowAt(new(0, 9));
    }

    [Fact]
    public void A_tower_shoots_at_a_hero_nearby_even_before_the_battle()
    {
        Play(static assets => [(TestIsland.RaiderHouse(Palisades.Watchtower, 60, new OcBuildingAttack
        {
            AttackSetting = assets.Get<CharacterData>("Game/Characters/EnemyTowerArcher").MakeAttackSettings!(),
            Damage = 7,
        }), new(0, 4))]);
        var tower = _player.All<BuildingView>().Find(static building => building.IsEnemy)!;
        // Bolts start from the tower itself, as this simple house is given no other point for
        // them.
        tower.SetBulletSpawnPoint(tower.Transform);
        _player.Play(5);
        // At first the hero is out of reach, so 5 seconds do him no harm. At z = 0.5 he is 3.5
        // from the tower, and 2.5 seconds bring two hits of 7, which make 14.
        Assert.Equal(_player.Hero.MaxHealth, _player.Hero.Health.Value);
        _player.WalkTo(new Vector3(0, 0, 0.5f));
        _player.Play(2.5);
        Assert.Equal(_player.Hero.MaxHealth - 14, _player.Hero.Health.Value);
    }

    [Fact]
    public void A_full_forge_makes_four_soldiers_strike_harder_whether_they_wait_or_are_still_to_come()
    {
        Play(assets => [(Forge.Build(assets), new(-5, -8)), (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 8), new(2, 0))]);
        _player.Give("Stone", 45);
        // Keeps those who are there when the forge is filled. All of them must have the upgrade at
        // once, and later arrivals get what is left of the four.
        var waiting = Soldiers;
        _player.WalkTo(_player.PositionOf("Forge zone"));
        _player.Read("40");
        // The forge takes 40 of the 45 stone, and no more while he stays.
        Assert.True(_player.Until(() => _player["Stone"] == 5, 5), $"{_player["Stone"]} stone is left");
        Assert.All(waiting, static soldier => Assert.Equal(12, soldier.DamageCharacters));
        _player.Play(50);

        Assert.Equal(8, Soldiers.Count);
        // The forge raises the damage from 8 to 12, for four of the eight men and not for whoever
        // comes after them.
        Assert.Equal(4, Soldiers.Count(static soldier => soldier.DamageCharacters == 12));
        Assert.Equal(4, Soldiers.Count(static soldier => soldier.DamageCharacters == 8));

        // With no enemies on the island, this check ends the battle, after which neither zone may
        // take a payment.
        _player.RunInFrame(_player.GetService<ICharactersController>().CheckBattleComplete);
        Assert.False(_player.Has("Forge zone") || _player.Has("Training zone"), "the player pays for nothing");
    }

    [Fact]
    public void A_forge_that_is_filled_before_there_are_soldiers_upgrades_the_first_ones()
    {
        Play(static assets =>
        [
            (Forge.Build(assets), new(-5, -8)),
            (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 2,
                new CurrencyAmount(assets.Get<CurrencyData>("Game/Currency/RegularCoins"), 10)), new(2, 0)),
        ]);
        var price = _player.All<OcForgeZone>()[0].Price!;
        _player.Give("Stone", 12);
        // Too little stone is shown as a part of the price. With 33 more he has 45, and the sign
        // shows just the price.
        Assert.Equal(("12/40", true), (price.TextAmount.Value, price.IsShort!()));
        _player.Give("Stone", 33);
        // Enough for both soldiers at 10 each. They are hired after the forge has been filled, so
        // the upgrade has to wait for them.
        _player.Give("RegularCoins", 20);
        Assert.Equal(("40", false), (price.TextAmount.Value, price.IsShort()));
        _player.WalkTo(_player.PositionOf("Forge zone"));
        _player.WaitUntil(() => _player["Stone"] == 5, atMost: 5);
        _player.WalkTo(_player.PositionOf("Soldier zone"));
        _player.WaitUntil(() => Soldiers.Count == 2, atMost: 14);
        Assert.All(Soldiers, static soldier => Assert.Equal(12, soldier.DamageCharacters));
    }

    [Theory]
    [InlineData(2, 20)]
    [InlineData(4, 0)]
    public void Better_soldiers_keep_the_upgrade_of_the_forge_without_a_second_payment(int men, int stock)
    {
        Play(assets => [(Forge.Build(assets), new(-5, -8)),
            (TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], men), new(2, 0))]);
        _player.Give("Stone", 80);
        _player.Play(14);
        var forge = _player.All<OcForgeZone>()[0];
        var zone = _player.PositionOf("Forge zone");
        _player.WalkTo(zone);
        _player.WaitUntil(() => _player["Stone"] == 40, atMost: 5);
        _player.RunInFrame(_player.All<OcProductionCharacter>()[0].UpgradeUnits);
        // Each upgraded man uses up 10 of the 40 stone in the forge: two leave 20, four leave
        // nothing. Exchanging the men for better ones must not use any more.
        Assert.Equal(stock, forge.CurrencyCurrent!.Amount);

        // Leaves the zone and enters it again, so that the forge takes stone once more.
        _player.WalkTo(zone + new Vector3(4, 0, -3));
        _player.WalkTo(zone);
        // The hero has 40 and fills the forge up to 40. With 20 in stock he pays 20 and keeps 20;
        // with nothing in stock he pays 40 and keeps nothing. So what he keeps equals the former
        // stock.
        _player.WaitUntil(() => _player["Stone"] == stock, atMost: 5);
        Assert.Equal(40, forge.CurrencyCurrent.Amount);
        Assert.All(Soldiers, static soldier => Assert.Equal(18, soldier.DamageCharacters));
    }

    [Fact]
    public void A_camp_of_the_raiders_trains_no_more_than_it_has_places()
    {
        Play(static assets => [(TrainingCamp.Build(assets, ["EnemyRaider"], soldierCount: 2), new(2, 0))]);
        // Much longer than two raiders need, so a third would have come if the camp had room for
        // one.
        _player.Play(20);
        Assert.Equal(2, Raiders.Count);
    }

    [Fact]
    public void A_camp_trains_soldiers_while_the_hero_pays_for_them_also_when_all_have_fallen()
    {
        Play(static assets =>
        [
            (TrainingCamp.Build(assets, ["SoldierMilitia"], soldierCount: 2,
                new CurrencyAmount(assets.Get<CurrencyData>("Game/Currency/RegularCoins"), 10)), new(2, 0)),
            (TestIsland.RaiderHouse(CampGear.Infirmary, 5000), new(0, 14)),
        ]);
        _player.Give("RegularCoins", 35);
        _player.Play(12);
        // While the hero keeps away, the camp trains nobody and takes no coins.
        Assert.Equal((0, 35), (Soldiers.Count, _player["RegularCoins"]));
        _player.WalkTo(_player.PositionOf("Soldier zone"));
        _player.Read("10");
        _player.Play(2);
        // A value between the ends shows that the training is under way and has neither just begun
        // nor finished.
        Assert.InRange(_player.Shown<CanvasProgressBar>()!.Slider!.Value, 0.1f, 0.9f);
        Assert.True(_player.Until(() => !_player.Has("Soldier zone"), 14), "the camp isn't full");
        _player.StartBattle();
        _player.Play(12);
        // Two soldiers at 10 each leave 15 of 35. The 12 seconds after the start of the battle
        // must bring no third.
        Assert.Equal((2, 15), (Soldiers.Count, _player["RegularCoins"]));

        _player.RunInFrame(() => Soldiers.ForEach(static soldier => soldier.TakeDamage(500)));
        _player.WalkTo(_player.PositionOf("Soldier zone"));
        _player.Play(12);
        // The camp has room again after all have fallen. One soldier brings the balance from 15 to
        // 5, which is too little for another.
        Assert.Equal((1, 5), (Soldiers.Count, _player["RegularCoins"]));
        var house = _player.All<OcBuildingTarget>()[0];
        var health = house.CurrentHealth;
        // Steps off the zone and back on it to get the offer that sends the new soldier into
        // battle.
        _player.WalkTo(_player.PositionOf("Battle zone") + new Vector3(-5, 0, 0));
        _player.WalkTo(_player.PositionOf("Battle zone"));
        _player.Press<UiBattleActivateView>(static offer => offer.ButtonBattleActivateBattle, atMost: 5);
        Assert.True(_player.Until(() => house.CurrentHealth < health, 20), "he stays in the camp");
        _player.Play(40);
        Assert.False(_player.GetService<IBattleController>().IsBattleComplete, "the island is lost though he still fights");
    }

    [Fact]
    public void Paid_training_replaces_the_waiting_soldiers_with_better_ones()
    {
        Play(assets => [(TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], soldierCount: 2), new(2, 0))]);
        _player.Give("RegularCoins", 1000);
        _player.Play(12);
        Assert.False(_player.Shown<CanvasProgressBar>().Exists(), "nobody is on his way");
        Assert.Equal(["SoldierMilitia", "SoldierMilitia"], Soldiers.Select(static soldier => soldier.CharacterDataId));
        // Gives one of the two men an upgrade of his own. The different damage further down shows
        // that his replacement has kept it.
        _player.RunInFrame(() => Soldiers[0].UpgradeDamage(0));

        _player.WalkTo(_player.PositionOf("Squad ground") - new Vector3(0, 0, 2));
        Assert.True(_player.Until(() => _player.Has("Portrait"), 2), "nobody shows him the squad");

        _player.WalkTo(_player.PositionOf("Training zone"));
        Assert.False(_player.Has("Portrait"));
        _player.Press<UiUnitUpgradeView>(static window => window.CollectionUnitUpgrade.GetItems()[0].ButtonUpgrade);
        // At least one of the 1000 coins has to be gone; the exact price doesn't matter here.
        Assert.InRange(_player["RegularCoins"], 0, 999);
        _player.Play(0.1);
        Assert.Equal(["SoldierMilitia2", "SoldierMilitia2"], Soldiers.Select(static soldier => soldier.CharacterDataId));
        Assert.Equal(2, Soldiers.DistinctBy(static soldier => soldier.DamageCharacters).Count());
        _player.WaitUntilClosed<UiUnitUpgradeView>();
        // The men are now of the last kind in the list, so the zone has nothing more to offer.
        Assert.False(_player.Has("Training zone"), "nothing is left to train");

        _player.WalkTo(_player.PositionOf("Squad ground") - new Vector3(0, 0, 2));
        Assert.True(_player.Until(() => _player.Has("Portrait"), 2));
        _player.StartBattle();
        Assert.False(_player.Has("Portrait"), "the picture stays while his men march");
    }

    [Fact]
    public void Training_goes_on_when_the_hero_falls_and_closes_at_the_victory_with_its_window()
    {
        Play(assets => [(TrainingCamp.Build(assets, ["SoldierMilitia", "SoldierMilitia2"], soldierCount: 2), new(2, 0)),
            (Person(assets, "EnemyRaider"), new(0, 18))]);
        _player.Play(12);
        _player.StartBattle();
        _player.RunInFrame(() => _player.Hero.TakeDamage(5000));
        // The order matters: while the hero is gone there is none to ask for his health, so his
        // presence is checked first.
        _player.WaitUntil(() => _player.HasHero && _player.Hero.Health.Value > 0, atMost: 30);
        _player.WalkTo(_player.PositionOf("Training zone"));
        _player.WaitForScreen<UiUnitUpgradeView>();
        // The victory comes while the window is open, and has to close it without a click.
        _player.FellRaiders();
        _player.WaitUntilClosed<UiUnitUpgradeView>();
    }

    private void AssertArrowAt(Vector2 position)
    {
        // Gives the arrow a second to settle after the last change.
        _player.Play(1);
        // Throws if there is no arrow, so a missing one fails the test too. Its height is ignored.
        var arrow = _player.Arrow!.Value;
        Assert.True(Vector2.Distance(new(arrow.X, arrow.Z), position) < 0.5f, $"the arrow is at {arrow}");
    }

    /// <summary>
    /// Checks that all given places are on the screen, after a moment for the camera to follow.
    /// </summary>
    private void AssertSeen(params ReadOnlySpan<Vector3> places)
    {
        _player.Play(0.3);
        var view = _player.View;
        foreach (var position in places)
        {
            var seen = view.WorldToScreen(position);
            // A point behind the camera can also fall inside the rectangle, so the depth has to be
            // positive as well.
            Assert.True(seen.Z > 0 && new Rect(0, 0, view.ScreenSize.X, view.ScreenSize.Y).Contains(new(seen.X, seen.Y)),
                $"{position} is at {seen}");
        }
    }

    private static SceneObject Person(Assets assets, string kind) =>
        assets.Get<Template<CharacterView>>("Prefabs/Characters/" + kind).Build().Object;

    /// <summary>The hero himself doesn't fight, so only his soldiers can defeat the enemy.</summary>
    private void LeadToRaider()
    {
        _player.StartBattle();
        _player.Hero.SetCanBattle(false);
        // Stops 7 in front of the raider, to bring the soldiers near him.
        _player.WalkTo(Raiders[0].Transform.Position - new Vector3(0, 0, 7));
    }

    /// <summary>
    /// Starts the game on an island made of the given objects. The scene has to be in the catalog
    /// before HomePlayer asks for it by name. The objects are made when the scene is built, with
    /// the assets of this loop, and not when this method is called.
    /// </summary>
    private void Play(Func<Assets, IEnumerable<(SceneObject Object, Vector2 Place)>> furnish, bool hasSamples = false)
    {
        var loop = new GameLoop(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
        if (hasSamples)
            SampleTests.Advertise(loop);
        const string name = TestIsland.ScenePrefix + "test";
        loop.Stage.Catalog.Add(name, scene => TestIsland.Build(scene, furnish(loop.Module<Assets>())));
        _player = new HomePlayer(loop, name);
    }
}
