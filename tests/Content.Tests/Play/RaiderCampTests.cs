/*
 * Builds small islands with infirmaries, castles, towers and squads, and checks who comes back,
 * when the battle is won and where the arrow points. OpenIsland receives scene objects with their
 * positions on the ground; the tests then deal damage directly or let soldiers fight, and play on
 * for some seconds. An infirmary belongs to certain raiders through a shared Squad instance, which
 * is a component of the raiders' parent object and also the Squad of the infirmary's
 * OcSquadRepair.
 */
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Game.Battle;
using Game.UiViews;
using Game.Units;
using Game.World;
using R3;

namespace Content.Tests.Play;

/// <summary>Infirmaries and castles of the raiders, and the arrow that leads there.</summary>
public sealed class RaiderCampTests : OutpostTest
{
    [Fact]
    public void An_infirmary_brings_back_the_fallen_of_its_squad_until_it_burns()
    {
        OpenIsland(static assets =>
        {
            var band = new Squad();
            var squad = new SceneObject("Band") { Components = { band } };
            // The raiders must be children of the object that carries the squad, here at x 0, 2
            // and 4.
            for (var i = 0; i < 3; i++)
                squad.Children.Add(Person(assets, "EnemyRaider").At(2 * i, 0));
            return [(squad, new(-2, 6)),
                (TestIsland.CreateBuilding(CampGear.Infirmary, 50, new OcSquadRepair { Squad = band }), new(8, 6))];
        });
        var raiders = Player.Raiders;
        // The fallen only become inactive while their infirmary stands, so this list can be used
        // for the whole test.
        raiders.ForEach(static raider => raider.TakeDamage(500));
        Player.Play(1);

        // The open settings pause the battle.
        Player.Press<UiSettingsOpenView>(static hud => hud.ButtonSettings);
        Player.Play(20);
        Player.Press<UiSettingsView>(static window => window.ButtonClose);
        // Twenty seconds would be more than enough for all three, who need about twelve of play in
        // total. If the pause did not stop the infirmary, somebody would be up again here.
        Assert.All(raiders, static raider => Assert.False(raider.Object.Active));

        Player.Play(4);
        Assert.Equal(2, raiders.Count(static raider => raider.Object.Active));

        Player.Play(7);
        Assert.All(raiders, static raider => Assert.True(raider.Object.Active && raider.Health.Value == raider.MaxHealth));

        // The damage equals the infirmary's health of 50, so it falls before the raiders are
        // struck again. This time they don't just become inactive but cease to exist.
        Player.All<OcBuildingTarget>().ForEach(static target => target.TakeDamage(50));
        raiders.ForEach(static raider => raider.TakeDamage(500));
        Player.Play(10);
        Assert.All(raiders, static raider => Assert.False(raider.Exists()));
        // Each raider has fallen twice but is paid for once. With a reward of 5, three raiders
        // give 15 coins and not 30.
        Assert.Equal(raiders.Count * raiders[0].CharacterData!.RewardOnDeath!.Amount, Player["RegularCoins"]);
    }

    [Fact]
    public void Soldiers_attack_the_infirmary_as_soon_as_the_raider_who_has_hit_their_hero_lies_in_it()
    {
        OpenIsland(static assets =>
        {
            var band = new Squad();
            return
            [
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(3, -3)),
                (TestIsland.CreateBuilding(CampGear.Infirmary, 5000, new OcSquadRepair { Squad = band }), new(7, -4)),
                (Person(assets, "SoldierMilitia"), new(4, -8)), (Person(assets, "EnemyRaider"), new(-9, 10)),
            ];
        });
        Player.StartBattle();
        // The hero is kept from fighting, so that damage to the infirmary comes from the militia.
        Player.Hero.SetCanBattle(false);
        // There is a second raider without a squad at the other end of the island; only the one
        // with a squad can lie in the infirmary.
        var raider = Player.Raiders.Find(static one => one.Squad is not null)!;
        // The hit names the raider as its source. It has to come before he falls, since the
        // soldiers' choice of target depends on who has hit their hero.
        Player.RunInFrame(() => Player.Hero.TakeDamage(1, raider));
        Player.RunInFrame(() => raider.TakeDamage(raider.MaxHealth));
        var infirmary = Player.All<OcBuildingTarget>()[0];
        Assert.True(Player.Until(() => infirmary.CurrentHealth < infirmary.MaxHealth, 6), "they strike at nobody");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_raiders_fall_with_their_main_castle_and_the_soldiers_take_what_still_stands(bool hasInfirmary)
    {
        OpenIsland(assets =>
        {
            var band = new Squad();
            // The infirmary is created in both cases but only placed on the island if hasInfirmary
            // is true. The band exists either way, so the raider is the same.
            var infirmary = TestIsland.CreateBuilding(CampGear.Infirmary, 300, new OcSquadRepair { Squad = band });
            (SceneObject, Vector2)[] infirmaries = hasInfirmary ? [(infirmary, new(4, -5))] : [];
            return
            [
                (TestIsland.CreateBuilding(ShipKeeps.ShipKeep, 40, new OcCastleMainLevel()), new(0, 10)),
                .. infirmaries,
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(-8, 10)),
                (Person(assets, "SoldierMilitia"), new(3, -12)),
            ];
        });
        var wins = 0;
        // Counts characters who return. It must stay at zero, even though the infirmary outlasts
        // the castle by some time.
        var healed = 0;
        Player.GetService<ICharactersController>().OnReturnCharacter.Subscribe(_ => healed++);
        Player.GetService<SignalBus>().Subscribe<SignalBattleComplete>(_ => wins++);

        Player.StartBattle();
        // Forty is exactly the health of the castle, so this blow brings it down without any help
        // from the soldiers.
        Player.RunInFrame(() => Player.All<OcCastleMainLevel>()[0].Get<OcBuildingTarget>()!.TakeDamage(40));
        Player.Play(1);
        Assert.Empty(Player.GetService<ICharactersController>().Enemies);
        // Without an infirmary, nothing is left and the battle is won at once. With one, the
        // raiders are gone as well, but the victory has to wait until the soldiers have torn the
        // building down.
        Assert.Equal(hasInfirmary ? 0 : 1, wins);
        Assert.Equal(hasInfirmary ? 1 : 0, Player.All<OcBuildingTarget>().Count);
        Assert.True(Player.Until(() => Player.All<OcBuildingTarget>().Count == 0, 60), "the sick-bay stands");

        Player.Play(1);
        // A second after the last building has gone, both cases must have exactly one victory, so
        // it is neither lost nor signalled twice.
        Assert.Equal(1, wins);
        Assert.Equal(0, healed);
        Assert.Single(Player.Soldiers);
    }

    [Fact]
    public void When_all_raiders_have_fallen_the_arrow_leads_to_what_still_stands()
    {
        OpenIsland(static assets =>
        [
            (TestIsland.CreateBuilding(Palisades.Watchtower, 60), new(6, 8)),
            (Person(assets, "EnemyRaider"), new(-6, 12)),
        ]);
        Player.StartBattle();
        Player.RunInFrame(() => Player.Raiders[0].TakeDamage(500));
        // The arrow must point to the tower, not to (-6, 12), where the raider stood.
        AssertArrowAt(new(6, 8));
    }

    [Fact]
    public void As_long_as_the_fallen_come_back_the_arrow_leads_to_their_infirmary()
    {
        OpenIsland(static assets =>
        {
            var band = new Squad();
            return
            [
                (new SceneObject("Band") { Components = { band }, Children = { Person(assets, "EnemyRaider") } }, new(-6, 12)),
                (TestIsland.CreateBuilding(CampGear.Infirmary, 50, new OcSquadRepair { Squad = band }), new(6, 8)),
            ];
        });
        Player.StartBattle();
        // The raider is still on his feet at (-6, 12), yet the arrow already points to the
        // infirmary.
        AssertArrowAt(new(6, 8));

        const string message = "Beaten raiders come back! Tear down the infirmary yourself.";
        // The notice must not appear at the start of the battle, but only after raiders have
        // fallen. Without this check, Read below would also accept a notice that had been there
        // all along.
        Assert.DoesNotContain(Player.All<UiLevelNumberView>(), static heading => heading.TextNotice.Value == message);

        Player.FellRaiders();
        Player.Read(message);
        Player.Fell<OcBuildingTarget>();
        Player.WaitUntil(() => !Player.All<UiLevelNumberView>()[0].DefeatTimerRoot.Active, atMost: 5);
    }

    [Fact]
    public void The_arrow_leads_to_recruits_then_to_the_battle_zone_and_then_to_raiders()
    {
        OpenIsland(static assets =>
        [
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 9)),
            (TestIsland.CreateBuilding(Palisades.Watchtower, 60), new(6, 8)),
        ]);
        // The position is read before the hero walks there, because the zone disappears once he
        // has collected the recruits.
        var camp = Player.PositionOf("Recruit zone");
        AssertArrowAt(new(camp.X, camp.Z));

        Player.WalkTo(camp);
        Player.WaitUntil(() => !Player.Has("Recruit zone"), atMost: 4);
        var muster = Player.All<StartBattleTriggerZone>()[0].TriggerZone.Transform.Position;
        AssertArrowAt(new(muster.X, muster.Z));

        Player.StartBattle();
        AssertArrowAt(new(0, 9));
    }

    /// <summary>
    /// Gives the arrow a second to turn to its new target and then compares x and z only, since
    /// height doesn't matter. An arrow at x 6.3 and z 8.2 is about 0.36 from (6, 8) and passes.
    /// </summary>
    private void AssertArrowAt(Vector2 position)
    {
        Player.Play(1);
        var arrow = Player.Arrow!.Value;
        Assert.True(Vector2.Distance(new(arrow.X, arrow.Z), position) < 0.5f, $"the arrow is at {arrow}");
    }
}
