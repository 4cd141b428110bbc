/*
 * Checks what the camera shows on the home island: each test plays the level through its own
 * HomePlayer, brings the hero somewhere, lets game time pass and then measures the view. World
 * points are projected with WorldToScreen, or the field of view and the visibility of meshes are
 * read directly. ComeHome reloads the level and waits for a new hero, and HeightOfFlags gives the
 * castle's top as a share of the screen's height, which depends on the building level set before.
 */
using Content.Levels;
using Content.Models;
using Game.App;

namespace Content.Tests.Play;

public sealed class HomeViewTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void The_whole_castle_is_visible_while_the_hero_walks_towards_it_or_rests_in_front_of_it(int level)
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp(setLevel: level);
        player.CloseMessagesFor(3);

        player.WalkTo(new Vector3(-10, 0, -17));
        player.WalkTo(new Vector3(HomeIsland.HeroStart.X, 0, HomeIsland.HeroStart.Y));
        // Between 0 and 1 the castle's top lies on the screen. It is measured right on arrival and
        // again after 3 seconds of rest, since the camera may move on in between.
        Assert.InRange(HeightOfFlags(player), 0, 1);

        player.Play(3);
        Assert.InRange(HeightOfFlags(player), 0, 1);
    }

    [Fact]
    public void The_whole_castle_is_visible_as_soon_as_the_hero_comes_home()
    {
        using var player = new HomePlayer();
        player.RunInFrame(() => player.Building("Castle").LevelUp(setLevel: 12));
        ComeHome(player);
        // The 40 steps of 0.1 seconds cover the first 4 seconds at home, so a view that only
        // becomes right later fails. From 0.7 up, the flags must be in the top 30 percent of the
        // screen.
        for (var i = 0; i < 40; i++)
        {
            player.Play(0.1);
            Assert.InRange(HeightOfFlags(player), 0.7f, 1);
        }
    }

    [Fact]
    public void The_field_of_view_narrows_smoothly_after_the_hero_has_come_home()
    {
        using var player = new HomePlayer();
        ComeHome(player);
        player.Play(0.1);
        var camera = player.Loop.Module<MainCamera>();
        var widths = new List<float>();
        for (var i = 0; i < 100; i++)
        {
            widths.Add(camera.View.FieldOfView);
            player.Play(0.05);
        }

        // The 100 samples give 99 pairs of neighbours. A step may narrow the view by up to 4 and
        // widen it by up to 1, so 50 to 47 passes, while 50 to 45 counts as a jump.
        Assert.All(widths.Zip(widths.Skip(1)), static two => Assert.InRange(two.Second - two.First, -4, 1));
        // Without this, a field of view that never changes would pass too.
        Assert.True(widths[0] > widths[^1] + 8);
    }

    [Fact]
    public void In_the_village_the_castle_is_either_fully_visible_or_off_screen()
    {
        using var player = new HomePlayer();
        player.Building("Castle").LevelUp(setLevel: 12);
        player.CloseMessagesFor(3);
        var castle = HomeIsland.Landscape.OnGround(HomeIsland.Castle);
        var flag = new Vector3(0, Castle.Keep[12].Bounds.Max.Y, 0);
        // The top of the keep and one point 5.4 to each side at height 3 stand for the whole
        // castle, relative to its place on the ground.
        Vector3[] outline = [flag, new(-5.4f, 3, 0), new(5.4f, 3, 0)];
        foreach (var position in (ReadOnlySpan<Vector2>)
            [new(26, -14), new(-26, -14), new(19.6f, -24), new(20, -5), new(-21, -5), new(25, 8), new(-25, 8), new(14, 23),
                new(16, 7), new(22.7f, -0.4f), new(-13.5f, 3), new(14, 3.5f), new(-31, -4)])
        {
            player.Put(position);
            player.Play(4);
            var view = player.View;

            // Points behind the camera have no position on the screen.
            var seen = Array.FindAll(Array.ConvertAll(outline, point => view.WorldToScreen(castle + point)),
                static point => point.Z > 0);
            var width = view.ScreenSize.X;
            var height = view.ScreenSize.Y;
            // Either all points are within the side edges and below the upper edge, or all are off
            // on the same side. Points at X = -20 and X = 100 together fail, as the castle would
            // be cut. If it is wholly behind the camera, the array is empty and TrueForAll returns
            // true.
            Assert.True(Array.TrueForAll(seen, point => point.X > 0 && point.X < width && point.Y < height)
                || Array.TrueForAll(seen, static point => point.X < 0) || Array.TrueForAll(seen, point => point.X > width),
                $"From {position}: {string.Join(' ', seen)}");
        }
    }

    /// <summary>From the coins of the stall, the camera looks over the roof of the upgraded hut.</summary>
    [Fact]
    public void No_roof_hides_the_trigger_zone_on_which_the_hero_stands()
    {
        using var player = new HomePlayer();
        var stall = player.Building("BuildingStall1");
        var hut = player.Building("BuildingLumberHut");
        player.RunInFrame(() => hut.SetLevel(2));
        player.RunInFrame(() => stall.SetLevel(1));
        player.CloseMessagesFor(5);

        var coins = HomePlayer.Zone(stall, "Collect zone");
        player.Put(new Vector2(0, -20));
        player.Put(new Vector2(coins.X, coins.Z), 3);
        Assert.DoesNotContain(hut.Object.GetAllInChildren<MeshRenderer>(),
            part => player.IsHiddenBy(part, player.Hero.Transform.Position));
    }

    [Fact]
    public void The_ship_stays_visible_while_the_hero_walks_behind_it_on_the_beach()
    {
        using var player = new HomePlayer();
        player.Put(new Vector2(7, -36.5f), seconds: 2);
        Assert.NotEqual(0, player.All<HarbourShip>()[0].Get<MeshRenderer>()!.Visibility);
    }

    /// <summary>Loads the level twice, since the first time the camera shows the upgraded castle from a distance.</summary>
    private static void ComeHome(HomePlayer player)
    {
        for (var i = 0; i < 2; i++)
        {
            // The old hero is remembered because HasHero alone could still be true for him right
            // after the load; only a different hero proves that the level was loaded again.
            var before = player.Hero;
            player.RunInFrame(() => player.GetService<ISceneController>().LoadGameLevel());
            player.WaitUntil(() => player.HasHero && player.Hero != before, atMost: 30);
        }
    }

    /// <returns>Height of the castle's flags on the screen, where 1 is its upper edge.</returns>
    private static float HeightOfFlags(HomePlayer player)
    {
        var view = player.View;
        var castle = HomeIsland.Landscape.OnGround(HomeIsland.Castle);
        var top = Castle.Keep[player.Building("Castle").Level].Bounds.Max.Y;
        return view.WorldToScreen(castle + new Vector3(0, top, 0)).Y / view.ScreenSize.Y;
    }
}
