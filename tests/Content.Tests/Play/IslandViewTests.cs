/*
 * Checks where the camera points and what a battle draws: health bars, walls and wrecks cut open
 * or hidden, silhouettes and positions on the screen. Each test creates its own HomePlayer, in
 * most cases on a named island, and disposes it at the end. It arranges the scene by walking or by
 * setting positions inside RunInFrame, lets game time pass, and only then reads the views, because
 * the camera and the fades need frames to follow. No state is shared between tests.
 */
using Content.Models.Ships;
using Game.App;
using Game.Battle;
using Game.Saves;
using Game.Tables;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

/// <summary>What the camera and the HUD show during a battle.</summary>
public sealed class IslandViewTests
{
    [Theory]
    [InlineData(EShowHealthBars.HealthNotFull, 0)]
    [InlineData(EShowHealthBars.Always, 3)]
    public void The_tables_say_whether_health_is_always_seen(EShowHealthBars bars, int least)
    {
        using var player = new HomePlayer();
        // Both settings are written before Sail, so that they already apply when the battle scene
        // is entered.
        player.GetService<GameData>().showHealthBars = bars;
        player.GetService<GameData>().showOnlyIsMainPlayer = false;

        player.Sail();
        // Being active is not enough to count here: a bar that has faded to an alpha of 0 is still
        // active but cannot be seen.
        var seen = player.All<UiHealthBarIndicatorView>()
            .Count(static bar => bar.Object.IsActiveInHierarchy && bar.FadeGroup.Alpha > 0);
        // A least of 0 demands exactly none, while any other number is a lower bound: with 3, two
        // bars fail and five pass.
        Assert.True(least == 0 ? seen == 0 : seen >= least, $"{seen} are seen");
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_raider_shows_his_health_when_the_hero_hits_him_but_not_when_a_soldier_does(bool isHero, int count)
    {
        using var player = new HomePlayer(first: "island_02");
        // The two cases differ only in who deals the one point of damage. Players holds the hero
        // as well as the soldiers, and IsMainPlayer tells them apart.
        var attacker = player.GetService<ICharactersController>().Players.First(unit => unit.IsMainPlayer == isHero);
        player.RunInFrame(() => player.Raiders[0].TakeDamage(1, attacker));
        Assert.Equal(count, player.All<UiHealthBarIndicatorView>().Count(static bar => bar.Object.IsActiveInHierarchy));
    }

    [Fact]
    public void A_damaged_infirmary_has_a_small_health_bar_above_it_and_not_that_of_a_boss()
    {
        using var player = new HomePlayer(first: "island_05");
        player.StartBattle();
        var infirmary = player.All<OcSquadRepair>()[0];
        // The offset of 3 and 4 puts the hero 5 units from the infirmary. He is moved one frame
        // before the damage, so that he is already near when the building is hit.
        player.RunInFrame(() => player.Hero.Transform.Position = infirmary.Transform.Position + new Vector3(3, 0, -4));
        player.RunInFrame(() => infirmary.Get<OcBuildingTarget>()!.TakeDamage(5));
        player.Play(1);
        // The position is projected only after the second of play, because the camera may still
        // have been following the moved hero.
        var middle = player.View.WorldToScreen(infirmary.Transform.Position).X;
        // One bar must meet all conditions at once. StaysInPlace tells the small bar from that of
        // a boss, and the 20 units of tolerance apply to the horizontal distance only, so its
        // height above the building is free.
        Assert.Contains(player.All<UiHealthBarIndicatorView>(), bar =>
            bar is { Object.IsActiveInHierarchy: true, StaysInPlace: false, FadeGroup.Alpha: > 0, TextHealth.Object.Active: true }
            && MathF.Abs(bar.RectOf().WorldBounds.Center.X - middle) < 20);
    }

    /// <summary>At a low frame rate, at which the wreck used to flash between two checks.</summary>
    [Fact]
    public void While_the_hero_fights_behind_the_wreck_it_stays_hidden_but_not_the_sword_from_the_stone()
    {
        using var player = new HomePlayer(first: "island_02") { FramesPerSecond = 9 };
        player.StartBattle();
        player.WalkTo(player.PositionOf("Weapon zone"));
        // The sword must be in his hand before he is moved to the wreck, since the loop below
        // checks the weapon he holds at that moment.
        player.WaitUntil(() => Sword().WeaponData.Id == "SwordCrown", atMost: 6);
        player.RunInFrame(() => player.Hero.Transform.Position = new Vector3(-3.4f, 0.5f, 1.6f));
        player.WaitUntil(() => player.Hero.IsFighting, atMost: 5);
        var wreck = player.All<MeshRenderer>().Find(static one => one.Mesh == Wrecks.Wreck)!;
        // Each turn plays a single frame of 1/9 second, so the 30 checks cover about 3.3 seconds
        // of fighting. Playing the whole time at once would miss a wreck that shows for one frame.
        for (var i = 0; i < 30; i++)
        {
            player.Play(1.0 / player.FramesPerSecond);
            Assert.Equal(0, wreck.Visibility);
            Assert.Equal(1, Sword().Get<MeshRenderer>()!.Visibility);
        }

        // The weapon is looked up anew on each call, so the wait above notices when the model in
        // his hand changes.
        WeaponView Sword() => player.Hero.GetCurrentWeaponModelData()!;
    }

    /// <summary>The zone lies on the slope of a hill.</summary>
    [Fact]
    public void The_price_of_the_ballista_is_on_the_screen_while_the_hero_stands_there()
    {
        using var player = new HomePlayer(first: "island_14");
        player.Give("Tickets", 1);
        player.RunInFrame(() => player.Building("BuildingBallista").SetLevel(1));
        var ballista = player.All<OcBallista>()[0];
        // Setting the last use to the present makes the ballista count as just used when the hero
        // arrives. The time comes from the provider of the game, as the clock of the computer may
        // differ from it.
        ballista.SetLastUsedTime(player.GetService<ITimeProvider>().UtcNow);

        player.WalkTo(player.PositionOf("Ballista zone"));
        player.Play(0.5);
        // GetWorldCorners fills an array of four that the caller supplies. All four corners are
        // checked, so an icon that is only partly cut off at the edge where Y is 0 fails too.
        var corners = new Vector3[4];
        ((RectTransform)ballista.CanvasInfo!.View.RootIconCurrencyTicket.Transform).GetWorldCorners(corners);
        Assert.All(corners, corner => Assert.True(player.View.WorldToScreen(corner).Y > 0));
    }

    /// <summary>From behind, the player would see only hats instead of the fight.</summary>
    [Fact]
    public void The_camera_shows_a_fight_from_the_side_with_the_castle_in_the_background()
    {
        using var player = new HomePlayer(first: "island_05");
        player.StartBattle();
        // With 100,000 health the hero outlives the walk and the seconds of fighting, whatever the
        // raiders do to him.
        player.RunInFrame(() =>
        {
            player.Hero.SetUpgradeSequenceType(EUpgradeSequenceType.Health, 1e5f);
            player.Hero.SetHealth(1e5f);
        });
        // Picks the nearest raider who moves about and can be reached on foot. Only his position
        // is kept, so he may have left it by the time the hero arrives, which is why the fight is
        // awaited afterwards. Without any such raider, MinBy throws, because a Vector3 cannot be
        // null.
        var rival = player.Raiders.Where(static unit => !unit.IsStationary)
            .Select(static unit => unit.Transform.Position).Where(position => player.CanReach(position))
            .MinBy(position => player.DistanceTo(position));

        player.WalkTo(rival);
        player.WaitUntil(() => player.Hero.IsFighting, atMost: 10);
        player.Play(4);
        var view = player.View;
        // X is the sideways part of the blow as seen on the screen, and its sign does not matter,
        // so left and right both pass. For a direction of length 1, a value of 0.5 means 30
        // degrees away from the line of sight.
        var blow = view.ToViewDirection(player.Hero.Transform.Forward);
        Assert.True(MathF.Abs(blow.X) > 0.5f, $"He strikes towards {blow}, as the player sees it");

        // The zone that completes the level stands for the castle. Only its horizontal position
        // must lie on the screen.
        var keep = view.WorldToScreen(player.All<CompleteLevelTriggerZone>()[0].Transform.Position);
        Assert.InRange(keep.X, 0, view.ScreenSize.X);
    }

    /// <summary>If he were drawn over it, he would seem to float.</summary>
    [Fact]
    public void A_palisade_in_front_of_the_hero_is_cut_open()
    {
        using var player = new HomePlayer(first: "island_01");
        var wall = player.All<MeshRenderer>().Find(static thing => thing.Mesh.Name == "Stake wall 0")!;
        // Put takes X and Z. The hero shares the X of the wall and stands 0.9 further along Z, so
        // that the wall comes between him and the camera.
        player.Put(new Vector2(wall.Transform.Position.X, wall.Transform.Position.Z + 0.9f));
        Assert.True(wall is { IsCutOpen: true, Visibility: < 0.5f }, $"{wall.Visibility}");
    }

    [Fact]
    public void The_hero_is_not_drawn_over_low_crates_as_if_he_stood_on_them()
    {
        using var player = new HomePlayer(first: "island_01");
        player.Put(new Vector2(6.4f, 16));
        var crates = player.All<MeshRenderer>().Where(static thing => thing.Mesh.Name == "Raider stores")
            .MinBy(thing => player.DistanceTo(thing.Transform.Position))!;
        // Either outcome is right: the crates are cut open, or no part of the hero is drawn as a
        // silhouette through them.
        Assert.True(crates.IsCutOpen
            || player.Hero.Object.GetAllInChildren<MeshRenderer>().TrueForAll(static part => part.Silhouette == 0));
    }

    /// <summary>If the ice were hidden, nothing would seem to stop him.</summary>
    [Fact]
    public void The_hero_and_his_opponent_show_through_the_ice_between_them_which_stays()
    {
        using var player = new HomePlayer(first: "island_11");
        player.StartBattle();
        var brute = player.Raiders.Find(static unit => unit.CharacterDataId == "EnemyBrute")!;
        player.RunInFrame(() =>
        {
            player.Hero.Transform.Position = new Vector3(-6.6f, 0, -9.9f);
            brute.Transform.Position = new Vector3(-7.2f, 0, -6.4f);
            // The brute must stand still, about 3.5 units from the hero, for the ice to remain
            // between them. He stays in the lists, so that the hero can still choose him as an
            // opponent, which is asserted below.
            player.GetService<ICharactersController>().DisableCharacterLogic(brute, removeFromLists: false);
        });
        player.Play(0.5);
        Assert.Same(brute, player.Hero.AttackedUnit);
        Assert.All(player.All<MeshRenderer>().FindAll(static thing => thing.Mesh.Name.StartsWith("Berg")),
            static ice => Assert.Equal(1, ice.Visibility));
        Assert.Contains(brute.Object.GetAllInChildren<MeshRenderer>(), static part => part.Silhouette > 0);
    }
}
