/*
 * Checks where the hero ends up after clicks on the ground, on the horizon and on things that
 * should not catch the click. A typical test places the hero, plays on so that the camera can
 * settle, turns a world position into a screen position, clicks, and compares his place some
 * seconds later. The camera moves with the hero, so a screen position computed before a further
 * Play may show another place afterwards; some tests rely on exactly that. Several distances leave
 * out the height, since it says nothing about the way he took.
 */
using Content.Models;
using Game.Battle;
using Game.Buildings;
using Game.Harvest;
using Game.UiViews;
using Game.Units;

namespace Content.Tests.Play;

public sealed class ClickOnGroundTests : ClickTest
{
    /// <param name="thing">An object so close to the line of sight that the click might be taken for a click on it.</param>
    [Theory]
    [InlineData("BuildingHouse1", 1, -2.3f)]
    [InlineData("Castle", 0.1f, -5.8f)]
    public void A_click_on_visible_ground_sends_the_hero_there(string thing, float aside, float beyond)
    {
        var position = Loop.Stage.FindObject(thing)!.Transform.Position + new Vector3(aside, 0, beyond);
        // The object's own height need not be that of the ground here. With a wrong height, the
        // line of sight through the clicked point would meet the ground somewhere else.
        position.Y = Loop.Module<WalkableGround>().HeightAt(position);

        Player.ClickAt(position);
        Player.Play(8);
        var offset = (position - Player.Hero.Transform.Position) with { Y = 0 };
        Assert.True(offset.Length() < 1, $"The place lies {offset:0.0} from him");
    }

    [Fact]
    public void The_hero_goes_to_what_was_clicked_although_the_camera_moves_on()
    {
        var start = Player.Hero.Transform.Position;
        Player.ClickAt(start + new Vector3(6, 0, 0));
        Player.Play(0.7);
        // This place lies on the other side of the start, so the hero, already walking towards +6,
        // has to turn round to reach it.
        var position = start + new Vector3(-2, 0, 0);

        // The pointer stays still on the screen for half a second between press and release while
        // the picture moves beneath it. The hero must reach the place that was under the pointer
        // at the press, not at the release.
        Player.Input.MoveTo(Player.ToScreen(position)).Press();
        Player.Play(0.5);
        Player.Input.Release();
        Player.Play(5);
        var offset = (position - Player.Hero.Transform.Position) with { Y = 0 };
        Assert.True(offset.Length() < 0.7f, $"The place lies {offset:0.0} from him");
    }

    /// <summary>Between aiming and pressing there is a short delay, in which the camera moves on with the hero.</summary>
    [Fact]
    public void The_hero_goes_to_what_was_aimed_at_although_it_moved_before_the_click()
    {
        var start = Player.Hero.Transform.Position;
        var coins = Player["RegularCoins"];
        var coin = DropCoins(7, start + new Vector3(-3, 1, -2));
        Player.Play(2);

        Player.ClickAt(start + new Vector3(6, 0, 0));
        Player.Play(0.7);
        var aimedAt = Player.ToScreen(coin.Transform.Position);
        Player.Play(0.2);
        // Without this check the test could pass for nothing: if the coin had hardly moved on the
        // screen, a click at its old position would hit it anyway.
        Assert.True(Vector2.Distance(aimedAt, Player.ToScreen(coin.Transform.Position)) > 20, "The picture stands still");

        Player.Input.Click(aimedAt);
        Player.WaitUntil(() => Player["RegularCoins"] == coins + 7, atMost: 4);
    }

    /// <param name="isThere">Whether the camera has arrived, rather than being on its way.</param>
    [Theory]
    [InlineData("BuildingHouse4", false)]
    [InlineData("BuildingHouse1", true)]
    public void The_hero_can_be_sent_to_what_the_camera_shows_once_it_rests(string building, bool isThere)
    {
        var start = Player.Hero.Transform.Position;
        var zone = Player.Building(building).Object.Find("Upgrade zone")!.Transform;
        var hasArrived = false;
        Player.RunInFrame(() =>
            Player.GetService<ICameraHighlightController>().MoveCameraToTarget(zone, complete: null, () => hasArrived = true));
        // Both outcomes are asserted: the camera must reach the near building within 3 seconds,
        // and must still be on its way to the other after 0.3 seconds.
        Assert.Equal(isThere, Player.Until(() => hasArrived, atMost: isThere ? 3 : 0.3));

        // While the camera is on its way, the click goes to an arbitrary point of the picture, and
        // the hero has to stay within 1 of his start. Once it rests, the same kind of click must
        // lead him to the zone.
        Player.Input.Click(isThere ? Player.ToScreen(zone.Position) : Player.View.ScreenSize * new Vector2(0.4f, 0.3f));
        Player.Play(8);
        var position = Player.Hero.Transform.Position;
        Assert.True(Vector3.Distance(isThere ? zone.Position : start, position) < 1, $"He is at {position:0.0}");
    }

    [Fact]
    public void The_hero_goes_as_far_as_he_can_towards_a_click_beyond_the_shore()
    {
        Player.Put(new Vector2(0, 24), seconds: 3);
        var islet = Loop.Stage.FindObject("Hamlet")!.Transform.Position;

        Player.ClickAt(islet + 4 * Vector3.UnitY);
        Player.Play(8);
        var hero = Player.Hero.Transform;
        Assert.True(hero.Position.Z > 35, Player.Situation);
        // He cannot reach the islet, so the test asks for progress from Z 24 to beyond 35 and for
        // a look towards it: a product above 0.9 allows a deviation of about 26 degrees.
        Assert.True(Vector3.Dot(hero.Forward, Vector3.Normalize(islet - hero.Position)) > 0.9f, Player.Situation);
    }

    /// <summary>The game would hang if it searched the ground along a level view ray.</summary>
    [Fact]
    public void The_game_goes_on_after_a_click_exactly_on_the_horizon()
    {
        var view = Player.View;
        var position = Player.Hero.Transform.Position + new Vector3(-2, 0, 0);
        var ground = 0f;
        var sky = view.ScreenSize.Y;
        // Bisects the screen height for the horizon: "ground" moves up to heights whose view ray
        // points down, "sky" down to the others. On a screen 1000 high, 40 halvings leave about a
        // billionth, finer than a float can tell apart there, so "ground" ends as the last height
        // with a ray that still falls, almost level.
        for (var i = 0; i < 40; i++)
        {
            var middle = (ground + sky) / 2;
            if (view.DirectionThrough(new Vector2(9, middle)).Y < 0)
                ground = middle;
            else
                sky = middle;
        }

        Player.Input.Click(new Vector2(9, ground));
        Player.Play(0.1);
        // An ordinary click afterwards proves that the game still runs and still obeys.
        Player.ClickAt(position);
        Player.Play(3);
        Assert.InRange(Player.DistanceTo(position), 0, 0.7f);
    }

    [Fact]
    public void A_click_on_the_flags_above_the_street_leads_along_the_street()
    {
        var flags = Player.All<MeshRenderer>().Find(static look => look.Mesh == Homestead.Bunting)!;
        var position = flags.Transform.Position;
        Player.WalkTo(position - new Vector3(0, 0, 4));
        Player.Play(1.5);
        var eye = Player.View.Position;
        // Tries a grid of 20 by 20 points, 0.1 apart, for one whose line of sight hits the mesh of
        // the flags. For i = 45, the remainder 5 gives x = -0.5 and the whole quotient 2 gives y =
        // 2.2. First throws if no point hits.
        var flag = Enumerable.Range(0, 400).Select(i => position + new Vector3(i % 20 * 0.1f - 1, 2 + i / 20 * 0.1f, 0))
            .First(point => flags.DistanceFrom(eye, Vector3.Normalize(point - eye), 99) < 99);

        Player.ClickAt(flag);
        Player.Play(5);
        // He started 4 in front of the flags and has to end more than 2 behind them, so he must
        // have passed underneath.
        Assert.True(Player.Hero.Transform.Position.Z > position.Z + 2, Player.Situation);
    }

    /// <summary>Only two steps of the ground in front of him are visible.</summary>
    /// <param name="there">What is at the clicked place, but means nothing to the player.</param>
    [Theory]
    [InlineData("nothing")]
    [InlineData("plank")]
    [InlineData("hidden villager")]
    public void A_click_at_the_lower_edge_sends_the_hero_farther_than_the_screen_shows(string there)
    {
        Player.Put(new Vector2(-10, -10), seconds: 2);
        var click = Player.View.ScreenSize * new Vector2(0.5f, 0.03f);
        var height = Player.Hero.Transform.Position.Y;
        var villager = Player.All<CharacterView>()
            .First(static person => person is { IsBot: true, Object.IsActiveInHierarchy: true });
        if (there == "plank")
        {
            // The plank lies under the pointer, 0.1 above the height of the hero's feet, so the
            // line of sight meets it just before the ground.
            Loop.Stage.Add(new SceneObject
            {
                Transform = { LocalPosition = PositionAt(Player.View, click, height + 0.1f) },
                Components = { new MeshRenderer(Goods.Plank) },
            });
        }

        // The negated height lies below the lower edge of the screen: a click at 30 puts the
        // villager at -30, near the clicked point but outside the picture.
        if (there == "hidden villager")
            Player.RunInFrame(() => villager.Transform.Position = PositionAt(Player.View, click with { Y = -click.Y }, height));
        Player.Play(0.1);

        Player.Input.Click(click);
        Player.Play(4);
        // From Z -10 he has to go more than 6 towards the viewer, which is farther than the
        // visible ground in front of him.
        Assert.True(Player.Hero.Transform.Position.Z < -16, Player.Situation);
    }

    [Fact]
    public void A_player_who_never_stops_clicking_gets_past_the_rock_that_he_has_hit_first()
    {
        var rock = Player.All<InteractiveObject>()
            .MinBy(static rock => Vector3.Distance(rock.Transform.Position, new(18, 0, 11.5f)))!.Transform.Position;
        var position = Player.ToScreen(rock + Vector3.UnitY);
        var passed = false;
        for (var i = 0; i < 30; i++)
        {
            // The screen position is computed once and clicked 30 times, for 9 seconds in all. As
            // the camera follows the hero, what lies under the pointer changes from click to
            // click.
            Player.Input.Click(position);
            Player.Play(0.3);
            // Remembers whether he ever came within 4 of the rock. Together with the final
            // distance, this rules out both a hero who is stuck there and one who never came near
            // it.
            passed |= Player.DistanceTo(rock) < 4;
        }

        Assert.True(passed && Player.DistanceTo(rock) > 4, Player.Situation);
    }

    [Fact]
    public void A_click_at_the_lower_edge_opens_no_window_of_a_trigger_zone_beyond_it()
    {
        var pier = Player.All<StartBattleTriggerZone>()[0].Transform.Position;
        // He stands 10.5 from the zone on its far side as seen by the camera, so a click at the
        // lower edge points towards the zone without showing it.
        Player.Put(new Vector2(pier.X, pier.Z + 10.5f), seconds: 2);
        Player.Input.Click(Player.View.ScreenSize * new Vector2(0.5f, 0.03f));
        Player.Play(4);
        Assert.Null(Player.Screen<UiBattleActivateView>());
    }
}
