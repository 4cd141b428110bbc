/*
 * Plays small islands built in code around a ballista and checks its aim, damage, experience,
 * ticket use, daily mission and upgrades. Each test opens an island from pairs of an object and
 * its ground position, then unlocks the ballista. Where a test shoots, it walks the hero into the
 * zone and waits for the marker, which shows that he has taken aim, before it calls AimAt and
 * presses the attack button. The expected figures are written out: 480 damage a bolt, three bolts
 * a load and 10 experience a load.
 */
using Content.Levels;
using Content.Models.Raiders;
using Content.Outposts;
using Game.App;
using Game.Battle;
using Game.Daily;
using Game.Missions;
using Game.Saves;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

public sealed class BallistaTests : OutpostTest
{
    [Fact]
    public void The_ballista_hits_where_the_player_aims_and_gains_experience()
    {
        OpenIsland(static assets =>
            [
                (Ballista(assets), new(5, -8)),
                (Person(assets, "EnemyCaptain"), new(0, 8)),
                // Only one end of the wall is within range.
                (TestIsland.CreateBuilding(Palisades.Watchtower, 5000, new NavigationObstacle { Size = new(12, 1) }), new(8, 9)),
            ]);
        // The zone must be missing here, which shows that UnlockBallista is what brings it.
        Assert.False(Player.Has("Ballista zone"));

        UnlockBallista();
        Player.WalkTo(Player.PositionOf("Ballista zone"));
        Assert.True(Player.Until(() => Player.Has("Marker"), 6), "nobody takes aim");

        var captain = Player.Raiders[0];
        // Kept from before the first shot, to find out later whether the clicks moved him.
        var stand = Player.Hero.Transform.Position;
        // Three shots use up one load.
        for (var shot = 0; shot < 3; shot++)
        {
            Assert.True(Player.AimAt(captain.Transform.Position));
            // The hero, the ballista and the target all have to be on the screen together while
            // the player aims.
            AssertSeen(Player.Hero.Transform.Position, Player.PositionOf("BuildingBallista"), captain.Transform.Position);
            Player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
            Player.Play(1);

            // Players click once more, also after the last bolt.
            Player.Tap(Player.All<UiBallistaView>()[0].ButtonAttack);
            Player.Play(3);
        }

        // 3 * 480 = 1440. The check is exact, so a fourth bolt set off by the extra clicks would
        // fail it. The captain has to survive, or the battle would be over before the reload is
        // tested.
        Assert.Equal(captain.MaxHealth - 3 * 480, captain.Health.Value);
        // The bolts were aimed at the captain, but the near end of the wall takes the full damage
        // too: 5000 - 1440 = 3560.
        Assert.Equal(5000 - 3 * 480, Player.All<OcBuildingTarget>()[0].CurrentHealth);
        // The gain is for the load as a whole: 10, and not 30 for three bolts.
        Assert.Equal(10, Player["BallistaXp"]);
        Assert.False(Player.Has("Marker"));

        // A click on the button must not also count as an order to walk, so he may drift by less
        // than 0.5.
        var position = Player.Hero.Transform.Position;
        Assert.True(Vector3.Distance(stand, position) < 0.5f, "the clicks send him away");

        // Two tickets, so that one left at the end shows that just one was taken.
        Player.Give("Tickets", 2);
        Player.Read("Step off and back on to pay", atMost: 2);
        // He was in the zone when the load ran out, and entering it again is what pays. So he has
        // to step off first.
        Player.WalkTo(position + new Vector3(-3, 0, 0));
        Assert.True(Player.DistanceTo(position) > 2, "the hero stays at the ballista");

        // The ballista is reloading, and uses a ticket automatically to be ready at once. Its sign says so before he stands
        // there. It never fires automatically.
        Player.WalkTo(Player.PositionOf("Ballista zone") - new Vector3(2, 0, 0));
        Player.Read("Paid while you stand here", atMost: 2);
        Assert.Equal(2, Player["Tickets"]);

        // The ticket goes only after a pause: both are still there after 2, and one is gone when
        // the marker appears.
        Player.WalkTo(Player.PositionOf("Ballista zone"));
        Player.Play(2);
        Assert.True(Player["Tickets"] == 2, "there is no time to read the price");
        Assert.True(Player.Until(() => Player.Has("Marker"), 6), "it takes no ticket");
        Assert.Equal(1, Player["Tickets"]);

        // Aiming without pressing the button must leave all three bolts in place.
        Player.AimAt(captain.Transform.Position);
        Player.Play(4);
        Assert.Equal(3, Player.All<OcBallista>()[0].CurrentBulletCount);
    }

    [Fact]
    public void After_the_victory_no_help_takes_tickets_any_more()
    {
        OpenIsland(static assets =>
        [
            (Ballista(assets), new(5, -8)),
            (RecruitCamp.Build(assets, "SoldierKnight", soldierCount: 2), new(-5, -8)),
            (WeaponStand.Build(assets), new(-5, 2)),
            (Person(assets, "EnemyRaider"), new(0, 12)),
        ]);
        UnlockBallista();
        // A ballista used just now is reloading, so it has a reason to take a ticket. Without
        // this, the unchanged ticket at the end would prove nothing.
        Player.All<OcBallista>()[0].SetLastUsedTime(Player.GetService<ITimeProvider>().UtcNow);
        Player.Give("Tickets", 1);
        var zone = Player.PositionOf("Ballista zone");
        // The helpers have to be there before the victory, or their absence afterwards would mean
        // nothing.
        Assert.True(Player.Has("Recruit zone") && Player.Has("Weapon zone") && Player.Has("Blade"));

        Player.FellRaiders();
        Player.WaitUntil(() => !Player.Has("Blade"), atMost: 1);
        Assert.False(Player.Has("Recruit zone") || Player.Has("Weapon zone"));

        Player.WalkTo(zone);
        // Standing in the zone is one way to start the ballista and this call is another. Neither
        // may take the ticket now.
        Player.RunInFrame(Player.GetService<IBallistaAddedReactiveSystem>().ActivateAnyBallista);
        Player.Play(3);
        Assert.Equal(1, Player["Tickets"]);
        Assert.False(Player.Has("Marker"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void A_victory_by_any_bolt_frees_the_hero_from_the_ballista_and_gives_experience_once(int bolt)
    {
        OpenIsland(static assets =>
        [
            (Ballista(assets), new(5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 8)),
        ]);

        // With the next gain, the ballista reaches a level with one bolt more.
        Player.Give("BallistaXp", 110);
        UnlockBallista();
        Player.WalkTo(Player.PositionOf("Ballista zone"));
        Assert.True(Player.Until(() => Player.Has("Marker"), 6), "nobody takes aim");

        var ballista = Player.All<OcBallista>()[0];
        // Makes it look as if the earlier bolts had been shot and had hit. For bolt 3, one bolt is
        // left and two hits are counted; for bolt 1, three are left and none is counted.
        ballista.CurrentBulletCount = 4 - bolt;
        ballista.CurrentHitCount = bolt - 1;
        Player.AimAt(Player.Raiders[0].Transform.Position);
        Player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
        Player.WaitUntil(() => Player.Raiders.Count == 0, atMost: 6);
        // With bolt 1 there are still bolts left, yet the hero has to be released.
        Player.WaitUntil(() => !Player.Has("Marker"), atMost: 2);
        // 110 + 10 = 120. A second gain for the same load would make it 130.
        Assert.Equal(120, Player["BallistaXp"]);
    }

    [Fact]
    public void Only_raiders_who_fall_to_the_ballista_count_for_its_daily_mission()
    {
        OpenIsland(static assets =>
        [
            (Ballista(assets), new(5, -8)),
            (Person(assets, "EnemyRaider"), new(0, 8)),
            (Person(assets, "EnemyRaider"), new(7, 8)),
        ]);
        var tasks = Player.GetService<IDailyMissionsController>();
        Player.GetService<IGameDataController>().CurrentGameData.DailyMissionsActive = true;
        // While the ballista is locked, the new set of missions must not contain one for it. The
        // second reset, after the unlock, must.
        Player.RunInFrame(tasks.Reset);
        Assert.Null(Progress());

        UnlockBallista();
        Player.RunInFrame(tasks.Reset);
        // Both raiders are fetched before one of them falls, because the fallen leave the list and
        // the indexes would shift.
        var first = Player.Raiders[0];
        var second = Player.Raiders[1];
        // The hero himself fells this one, so the progress has to stay at 0/2.
        Player.RunInFrame(() => second.TakeDamage(second.MaxHealth, Player.Hero));

        Player.WalkTo(Player.PositionOf("Ballista zone"));
        Assert.True(Player.Until(() => Player.Has("Marker"), 6), "nobody takes aim");
        Assert.Equal("0/2", Progress());

        Player.AimAt(first.Transform.Position);
        Player.Press<UiBallistaView>(static panel => panel.ButtonAttack, atMost: 4);
        Assert.True(Player.Until(() => Progress() == "1/2", 6), $"{Progress()}; the raider has {first.Health.Value} left");

        // Null means that today's missions include none for the ballista.
        string? Progress() => tasks.GetMissions().FirstOrDefault(static task =>
            task is MissionDestroyXEnemyUnitsFromBallista)?.GetProgressBarText();
    }

    [Fact]
    public void Technologies_of_the_ballista_apply_on_enemy_islands()
    {
        OpenIsland(static assets => [(Ballista(assets), new(5, -8))]);
        var scholar = new InstantUpgrades(Player);
        // Learned before the unlock, so the ballista must have the better values from its first
        // moment: 840 damage and 60 seconds.
        scholar.Learn("tech_ballista_attack");
        scholar.Learn("tech_ballista_reload");
        UnlockBallista();
        var ballista = Player.All<OcBallista>()[0];
        Assert.Equal(480 + 360, ballista.Damage);
        Assert.Equal(180 - 120, ballista.CooldownSeconds);
    }

    [Fact]
    public void An_upgraded_ballista_turns_its_new_bow()
    {
        OpenIsland(static assets => [(Ballista(assets), new(5, -8))]);
        UnlockBallista();
        Player.Play(0.5);
        var ballista = Player.All<OcBallista>()[0];
        var before = ballista.RootRotate;

        // Enough experience for the next level, which swaps the model.
        Player.Give("BallistaXp", 125);
        Player.Play(1);
        Assert.NotEqual(before, ballista.RootRotate);
        // A different root alone isn't enough: it could be missing or hidden, and the player would
        // see a bow that doesn't turn.
        Assert.True(ballista.RootRotate!.Object.IsActiveInHierarchy);
    }

    /// <summary>
    /// Plays a moment so that the camera can follow, then projects each place onto the screen. A
    /// point behind the camera can still get coordinates inside the screen, so its depth must be
    /// positive as well.
    /// </summary>
    private void AssertSeen(params ReadOnlySpan<Vector3> places)
    {
        Player.Play(0.3);
        var view = Player.View;
        foreach (var position in places)
        {
            var seen = view.WorldToScreen(position);
            Assert.True(seen.Z > 0 && new Rect(0, 0, view.ScreenSize.X, view.ScreenSize.Y).Contains(new(seen.X, seen.Y)),
                $"{position} is at {seen}");
        }
    }
}
