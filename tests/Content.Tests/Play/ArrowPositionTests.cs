/*
 * Plays the home level and an island through HomePlayer and checks the arrow's place on the
 * screen. Each test first brings about a mission or an explicit target, places the hero so that
 * something stands in the way, and lets time pass until camera and arrow settle. World positions
 * are then projected with the player's view and compared with the bounds from ArrowPriority. The
 * first two tests click instead and wait for the hero to arrive or pay.
 */
using Game.Battle;
using Game.Missions;
using Game.UiViews;
using Game.UiViews.Console;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Where the arrow is shown on the screen, and what a click on it does.</summary>
public sealed class ArrowPositionTests
{
    [Fact]
    public void A_click_on_the_arrow_works_although_the_camera_is_moving_away()
    {
        using var player = new HomePlayer();
        var orchard = player.Building("BuildingOrchard1");
        // The stall is built beforehand, so that the orchard is the next plot to be paid for.
        player.RunInFrame(() => player.Building("BuildingStall1").LevelUp());
        player.GivePriceOf(orchard);
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingOrchard1");
        player.Read("Build: Little Orchard");
        player.CloseMessagesFor(5);

        var arrow = player.Loop.Module<ArrowPriority>();
        var camera = player.Loop.Stage.Find<TargetCameraView>()!;

        player.Press<UiMissionActiveView>(static card => card.ButtonFlyToTarget);
        // The flight has to be over and the arrow on the screen, or there would be no place to
        // remember for the click.
        player.WaitUntil(() => camera is { VisibleGoal: not null, IsFlying: false }
            && arrow.Visible is { VisibleBounds.IsEmpty: false }, atMost: 10);

        // The camera is still moving a little.
        var position = arrow.Visible!.VisibleBounds.Center;
        player.Play(0.7);
        // A drift of more than 30 proves that the camera really moves, without which the click
        // would test nothing special.
        Assert.True(Vector2.Distance(position, arrow.Visible.VisibleBounds.Center) > 30);

        // Nobody can aim at the arrow once the camera has begun to move away.
        var seen = position;
        player.Until(() =>
        {
            var before = seen;
            seen = arrow.Visible.VisibleBounds.Center;
            // Keeps the last place at which the arrow was slow enough to aim at. If its x goes
            // 400, 404, 430, the step of 4 is accepted and the step of 26 is not, so the click
            // goes to 404.
            position = Vector2.Distance(before, seen) < 10 ? seen : position;
            return camera.IsFlying;
        }, atMost: 25);
        // The click comes 0.4 s into the flight but at the place remembered from before it.
        player.Play(0.4);
        player.Input.Click(position);
        player.WaitUntil(() => player.DistanceTo(HomePlayer.Zone(orchard, "Build zone")) < 1, atMost: 20);
    }

    /// <param name="north">Offset of the hero from the plot. From behind it, the trigger zone is below the screen.</param>
    [Theory]
    [InlineData(true, 5.5f)]
    [InlineData(true, -5.5f)]
    [InlineData(false, -5.5f)]
    public void A_click_on_the_arrow_or_on_the_plot_leads_to_the_price_of_the_building(bool onArrow, float north)
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var plot = HomePlayer.Zone(stall, "Build zone");
        player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        player.Read("Build: Market Stall");
        player.GivePriceOf(stall);

        player.WalkTo(plot + new Vector3(1, 0, north));
        player.Play(2);
        var arrow = player.Loop.Module<ArrowPriority>();
        var view = player.View;
        // Without a visible arrow, the click below would go to a meaningless place. The message
        // shows the situation of the player.
        Assert.False(arrow.Bounds.IsEmpty, player.Situation);

        // Aims 0.8 above the ground at the middle of the plot, not at the trigger zone, which may
        // be outside the screen.
        var model = view.WorldToScreen(stall.Transform.Position + new Vector3(0, 0.8f, 0));

        // The arrow is small, so a click slightly beside it has to be enough.
        player.Input.Click(onArrow ? arrow.Bounds.Max + new Vector2(8) : new Vector2(model.X, model.Y));
        // Wood dropping below 12 means that the payment has begun, so the hero has reached the
        // price.
        player.WaitUntil(() => player["Wood"] < 12, atMost: 20);
    }

    [Fact]
    public void The_arrow_to_rocks_behind_the_castle_is_shown_beside_the_castle()
    {
        using var player = new HomePlayer();
        player.BeginMission(MissionTypes.GetXResOfTypeY, "Stone");
        player.Read("Collect: Stone");
        var castle = player.Building("Castle").Transform.Position;

        player.WalkTo(castle + new Vector3(1, 0, -12));
        player.Play(1);
        var view = player.View;
        var arrow = player.Loop.Module<ArrowPriority>().Bounds;
        // Secures the premise: the target is within 4 units of the castle's middle in x, so an
        // arrow straight above it would cover the castle.
        Assert.True(arrow.Width > 0 && MathF.Abs(player.Arrow!.Value.X - castle.X) < 4);

        // The castle counts as 8 units wide, and the whole arrow has to lie outside this span, not
        // just its centre.
        var left = view.WorldToScreen(castle - new Vector3(4, 0, 0));
        var right = view.WorldToScreen(castle + new Vector3(4, 0, 0));
        Assert.True(arrow.Max.X < left.X || arrow.Min.X > right.X, $"{arrow} lies between {left.X:0} and {right.X:0}");
    }

    /// <summary>Above the awning, the arrow would seem to point to the stall.</summary>
    [Fact]
    public void The_arrow_to_a_trigger_zone_behind_a_stall_is_shown_beside_the_stall()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var house = player.Building("BuildingHouse1");
        stall.LevelUp(setLevel: 1);
        player.CloseMessagesFor(10);

        player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        player.RunInFrame(() => player.ShowArrowTo(house.Object.Find("Upgrade zone")!.Transform));
        player.Play(2);
        var arrow = player.Loop.Module<ArrowPriority>().Bounds;
        var view = player.View;
        var left = AwningAt(-2);
        var right = AwningAt(2);
        // Here the centre decides, so the arrow may overlap the edge of the awning. The width is
        // checked first because an empty arrow could otherwise pass.
        Assert.True(arrow.Width > 0 && (arrow.Center.X < left || arrow.Center.X > right),
            $"{arrow} is over {left:0} to {right:0}");

        // The offset is turned by the heading of the view, so -2 and 2 are left and right as the
        // camera sees them. The height of 2.6 matters because the perspective shifts points above
        // the ground.
        float AwningAt(float aside) => view.WorldToScreen(
            stall.Transform.Position + Vector3.Transform(new Vector3(aside, 2.6f, 0), view.Heading)).X;
    }

    /// <summary>Further away, in the middle of the street, it would seem to point at nothing.</summary>
    [Fact]
    public void The_arrow_to_an_orchard_behind_the_barracks_is_shown_where_the_path_disappears_behind_them()
    {
        using var player = new HomePlayer(isDebug: true);
        // The save is applied inside a frame of the loop. It brings the buildings and the mission
        // that the next line waits for.
        player.RunInFrame(() => player.GetService<SaveLoader>().ApplySave(BundledSaves.Read("mission-040")));
        player.Read("Upgrade: Little Orchard, level 3");
        player.CloseMessagesFor(5);

        player.WalkTo(player.All<StartBattleTriggerZone>()[0].Transform.Position);
        player.Play(2);
        var arrow = player.Loop.Module<ArrowPriority>().Bounds;
        var view = player.View;
        var wall = view.WorldToScreen(player.Building("BuildingBarracks1").Transform.Position - new Vector3(3, 0, 0)).X;
        // The arrow has to reach over the left wall or end less than its own width before it. With
        // the wall at 600 and a width of 60, its right edge must be beyond 540 and its left edge
        // before 600.
        Assert.True(arrow.Min.X < wall && wall - arrow.Max.X < arrow.Width, $"{arrow} isn't beside {wall:0}");
    }

    /// <summary>The path to the quarry bends right behind the hero.</summary>
    [Fact]
    public void An_arrow_beside_the_hero_does_not_point_to_him()
    {
        using var player = new HomePlayer();
        var hut = player.Building("BuildingLumberHut");
        var quarry = player.Building("BuildingQuarryHut");
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 2));
        player.RunInFrame(() => hut.LevelUp(setLevel: 1));
        player.CloseMessagesFor(10);

        player.WalkTo(HomePlayer.Zone(hut, "Collect zone"));
        player.RunInFrame(() => player.ShowArrowTo(quarry.Object.Find("Build zone")!.Transform));
        player.Play(2);
        var hero = player.Loop.Module<HeroLocator>().GetScreenArea(player.View).Center;
        var angle = player.Loop.Stage.FindObject("Small arrow")!.Transform.LocalEulerAngles.Z * MathF.PI / 180;
        // Turns the rotation into a direction on the screen: 0 degrees gives (1, 0), 180 gives
        // (-1, 0).
        var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var arrow = player.Loop.Module<ArrowPriority>().Bounds.Center;
        // The product is positive when the arrow points away from the hero. If it is 50 to his
        // left, arrow - hero is (-50, 0): pointing left gives 50 and passes, pointing right gives
        // -50 and fails.
        Assert.True(Vector2.Dot(direction, arrow - hero) > 0, $"it points to {direction}");
    }

    /// <summary>Above the bend, it would seem to point to something on the ground.</summary>
    [Fact]
    public void On_an_island_the_arrow_at_a_bend_points_along_the_path()
    {
        using var player = new HomePlayer(first: "island_20");
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.FellRaiders();
        player.Play(2);
        // Takes x and z on the ground. From this place, the path should lead up and to the left on
        // the screen.
        player.Put(new Vector2(0, -20));

        // 180 degrees is to the left, 270 down.
        Assert.InRange(player.Loop.Stage.FindObject("Small arrow")!.Transform.LocalEulerAngles.Z, 90, 180);
    }

    [Fact]
    public void The_arrow_to_a_target_that_the_hero_hides_stays_visible()
    {
        using var player = new HomePlayer(first: "island_20");
        player.StartBattle();
        player.Fell<OcBuildingTarget>();
        player.FellRaiders();
        player.Play(2);
        var ring = player.PositionOf("Capture zone");
        // Six units in front of the ring, the hero stands between it and the camera. The longer
        // wait lets the arrow settle after he is placed.
        player.Put(new Vector2(ring.X, ring.Z - 6), seconds: 3);
        Assert.False(player.Loop.Module<ArrowPriority>().Visible!.VisibleBounds.IsEmpty);
    }

    /// <summary>On a bend of the path, it would seem to point to something on the lawn.</summary>
    [Fact]
    public void The_arrow_to_a_harbour_outside_the_screen_is_shown_at_its_edge()
    {
        using var player = new HomePlayer(isDebug: true);
        player.RunInFrame(() => player.GetService<SaveLoader>().ApplySave(BundledSaves.Read("mission-040")));
        player.CloseMessagesFor(5);

        player.RunInFrame(() => player.ShowArrowTo(player.All<StartBattleTriggerZone>()[0].Transform));
        // From here the harbour is beyond the right edge of the screen.
        player.Put(new Vector2(-22, 24));
        player.Play(2);

        var arrow = player.Loop.Module<ArrowPriority>().Bounds;
        var screen = player.View.ScreenSize;
        // The arrow may end at most a twentieth of the width before the edge: on a screen 1920
        // wide, its right side must be beyond 1824.
        Assert.True(arrow.Width > 0 && screen.X - arrow.Max.X < screen.X / 20, $"{arrow} isn't at the right edge of {screen}");
    }
}
