/*
 * Sends the hero to things by clicking on them, and judges by his place, his gaze, his stock or an
 * opened window whether the click was understood. A test first brings the thing into the state it
 * needs, such as a building level, then moves the hero to where he can see it, lets the picture
 * settle and computes the click from the current view. Where "beside" or "in front" is meant as
 * the player sees it, offsets are turned into view directions, with X across the picture and Z
 * into its depth. One test asks HarvestPosition directly, without a click.
 */
using Content.Models;
using Game.Controls;
using Game.Harvest;
using Game.Rewards;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>Clicks on people, buildings, goods and anything that can be harvested.</summary>
public sealed class ClickOnObjectTests : ClickTest
{
    private static readonly string[] ObjectNames =
        ["Well", "Cart", "Picnic", "Kitchen garden", "Hedge", "Round bed", "Street lamp", "Castle"];

    /// <param name="framesPerSecond">On a slow machine, the hero's steps are longer than corners are wide.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(5)]
    public void The_hero_walks_around_obstacles_to_a_clicked_object_and_looks_at_it(int framesPerSecond)
    {
        foreach (var name in ObjectNames)
        {
            // Matches the beginning of the path, so an obstacle on a child of the named object is
            // found too. First throws if there is none, which exposes a renamed object.
            var thing = Loop.Stage.FindAll<NavigationObstacle>().First(thing => thing.Object.Path.StartsWith(name));
            var position = thing.Transform.TransformPoint(thing.Center);

            // Starts on the side of the island's centre, from where the object is visible.
            Player.WalkTo(position + new Vector3(position.X > 0 ? -4 : 4, 0, -7));
            Player.Play(1);
            Player.ClickAt(position with { Y = Loop.Module<WalkableGround>().HeightAt(position) + 0.2f });
            // Both cases run for the same 6 seconds, but at 5 frames per second a single step
            // covers 0.2 seconds of walking, at 30 only about 0.03.
            Loop.RunVirtual(6, framesPerSecond);

            var hero = Player.Hero.Transform;
            var offset = (position - hero.Position) with { Y = 0 };
            // A product above 0.5 means that he looks less than 60 degrees past the object.
            Assert.True(offset.Length() < 4.5f && Vector3.Dot(hero.Forward, Vector3.Normalize(offset)) > 0.5f,
                $"{name} lies {offset:0.0} from him, and he looks to {hero.Forward:0.0}");
        }
    }

    /// <summary>Another shoal is closer to the hero.</summary>
    [Fact]
    public void A_click_between_the_fish_of_a_shoal_makes_the_hero_fish_there()
    {
        Player.RunInFrame(() => Player.Equip("FishingRod_Normal"));
        // Picks the shoal nearest to a fixed place, so the choice does not depend on the order in
        // which the objects are found.
        var shoal = Player.All<InteractiveObject>().Where(static one => one.Object.Name == "Shoal")
            .MinBy(static one => Vector3.Distance(one.Transform.Position, new Vector3(-4.5f, 0, -40)))!;
        Player.WalkTo(new Vector3(-2.5f, 0, -37));
        Player.Play(2);

        Player.ClickAt(shoal.Transform.Position);
        // Asks this very shoal for its process, so fishing in the closer one would not satisfy the
        // test.
        Player.WaitUntil(() => shoal.InteractiveObjectExtendProcess!.HasActiveProcess, atMost: 9);
    }

    [Theory]
    [InlineData(-7)]
    [InlineData(2.5f)]
    public void A_hero_who_is_sent_to_a_tree_stands_beside_it_on_the_screen(float from)
    {
        var tree = Loop.Stage.FindObject("OldOak")!.Transform.Position;
        Player.WalkTo(tree + new Vector3(-1, 0, from));
        Player.Play(1);

        Player.ClickAt(tree + new Vector3(0, 0.2f, 0));
        Player.Play(4);
        var offset = Player.View.ToViewDirection(Player.Hero.Transform.Position - tree);
        // Seen by the camera, he must be more than twice as far to the side as in depth. An offset
        // of 1.5 across and 0.5 deep passes; 1 across and 0.8 deep fails, as he would partly cover
        // the tree or be covered by it.
        Assert.True(MathF.Abs(offset.X) > 2 * MathF.Abs(offset.Z) && offset.Length() < 2, $"He stands {offset:0.0} from it");
    }

    [Fact]
    public void The_required_level_is_shown_for_as_long_as_the_hero_stands_at_a_tree_that_is_too_hard()
    {
        Player.WalkToPickup("PickupAxe");
        Player.CloseMessagesFor(3);
        var tree = Loop.Stage.FindObject("OldOak")!.Transform.Position;
        Player.WalkTo(tree + new Vector3(-1, 0, -3));
        Player.Play(1);

        Player.ClickAt(tree + new Vector3(0, 0.2f, 0));
        Player.Read("Weaponsmith: Felling level 4", atMost: 3);
        // The indicator must have finished rising, because the next check takes a progress of 1 as
        // its starting point.
        Player.Play(UiRequiredLevelIndicatorView.RiseSeconds + 0.2);
        // The pattern matches just one indicator with full progress. If it vanishes, a second one
        // appears or it begins to rise again, Until returns true and the test fails.
        Assert.False(Player.Until(() => Player.All<UiRequiredLevelIndicatorView>() is not [{ Progress: 1 }], atMost: 9),
            "it starts over");
    }

    [Fact]
    public void A_click_beside_the_opening_in_a_house_means_the_house()
    {
        var house = Player.Building("BuildingHouse1");
        Player.RunInFrame(() => house.SetLevel(1));
        Player.PutBehind(house.Object, 2.4f);
        var position = house.Transform.Position;
        var walls = house.LevelView.Object.GetInChildren<MeshRenderer>()!;
        // The opening exists because the hero was put behind the house. If the walls were whole,
        // the click would not test anything about an opening.
        Assert.True(walls.IsCutOpen);

        // Turned by the camera's heading, 1.7 to the side becomes sideways on the screen, so the
        // click lands next to the opening and not in front of or behind it.
        var aside = Vector3.Transform(new Vector3(1.7f, 0, 0), Player.View.Heading);
        Player.ClickAt(position + aside + Vector3.UnitY);
        Player.Play(5);
        var offset = Player.Hero.Transform.Position - position;
        // He began behind the house. Had the click gone through to the ground behind it, he would
        // have stayed on that side.
        Assert.True(offset.Z < 0, $"He is at {offset:0.0} from it");
    }

    [Fact]
    public void No_tree_hides_the_money_of_a_stall_from_a_player_who_sells_there()
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.CloseMessagesFor(5);

        Player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        Player.Play(3);
        var money = HomePlayer.Zone(stall, "Collect zone");
        // Looks for InteractiveObject among the parents as well, since the mesh may sit on a child
        // of the object. Anything of that type counts here, not just trees.
        Assert.DoesNotContain(Player.All<MeshRenderer>(), part =>
            part.Object.GetInParents<InteractiveObject>() is not null && Player.IsHiddenBy(part, money));
    }

    /// <summary>Without this exception, a sheep beside a price would lead the hero away from it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_behind_a_tree_steps_into_view_unless_he_stands_on_a_trigger_zone(bool isOnZone)
    {
        Player.WalkToPickup("PickupAxe");
        Player.Play(3);
        // The tree must yield wood and be one that this hero can fell with the axe he has just
        // picked up, hence the walk to the pickup beforehand.
        var tree = Loop.Stage.FindAll<InteractiveObject>()
            .First(thing => thing is { CanCollect: true, CollectedCurrency.Id: "Wood" }
                && thing.CheckApplyDamageCondition(Player.Hero, isBaseTarget: false)).Transform.Position;
        // Follows the camera's heading away from the viewer, so that the tree comes to stand
        // between the camera and the hero.
        var behind = tree + Vector3.Transform(Vector3.UnitZ, Player.View.Heading) * 1.4f;
        if (isOnZone)
        {
            Loop.Stage.Add(new SceneObject("Zone")
            {
                Transform = { LocalPosition = behind },
                Components = { new TriggerZone() },
            });
        }

        Player.WalkTo(behind);
        Player.Play(4);
        // Works in both directions: without a zone he must have left the place, with a zone he
        // must still be within 0.6 of it.
        Assert.Equal(isOnZone, Player.DistanceTo(behind) < 0.6f);
    }

    /// <summary>The rocks along the shore lie in a row.</summary>
    [Fact]
    public void Each_rock_in_a_row_can_be_mined_from_in_front_or_from_beside_it()
    {
        var view = Player.View;
        var rocks = Loop.Stage.FindAll<InteractiveObject>().FindAll(static thing => thing.Object.Name == "Rock");
        // Assert.All succeeds on an empty list, so a renamed rock would otherwise go unnoticed.
        Assert.NotEmpty(rocks);
        Assert.All(rocks, rock =>
        {
            var foot = rock.Transform.Position;
            var position = HarvestPosition.Find(rock, Player.Hero.Transform.Position, view, Loop.Module<WalkableGround>());
            // A result equal to the rock's own position counts as a failure, and so does one that
            // lies 0.1 or more deeper in the picture than the rock.
            Assert.True(position != foot && view.ToViewDirection(position - foot).Z < 0.1f,
                $"Of the rock at {foot:0.0} he finds {position:0.0}");
        });
    }

    [Fact]
    public void The_hero_takes_the_coins_goods_and_chests_that_are_clicked()
    {
        var coins = Player["RegularCoins"];
        var coin = DropCoins(7, Player.Hero.Transform.Position + new Vector3(-3, 1, 0));

        // The coin is still rolling when the hero arrives.
        Player.Play(0.6);
        Player.ClickAt(coin.Transform.Position);
        Player.WaitUntil(() => Player["RegularCoins"] == coins + 7, atMost: 4);

        var orchard = Player.Building("BuildingOrchard1");
        Player.RunInFrame(() => orchard.LevelUp());
        var heap = orchard.Entity.BuildingCollectionZone.Data.StockZone!;
        var pieces = heap.StockFormation!.LootAnimations;
        // The list is fetched once and then polled, as the orchard keeps adding to it. Ten pieces
        // are enough to tell taking one from taking the heap.
        Player.WaitUntil(() => pieces.Count > 9, atMost: 60);
        Player.WalkTo(heap.Transform.Position + new Vector3(-4, 0, -4));
        Player.Play(1);
        var before = pieces.Count;

        Player.ClickAt(pieces[^1].Transform.Position);
        // One clicked piece must lead him to the whole heap. With 11 pieces before, the integer
        // division gives 5, so at most 4 may be left.
        Player.WaitUntil(() => pieces.Count < before / 2, atMost: 5);

        var chest = Player.All<OcRwChest>()[0];
        Player.RunInFrame(() => Player.Building("BuildingSawmill").LevelUp(setLevel: 1));
        // The chest is not offered from the start; the sawmill is raised to level 1 first, and
        // then the test waits for the chest to become active.
        Player.WaitUntil(() => chest.IsActive, atMost: 30);
        Player.CloseMessagesFor(10);
        Player.WalkTo(chest.ActivateTriggerZone!.Transform.Position + new Vector3(3, 0, -3));
        Player.Play(1);

        // Aims at the visible mesh instead of the chest's own position, since the mesh is what a
        // player would click on.
        Player.ClickAt(chest.PlacementView!.Object.GetInChildren<MeshRenderer>()!.Transform.Position
            + new Vector3(0, 0.6f, 0));
        Player.WaitForScreen<UiChestReward>(atMost: 5);
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(5)]
    public void The_hero_takes_a_tool_from_the_side_from_which_he_comes(float from)
    {
        var tool = Loop.Stage.FindObject("PickupScissors")!;
        var position = tool.Transform.Position;
        Player.WalkTo(position + new Vector3(from, 0, -3));
        Player.Play(1.5);

        Player.ClickAt(position + Vector3.UnitY);
        Player.WaitUntil(() => !tool.Exists(), atMost: 5);
        // The product is positive when he stands on the side he came from: with from = -5, he must
        // be left of the tool, and two negative numbers give a positive one.
        Assert.True((Player.Hero.Transform.Position.X - position.X) * from > 0, Player.Situation);
    }

    /// <summary>A hero behind the stall would seem to stand on its counter.</summary>
    [Fact]
    public void A_hero_who_is_sent_to_a_stall_stands_in_front_of_it()
    {
        var stall = Player.Building("BuildingStall1");
        Player.RunInFrame(() => stall.LevelUp());
        Player.WalkTo(stall.Transform.Position + new Vector3(-4.5f, 0, 2));
        Player.Play(4);

        Player.ClickAt(stall.Transform.Position + new Vector3(0, 1, 0));
        Player.Play(3);
        var offset = Player.View.ToViewDirection(Player.Hero.Transform.Position - stall.Transform.Position);
        // In view direction, a Z below -1 places him nearer to the camera than the middle of the
        // stall, although he came from behind it.
        Assert.True(offset.Z < -1 && offset.Length() < 4, $"He stands {offset:0.0} from it");
    }

    /// <param name="isSoldier">Whether he is a soldier who waits beside the barracks.</param>
    /// <param name="hasPole">Whether a pole stands between the camera and his head.</param>
    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_click_on_the_head_of_a_person_leads_to_him_and_not_to_the_ground_behind(bool isSoldier, bool hasPole)
    {
        if (isSoldier)
        {
            // The barracks must reach level 1 before the search below, which looks for a person
            // with a squad formation and throws if there is none.
            Player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
            Player.CloseMessagesFor(20);
        }

        var person = Player.All<CharacterView>().First(person => person.Object.IsActiveInHierarchy
            && (isSoldier ? person.SquadFormation is not null : person.IsBot));
        Player.RunInFrame(() => Player.Hero.Transform.Position = person.Transform.Position + new Vector3(2, 0, -5));
        Player.Play(1.5);
        var position = person.Transform.Position;
        var click = Player.ToScreen(position + new Vector3(0, 1.5f, 0));
        if (hasPole)
        {
            Loop.Stage.Add(new SceneObject
            {
                Transform =
                {
                    LocalPosition = PositionAt(Player.View, click, position.Y + 2.5f) - new Vector3(0, 2.5f, 0),
                    LocalScale = new Vector3(0.4f, 2, 0.4f),
                },
                Components = { new MeshRenderer(Homestead.Lamp) },
            });
        }

        Player.Input.Click(click);
        Player.Play(3);
        // The ground seen behind his head lies farther away than 1.5, so this distance separates
        // the person from a click that fell through to the ground.
        Assert.InRange(((Player.Hero.Transform.Position - position) with { Y = 0 }).Length(), 0, 1.5f);
    }

    [Fact]
    public void A_click_on_the_bell_by_the_sea_makes_it_ring()
    {
        var bell = Loop.Stage.FindObject("Bell")!.Transform;
        Player.WalkTo(bell.Position + new Vector3(5, 0, -5));
        Player.Play(1.5);
        Player.ClickAt(bell.Position - new Vector3(0, 0.4f, 0));
        // The bell shows that it rings by swinging about its Z axis, so any angle other than 0
        // will do.
        Player.WaitUntil(() => bell.LocalEulerAngles.Z != 0, atMost: 5);
    }

    [Fact]
    public void A_click_on_the_top_of_the_castle_leads_to_its_door()
    {
        var castle = Player.Building("Castle").Transform;
        Player.WalkTo(castle.Position + new Vector3(3, 0, -12));
        Player.Play(1.5);

        Player.ClickAt(castle.Position + new Vector3(0, 7, 0));
        Player.Play(5);
        var offset = Player.Hero.Transform.Position - castle.Position;
        // The door is a region in front of the castle: up to 2 to either side and between 3 and 7
        // towards the viewer. An offset of 0.5 across and -5 in depth passes, whereas a hero sent
        // behind the castle has a positive Z.
        Assert.True(offset is { X: > -2 and < 2, Z: < -3 and > -7 }, $"He stands {offset:0.0} from it");
    }
}
