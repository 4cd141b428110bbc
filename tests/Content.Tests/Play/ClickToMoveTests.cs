/*
 * Plays the game in virtual time and checks how clicks at screen points turn into the hero's
 * walking, harvesting, selling and collecting. A typical test changes the world through
 * RunInFrame, walks the hero to a start, plays on so that the camera can follow, clicks, plays
 * again and then checks his position, his goods or the current choice of ClickToMove. That order
 * matters, because a world position is turned into a screen point with the camera as it is at that
 * moment. A few tests ask the game directly without clicking. LayCoin and PlaceAt go the other
 * way, from a screen point to a place in the world.
 */
using Content.Models;
using Game.Battle;
using Game.Buildings;
using Game.Controls;
using Game.Goods;
using Game.Harvest;
using Game.Missions;
using Game.Rewards;
using Game.Tables;
using Game.Trade;
using Game.UiViews;
using Game.Units;
using Game.World;

namespace Content.Tests.Play;

/// <summary>
/// xUnit creates a new instance for each test case, also for each row of a theory, and disposes it
/// afterwards. So every case starts with its own loop and player, and a test may change levels,
/// goods and objects without undoing it.
/// </summary>
public sealed class ClickToMoveTests : IDisposable
{
    /// <summary>
    /// These are prefixes of object paths, not complete names. The first obstacle whose path starts
    /// with the prefix is used, and a prefix without any match makes First throw, so renaming such
    /// an object in the stage breaks the test.
    /// </summary>
    private static readonly string[] ObjectNames =
        ["Well", "Cart", "Picnic", "Kitchen garden", "Hedge", "Round bed", "Street lamp", "Castle"];

    /// <summary>
    /// The fixed start in UTC gives each run the same game time, whatever the clock or time zone of
    /// the machine.
    /// </summary>
    private readonly GameLoop _loop = new(new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc));
    private readonly HomePlayer _player;

    /// <summary>
    /// The player is created here and not in a field initializer, because an initializer cannot
    /// read another instance field such as _loop.
    /// </summary>
    public ClickToMoveTests() => _player = new HomePlayer(_loop);

    public void Dispose() => _player.Dispose();

    /// <param name="framesPerSecond">On a slow machine, the hero's steps are longer than corners are wide.</param>
    [Theory]
    [InlineData(30)]
    [InlineData(5)]
    public void The_hero_walks_around_obstacles_to_a_clicked_object_and_looks_at_it(int framesPerSecond)
    {
        // All names share one game, so each walk begins where the last one ended, and the first
        // failing object ends the test before the later ones are tried.
        foreach (var name in ObjectNames)
        {
            var thing = _loop.Stage.FindAll<NavigationObstacle>().First(thing => thing.Object.Path.StartsWith(name));
            // The centre of the obstacle is given in local coordinates. Transforming it finds the
            // middle of the obstacle even where that is not the origin of the object.
            var position = thing.Transform.TransformPoint(thing.Center);

            // Starts on the side of the island's centre, from where the object is visible.
            _player.WalkTo(position + new Vector3(position.X > 0 ? -4 : 4, 0, -7));
            _player.Play(1);
            // The height is replaced by that of the ground plus 0.2, so the click aims at the foot
            // of the object and not at the height of the obstacle's centre.
            _player.ClickAt(position with { Y = _loop.Module<WalkableGround>().HeightAt(position) + 0.2f });
            // At 5 frames per second one frame covers 0.2 s of walking, at 30 only about 0.03 s.
            // The long steps show whether he still gets round corners that a single step could
            // jump across.
            _loop.RunVirtual(6, framesPerSecond);

            var hero = _player.Hero.Transform;
            // Height is left out, so a tall object or sloping ground does not count as distance.
            // He starts about 8.1 away (4 aside and 7 in front), so a hero who stands still fails
            // the limit of 4.5. A dot product above 0.5 means that he faces within 60 degrees of
            // the centre.
            var offset = (position - hero.Position) with { Y = 0 };
            Assert.True(offset.Length() < 4.5f && Vector3.Dot(hero.Forward, Vector3.Normalize(offset)) > 0.5f,
                $"{name} lies {offset:0.0} from him, and he looks to {hero.Forward:0.0}");
        }
    }

    /// <summary>Another shoal is closer to the hero.</summary>
    [Fact]
    public void A_click_between_the_fish_of_a_shoal_makes_the_hero_fish_there()
    {
        _player.RunInFrame(() => _player.Equip("FishingRod_Normal"));
        // The shoal is chosen by its distance from a fixed spot and not from the hero, who starts
        // about 3.6 from that spot. If the shoals are moved in the stage, this may pick another
        // one and the test loses its meaning.
        var shoal = _player.All<InteractiveObject>().Where(static one => one.Object.Name == "Shoal")
            .MinBy(static one => Vector3.Distance(one.Transform.Position, new Vector3(-4.5f, 0, -40)))!;
        _player.WalkTo(new Vector3(-2.5f, 0, -37));
        _player.Play(2);
        _player.ClickAt(shoal.Transform.Position);
        // The process of this very shoal has to run. Fishing at the neighbouring shoal would leave
        // the condition false until the time is up.
        _player.WaitUntil(() => shoal.InteractiveObjectExtendProcess!.HasActiveProcess, atMost: 9);
    }

    /// <summary>
    /// The value is the hero's start along the Z axis, relative to the tree: -7 is on the camera's
    /// side, 2.5 is behind the tree. The result must not depend on where he comes from.
    /// </summary>
    [Theory]
    [InlineData(-7)]
    [InlineData(2.5f)]
    public void A_hero_who_is_sent_to_a_tree_stands_beside_it_on_the_screen(float from)
    {
        var tree = _loop.Stage.FindObject("OldOak")!.Transform.Position;
        _player.WalkTo(tree + new Vector3(-1, 0, from));
        _player.Play(1);
        _player.ClickAt(tree + new Vector3(0, 0.2f, 0));
        _player.Play(4);
        // The offset is turned into the axes of the view, X across the screen and Z in depth, so
        // the check holds for any heading of the camera. Beside means that X is more than twice Z:
        // 1.2 across and 0.5 in depth passes, 1.2 and 0.7 does not.
        var offset = _player.View.ToViewDirection(_player.Hero.Transform.Position - tree);
        Assert.True(MathF.Abs(offset.X) > 2 * MathF.Abs(offset.Z) && offset.Length() < 2, $"He stands {offset:0.0} from it");
    }

    [Fact]
    public void The_required_level_is_shown_for_as_long_as_the_hero_stands_at_a_tree_that_is_too_hard()
    {
        _player.WalkToPickup("PickupAxe");
        _player.CloseMessagesFor(3);
        var tree = _loop.Stage.FindObject("OldOak")!.Transform.Position;
        _player.WalkTo(tree + new Vector3(-1, 0, -3));
        _player.Play(1);
        _player.ClickAt(tree + new Vector3(0, 0.2f, 0));
        _player.Read("Weaponsmith: Felling level 4", atMost: 3);
        // The indicator is given time to finish rising, plus a margin of 0.2 s. Without it, the
        // next check would meet a progress below 1 and fail at once.
        _player.Play(UiRequiredLevelIndicatorView.RiseSeconds + 0.2);
        // The condition describes the failure: anything other than exactly one indicator with full
        // progress. Until must not see it even once in 9 s, so an indicator that vanishes, rises
        // anew or is joined by a second one fails the test.
        Assert.False(_player.Until(() => _player.All<UiRequiredLevelIndicatorView>() is not [{ Progress: 1 }], atMost: 9), "it starts over");
    }

    [Fact]
    public void A_click_beside_the_opening_in_a_house_means_the_house()
    {
        var house = _player.Building("BuildingHouse1");
        _player.RunInFrame(() => house.SetLevel(1));
        // Standing behind the house is what makes its walls open. The assertion on IsCutOpen below
        // checks that, because without an opening a click beside it would prove nothing.
        _player.PutBehind(house.Object, 2.4f);
        var position = house.Transform.Position;
        var walls = house.LevelView.Object.GetInChildren<MeshRenderer>()!;
        Assert.True(walls.IsCutOpen);
        // The offset is turned with the camera's heading, so the click lands 1.7 to the side as
        // seen on the screen and not along a fixed axis of the world.
        var aside = Vector3.Transform(new Vector3(1.7f, 0, 0), _player.View.Heading);
        _player.ClickAt(position + aside + Vector3.UnitY);
        _player.Play(5);
        // He started behind the house, so a smaller Z than that of the house shows that he walked
        // round to its front. Had the click meant the ground seen past the opening, he would have
        // stayed at the back.
        Assert.True(_player.Hero.Transform.Position.Z < position.Z, $"He is at {_player.Hero.Transform.Position - position:0.0} from it");
    }

    [Fact]
    public void No_tree_hides_the_money_of_a_stall_from_a_player_who_sells_there()
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.CloseMessagesFor(5);
        _player.WalkTo(HomePlayer.Zone(stall, "Goods zone"));
        _player.Play(3);
        var eye = _player.View.Position;
        // The line runs from the camera to the zone with the money while the hero stands at the
        // goods zone, because the camera's place depends on his. Its length serves below as the
        // limit: a part counts as hiding the money only if the ray meets it before the zone. Only
        // parts under an InteractiveObject are examined, so the stall's own parts cannot fail the
        // test.
        var lineOfSight = HomePlayer.Zone(stall, "Collect zone") - eye;
        Assert.DoesNotContain(_player.All<MeshRenderer>(), part => part.IsThere && part.Object.GetInParents<InteractiveObject>() is not null
            && part.DistanceFrom(eye, Vector3.Normalize(lineOfSight), lineOfSight.Length()) < lineOfSight.Length());
    }

    /// <summary>Without this exception, a sheep beside a price would lead the hero away from it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_behind_a_tree_steps_into_view_unless_he_stands_on_a_trigger_zone(bool isOnMark)
    {
        _player.WalkToPickup("PickupAxe");
        _player.Play(3);
        // It takes the first wood object that can be collected and that accepts the hero's blows
        // at present. This depends on the tool he holds, so he fetches the axe before the search.
        var tree = _loop.Stage.FindAll<InteractiveObject>().First(thing => thing is { CanCollect: true, CollectedCurrency.Id: "Wood" }
            && thing.CheckApplyDamageCondition(_player.Hero, isBaseTarget: false)).Transform.Position;
        // UnitZ turned by the heading points away from the camera, so this spot is hidden by the
        // tree on the screen whatever the heading is.
        var behind = tree + Vector3.Transform(Vector3.UnitZ, _player.View.Heading) * 1.4f;
        // The zone must be in the stage before he walks there, since it is what should keep him
        // from stepping aside on arrival.
        if (isOnMark)
            _loop.Stage.Add(new SceneObject("Mark") { Transform = { LocalPosition = behind }, Components = { new TriggerZone() } });
        _player.WalkTo(behind);
        _player.Play(4);
        // One assertion covers both rows. With the zone he has to stay within 0.6 of the spot, and
        // without it he has to have moved at least that far.
        Assert.Equal(isOnMark, Vector3.Distance(_player.Hero.Transform.Position, behind) < 0.6f);
    }

    /// <summary>The rocks along the shore lie in a row.</summary>
    [Fact]
    public void Each_rock_in_a_row_can_be_mined_from_in_front_or_from_beside_it()
    {
        var view = _player.View;
        var rocks = _loop.Stage.FindAll<InteractiveObject>().FindAll(static thing => thing.Object.Name == "Rock");
        // Assert.All passes for an empty list, so without this line the test would succeed
        // unnoticed if no object were called Rock any longer.
        Assert.NotEmpty(rocks);
        Assert.All(rocks, rock =>
        {
            var foot = rock.Transform.Position;
            // The search is called directly, without a click, so the hero stays where he is and
            // all rocks are judged from the same starting point and view.
            var position = HarvestPosition.Find(rock, _player.Hero.Transform.Position, view, _loop.Module<WalkableGround>());
            // A result equal to the rock's own foot is refused. In view axes, a place in front has
            // a negative Z and one beside the rock has a Z near 0, so the limit of 0.1 admits both
            // with a little slack and excludes places behind it.
            Assert.True(position != foot && view.ToViewDirection(position - foot).Z < 0.1f,
                $"Of the rock at {foot:0.0} he finds {position:0.0}");
        });
    }

    [Fact]
    public void The_hero_takes_the_coins_goods_and_chests_that_are_clicked()
    {
        var money = _player.GetService<ICurrencyController>().GetCurrencyDataById("RegularCoins")!;
        var position = _player.Hero.Transform.Position + new Vector3(-3, 1, 0);
        // The balance is read before the coin drops, and the check compares with that value plus
        // 7, the amount dropped. The test therefore does not depend on what the player owns at the
        // start.
        var coins = _player["RegularCoins"];
        LootAnimation coin = null!;
        _player.RunInFrame(() =>
            coin = _player.GetService<CurrencyFlights>().DropOnTheGround(new CurrencyAmount(money, 7), position, false));

        // The coin is still rolling when the hero arrives.
        _player.Play(0.6);
        _player.ClickAt(coin.Transform.Position);
        _player.WaitUntil(() => _player["RegularCoins"] == coins + 7, atMost: 4);

        var orchard = _player.Building("BuildingOrchard1");
        _player.RunInFrame(() => orchard.LevelUp());
        var heap = orchard.Entity.BuildingCollectionZone.Data.StockZone!;
        // The list is fetched once and its Count is read again in each wait, so the waits rely on
        // the heap changing this same list.
        var pieces = heap.StockFormation!.LootAnimations;
        _player.WaitUntil(() => pieces.Count > 9, atMost: 60);
        _player.WalkTo(heap.Transform.Position + new Vector3(-4, 0, -4));
        _player.Play(1);
        // Counted only after the walk, because the orchard may have added pieces in the meantime.
        // The division below drops the remainder: with 11 pieces fewer than 5 may remain, so
        // taking just the clicked piece is not enough.
        var before = pieces.Count;
        _player.ClickAt(pieces[^1].Transform.Position);
        _player.WaitUntil(() => pieces.Count < before / 2, atMost: 5);

        var chest = _player.All<OcRwChest>()[0];
        // The chest is not expected to be active from the start. The test raises the sawmill and
        // then waits for the chest, so this has to come before the walk and the click.
        _player.RunInFrame(() => _player.Building("BuildingSawmill").LevelUp(setLevel: 1));
        _player.WaitUntil(() => chest.IsActive, atMost: 30);
        _player.CloseMessagesFor(10);
        _player.WalkTo(chest.ActivateTriggerZone!.Transform.Position + new Vector3(3, 0, -3));
        _player.Play(1);
        _player.Input.Click(_player.ToScreen(chest.PlacementView!.Object.GetInChildren<MeshRenderer>()!.Transform.Position
            + new Vector3(0, 0.6f, 0)));
        _player.WaitForScreen<UiChestReward>(atMost: 5);
    }

    [Fact]
    public void A_click_on_an_arrow_means_the_coin_below_it()
    {
        var goal = new SceneObject("Goal") { Transform = { LocalPosition = _player.Hero.Transform.Position + new Vector3(-4, 0, -2) } };
        _loop.Stage.Add(goal);
        _player.RunInFrame(() => _player.ShowArrowTo(goal.Transform));
        _player.Play(1);
        // The coin is laid on the view ray through the centre of the drawn arrow, so a single
        // click hits both on the screen and the game has to choose.
        var arrow = _loop.Module<ArrowPriority>().Visible!.VisibleBounds.Center;
        var coin = LayCoin(arrow);
        _player.Input.Click(arrow);
        _player.Play(0.1);
        // The choice is read 0.1 s after the click, before he could reach the coin and make it
        // disappear. Same compares references, so another coin would not do.
        Assert.Same(coin, _player.GetService<ClickToMove>().Chosen);
    }

    [Fact]
    public void A_click_on_an_arrow_that_has_just_moved_aside_means_its_target_and_not_the_coin_beside_it()
    {
        var goal = new SceneObject("Goal") { Transform = { LocalPosition = _player.Hero.Transform.Position + new Vector3(-4, 0, -2) } };
        _loop.Stage.Add(goal);
        _player.RunInFrame(() => _player.ShowArrowTo(goal.Transform));
        _player.Play(1);
        var arrow = _loop.Module<ArrowPriority>();
        // The point is taken near the upper edge of the arrow before the goal moves, and it stays
        // fixed. Moving the goal 0.4 towards the camera then shifts the arrow down, away from this
        // point.
        var click = arrow.Bounds.At(new Vector2(0.5f, 0.9f));
        LayCoin(click, behind: 0.3f);
        goal.Transform.Position -= new Vector3(0, 0, 0.4f);
        _player.Play(0.1);
        // The test makes sense only if the arrow has really left the clicked point, otherwise this
        // would be an ordinary click on the arrow.
        Assert.False(arrow.Bounds.Contains(click));
        _player.Input.Click(click);
        _player.Play(0.1);
        Assert.Equal(goal.Transform.Position, _player.GetService<ClickToMove>().Target);
    }

    /// <param name="beside">Distance from the edge of the arrow, as a fraction of the screen height.</param>
    /// <param name="hasCoins">Whether coins lie slightly behind the clicked point.</param>
    [Theory]
    [InlineData(0.02f, false, true)]
    [InlineData(0.02f, true, false)]
    [InlineData(0.05f, false, false)]
    public void A_click_just_beside_the_arrow_means_its_target_unless_coins_lie_there(float beside, bool hasCoins,
        bool isArrowMeant)
    {
        var goal = new SceneObject("Goal") { Transform = { LocalPosition = _player.Hero.Transform.Position + new Vector3(-6, 0, -12) } };
        _loop.Stage.Add(goal);
        _player.RunInFrame(() => _player.ShowArrowTo(goal.Transform));
        _player.Play(1);
        var arrow = _loop.Module<ArrowPriority>();
        // The goal lies so far towards the camera that the arrow should be at the edge of the
        // screen. This makes sure of it before the click is placed relative to the arrow.
        Assert.False(arrow.EdgeBounds.IsEmpty);
        // The click lies above the arrow, at half its height plus a fraction of the screen height
        // from its centre. On a screen 1000 pixels high, 0.02 means 20 pixels above its edge,
        // which still counts as the arrow, and 0.05 means 50, which does not.
        var click = arrow.Bounds.Center
            + new Vector2(0, arrow.Bounds.Size.Y / 2 + beside * _player.View.ScreenSize.Y);
        if (hasCoins)
            LayCoin(click, behind: 0.3f);
        _player.Input.Click(click);
        _player.Play(0.1);
        Assert.Equal(isArrowMeant, goal.Transform.Position == _player.GetService<ClickToMove>().Target);
        // This tells the two reasons for missing the arrow apart: with coins one of them must be
        // chosen, and in the other rows no loot may be.
        Assert.Equal(hasCoins, _player.GetService<ClickToMove>().Chosen is LootAnimation);
    }

    /// <summary>The price has moved aside and is shown close to the zone where the apples lie.</summary>
    [Fact]
    public void A_click_on_a_trigger_zone_beside_a_price_means_the_zone()
    {
        var orchard = _player.Building("BuildingOrchard1");
        _player.RiseTo(2);
        _player.MeetLessons();
        _player.RunInFrame(() => orchard.LevelUp(setLevel: 1));
        _player.Play(30);
        _player.CloseAllMessages();
        var apples = HomePlayer.Zone(orchard, "Collect zone");
        _player.WalkTo(apples);
        _player.Play(1);
        _player.WalkTo(HomePlayer.Zone(orchard, "Upgrade zone") - new Vector3(0, 0, 2.2f));
        _player.Play(1);
        _player.ClickAt(apples);
        _player.Play(0.1);
        // The positions are compared without tolerance. That works only if the click took over the
        // zone's own position, since the point where the view ray meets the ground would differ
        // slightly.
        Assert.Equal(apples, _player.GetService<ClickToMove>().Target);
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(5)]
    public void The_hero_takes_a_tool_from_the_side_from_which_he_comes(float from)
    {
        var tool = _loop.Stage.FindObject("PickupScissors")!;
        var position = tool.Transform.Position;
        _player.WalkTo(position + new Vector3(from, 0, -3));
        _player.Play(1.5);
        _player.ClickAt(position + Vector3.UnitY);
        _player.WaitUntil(() => !tool.Exists(), atMost: 5);
        // The product is positive if he stands on the side he came from. For a start at -5,
        // standing 0.8 to the left gives 4, while having crossed to 0.8 on the right gives -4 and
        // fails.
        Assert.True((_player.Hero.Transform.Position.X - position.X) * from > 0, _player.Situation);
    }

    /// <summary>A hero behind the stall would seem to stand on its counter.</summary>
    [Fact]
    public void A_hero_who_is_sent_to_a_stall_stands_in_front_of_it()
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.WalkTo(stall.Transform.Position + new Vector3(-4.5f, 0, 2));
        _player.Play(4);
        _player.ClickAt(stall.Transform.Position + new Vector3(0, 1, 0));
        _player.Play(3);
        var offset = _player.View.ToViewDirection(_player.Hero.Transform.Position - stall.Transform.Position);
        // A Z below -1 in view axes puts him clearly nearer to the camera than the stall. He
        // started behind it, so he has to walk round.
        Assert.True(offset.Z < -1 && offset.Length() < 4, $"He stands {offset:0.0} from it");
    }

    /// <summary>A click slightly beside these objects is enough.</summary>
    [Theory]
    [InlineData("customer", "Goods zone")]
    [InlineData("awning", "Goods zone")]
    [InlineData("coins", "Collect zone")]
    [InlineData("rim of the coins", "Collect zone")]
    [InlineData("mark", "Goods zone")]
    public void A_click_on_any_part_of_a_stall_leads_to_the_trigger_zone_that_it_belongs_to(string thing, string mark)
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.Give("Wood", 60);
        _player.DeliverTo(HomePlayer.Zone(stall, "Goods zone"));
        var coins = stall.Entity.BuildingCollectionZone.Data.StockZone!;
        _player.WaitUntil(() => !coins.IsEmpty && _player.Customers > 0, atMost: 60);
        _player.WalkTo(stall.Transform.Position + new Vector3(0, 0, -9));
        // The apples are given only after the delivery, so they show later which zone he entered:
        // the goods zone takes all 5, the collect zone leaves them.
        _player.Give("Apple", 5);
        _player.CloseMessagesFor(1.5);
        // The customers are awaited again because those seen earlier may have left during the
        // walk, and one row clicks on a customer.
        _player.WaitUntil(() => _player.Customers > 0, atMost: 30);
        // Names without an arm of their own fall through to the first coin of the pile, so a new
        // row needs its own arm or it will silently click on the coins.
        var position = thing switch
        {
            "customer" => stall.Object.GetAllInChildren<CharacterFormation>().SelectMany(static queue => queue.Character)
                .First().Transform.Position + new Vector3(0, 1, 0),
            "awning" => stall.Transform.Position + new Vector3(0, 3, 0),
            "mark" => HomePlayer.Zone(stall, mark),
            "rim of the coins" => coins.Transform.Position - new Vector3(1.1f, 0, 0),
            _ => coins.StockFormation!.LootAnimations[0].Transform.Position,
        };
        // The click is moved 6 pixels to the right after the conversion, so the tolerance is
        // tested in pixels and does not depend on the distance.
        _player.Input.Click(_player.ToScreen(position) + new Vector2(6, 0));
        _player.Play(6);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, HomePlayer.Zone(stall, mark)) < 1, _player.Situation);
        Assert.Equal(mark == "Goods zone" ? 0 : 5, _player["Apple"]);
    }

    [Fact]
    public void A_click_on_a_ring_means_the_ring_even_if_a_neighbour_walks_in_front_of_it()
    {
        var ring = HomePlayer.Zone(_player.Building("BuildingStall1"), "Build zone");
        _player.WalkTo(ring + new Vector3(4, 0, -3));
        _player.Play(2);
        var neighbour = _player.All<CharacterView>().First(static person => person is { IsBot: true, Object.IsActiveInHierarchy: true });
        // The neighbour is set 0.6 towards the camera from the ring right before the click, so
        // that he covers it on the screen before he walks on.
        _player.RunInFrame(() => neighbour.Transform.Position = ring - new Vector3(0, 0, 0.6f));
        _player.ClickAt(ring);
        _player.Play(4);
        Assert.InRange(Vector3.Distance(_player.Hero.Transform.Position, ring), 0, 1);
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
            _player.Building("BuildingBarracks1").LevelUp(setLevel: 1);
            _player.CloseMessagesFor(20);
        }

        var person = _player.All<CharacterView>().First(person => person.Object.IsActiveInHierarchy
            && (isSoldier ? person.SquadFormation is not null : person.IsBot));
        // The hero is moved directly instead of walking, so the time played next is needed for the
        // camera to catch up before the screen point is computed.
        _player.RunInFrame(() => _player.Hero.Transform.Position = person.Transform.Position + new Vector3(2, 0, -5));
        _player.Play(1.5);
        // The position is kept because the person may walk on. The click and the final check both
        // refer to this spot.
        var position = person.Transform.Position;
        var click = _player.ToScreen(position + new Vector3(0, 1.5f, 0));
        if (hasPole)
        {
            // The pole must cross the view ray in front of the head. PlaceAt finds the point of
            // that ray 2.5 above the person's feet, which is closer to the camera than the head at
            // 1.5, and subtracting 2.5 sets the foot of the pole straight below it.
            _loop.Stage.Add(new SceneObject
            {
                Transform = { LocalPosition = PlaceAt(click, position.Y + 2.5f) - new Vector3(0, 2.5f, 0), LocalScale = new Vector3(0.4f, 2, 0.4f) },
                Components = { new MeshRenderer(Homestead.Lamp) },
            });
        }

        _player.Input.Click(click);
        _player.Play(3);
        Assert.InRange(((_player.Hero.Transform.Position - position) with { Y = 0 }).Length(), 0, 1.5f);
    }

    /// <summary>From a distance, the trigger zones of the stall almost overlap on the screen.</summary>
    [Fact]
    public void A_click_on_the_price_of_a_stall_leads_past_the_trigger_zone_in_front_of_it()
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.CloseMessagesFor(8);
        var price = HomePlayer.Zone(stall, "Upgrade zone");
        _player.WalkTo(price + new Vector3(1.6f, 0, -24.5f));
        _player.Play(2);
        _player.ClickAt(price);
        // The way is about 24.6 long, so 12 s are enough only at a speed above 2 units per second.
        // A slower hero would need more time here.
        _player.Play(12);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, price) < 0.5f, _player.Situation);
    }

    [Fact]
    public void A_click_just_beside_the_price_of_a_mission_leads_to_the_price()
    {
        var stall = _player.Building("BuildingStall1");
        _player.BeginMission(MissionTypes.BuildBuildingX, "BuildingStall1");
        _player.Read("Build: Market Stall");
        _player.GivePriceOf(stall);
        var price = HomePlayer.Zone(stall, "Build zone");
        _player.WalkTo(price + new Vector3(4, 0, -4));
        _player.Play(1.5);
        _player.ClickAt(price + new Vector3(1.6f, 0, 0));
        // Reaching level 1 takes more than arriving near the price: he has to stand where he pays,
        // and the goods for it were given to him before.
        _player.WaitUntil(() => stall.Level == 1, atMost: 20);
    }

    [Fact]
    public void A_click_on_the_barracks_opens_their_window_if_the_mission_is_to_upgrade_them()
    {
        var barracks = _player.Building("BuildingBarracks1");
        _player.RiseTo(2);
        _player.RunInFrame(() =>
        {
            // Otherwise, the player would have to upgrade the stall first.
            _player.Building("BuildingStall1").LevelUp(setLevel: 2);
            barracks.LevelUp();
        });
        _player.GivePriceOf(barracks);
        _player.BeginMission(MissionTypes.UpgradeBuildingXToLevelY, "BuildingBarracks1");
        _player.CloseMessagesFor(8);
        _player.WalkTo(barracks.Transform.Position + new Vector3(4, 0, -7));
        _player.Play(1.5);
        _player.ClickAt(barracks.Transform.Position + 2 * Vector3.UnitY);
        _player.WaitForScreen<UiBarracksUpgradeView>(atMost: 8);
    }

    /// <param name="aside">Clicked position on the ground, relative to the centre of the trigger zone.</param>
    [Theory]
    [InlineData(1.1f, -0.1f)]
    [InlineData(-1.1f, -0.1f)]
    [InlineData(0, -1.7f)]
    public void A_hero_who_is_sent_to_the_ground_beside_a_stall_zone_sells_nothing(float aside, float beyond)
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.CloseMessagesFor(8);
        _player.Give("Apple", 5);
        var position = HomePlayer.Zone(stall, "Goods zone") + new Vector3(aside, 0, beyond);
        _player.WalkTo(position + new Vector3(4, 0, -4));
        _player.Play(1.5);
        _player.ClickAt(position);
        _player.Play(6);
        // This check gives the next one its meaning. He starts about 5.7 away, and a hero who
        // never went there would keep his apples too.
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, position) < 1.2f, _player.Situation);
        Assert.Equal(5, _player["Apple"]);
    }

    /// <summary>The sign opens after the first click, so the others hit the sign.</summary>
    [Fact]
    public void Several_clicks_on_a_stall_zone_lead_to_it()
    {
        var stall = _player.Building("BuildingStall1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.CloseMessagesFor(8);
        _player.Give("Apple", 5);
        var position = HomePlayer.Zone(stall, "Goods zone");
        _player.WalkTo(position + new Vector3(4, 0, -4));
        _player.Play(1.5);
        // The screen point is computed once, so all the clicks hit the same pixel although the
        // camera moves with the hero between them.
        var click = _player.ToScreen(position);
        for (var i = 0; i < 3; i++)
        {
            _player.Input.Click(click);
            _player.Play(0.2);
        }

        _player.WaitUntil(() => _player["Apple"] == 0, atMost: 10);
    }

    [Fact]
    public void A_hero_who_is_sent_to_a_plot_pays_nothing_there()
    {
        var stall = _player.Building("BuildingStall1");
        // He has to be able to afford the plot, otherwise an unchanged amount of wood would prove
        // nothing.
        _player.GivePriceOf(stall);
        var wood = _player["Wood"];
        var position = stall.Transform.Position;
        _player.WalkTo(position + new Vector3(5, 0, -6));
        _player.Play(1.5);
        _player.ClickAt(position);
        _player.Play(6);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, position) < 5, _player.Situation);
        Assert.Equal(wood, _player["Wood"]);
    }

    /// <summary>The sign is drawn on top of everything behind it.</summary>
    [Fact]
    public void A_click_on_the_sign_of_a_full_pile_leads_to_the_pile_and_not_to_what_lies_behind_the_sign()
    {
        var orchard = _player.Building("BuildingOrchard1");
        _player.RunInFrame(() => orchard.LevelUp());
        _player.CloseMessagesFor(8);
        var pile = orchard.Entity.BuildingCollectionZone.Data;
        var position = pile.CollectTriggerZone!.Transform.Position;
        _player.WalkTo(position + new Vector3(-2, 0, -3));
        // The sign is a component on the parent of the warning view. Single throws unless there is
        // exactly one, so a second sign there would be noticed.
        var board = pile.UiBuildingFullWarningView!.Object.Parent!.Components.OfType<IWorldSign>().Single();
        _player.WaitUntil(() => !board.Bounds.IsEmpty, atMost: 300);
        // The coin is a decoy on the view ray through the sign. LayCoin plays more than half a
        // second, so the centre of the sign is read again for the click.
        LayCoin(board.Bounds.Center);
        _player.Input.Click(board.Bounds.Center);
        _player.Play(0.1);
        Assert.Equal(position, _player.GetService<ClickToMove>().Target);
    }

    [Theory]
    [InlineData("BuildingBarracks1", "Upgrade zone")]
    [InlineData("BuildingWeaponsmith", "Hero upgrades")]
    public void A_click_on_the_zone_in_which_the_hero_stands_opens_its_closed_window_again(string building, string name)
    {
        _player.Building(building).LevelUp(setLevel: 1);
        _player.CloseMessagesFor(20);
        var zone = HomePlayer.Zone(_player.Building(building), name);
        var windows = _loop.Module<FocusNavigator>();
        _player.WalkTo(zone);
        // Walking into the zone opens the window for the first time. It has to be closed and gone
        // before the click, or the last wait would be met by the old window.
        _player.WaitUntil(() => windows.NeedsAnswer, atMost: 5);
        _player.Play(1);
        _player.Input.Tap(Key.Escape);
        _player.WaitUntil(() => !windows.HasWindow, atMost: 5);
        _player.Play(1);
        _player.ClickAt(zone);
        _player.WaitUntil(() => windows.NeedsAnswer, atMost: 2);
    }

    [Fact]
    public void A_click_on_the_bell_by_the_sea_makes_it_ring()
    {
        var bell = _loop.Stage.FindObject("Bell")!.Transform;
        _player.WalkTo(bell.Position + new Vector3(5, 0, -5));
        _player.Play(1.5);
        _player.ClickAt(bell.Position - new Vector3(0, 0.4f, 0));
        // At rest the angle is exactly 0, so any swing is enough. Waiting for it, rather than
        // checking at a fixed time, avoids missing the ringing as the bell swings through 0.
        _player.WaitUntil(() => bell.LocalEulerAngles.Z != 0, atMost: 5);
    }

    [Fact]
    public void A_click_on_the_top_of_the_castle_leads_to_its_door()
    {
        var castle = _player.Building("Castle").Transform;
        _player.WalkTo(castle.Position + new Vector3(3, 0, -12));
        _player.Play(1.5);
        _player.ClickAt(castle.Position + new Vector3(0, 7, 0));
        _player.Play(5);
        var offset = _player.Hero.Transform.Position - castle.Position;
        // The range lies in front of the castle in world axes. His start, 3 aside and 12 in front,
        // is outside both limits, so he has to have moved.
        Assert.True(offset is { X: > -2 and < 2, Z: < -3 and > -7 }, $"He stands {offset:0.0} from it");
    }

    /// <summary>The zone is visible past the corner of the roof, so the click means the zone and not the stall.</summary>
    [Fact]
    public void A_click_on_a_trigger_zone_behind_a_stall_leads_around_the_stall()
    {
        var stall = _player.Building("BuildingStall1");
        var house = _player.Building("BuildingHouse1");
        _player.RunInFrame(() => stall.LevelUp());
        _player.CloseMessagesFor(5);
        _player.RunInFrame(() => _player.Hero.Transform.Position = stall.Transform.Position + new Vector3(-5, 0, -7));
        _player.Play(1.5);
        var mark = HomePlayer.Zone(house, "Upgrade zone");
        _player.ClickAt(mark);
        _player.Play(9);
        Assert.True(Vector3.Distance(_player.Hero.Transform.Position, mark) < 1);
    }

    /// <param name="thing">An object so close to the line of sight that the click might be taken for a click on it.</param>
    [Theory]
    [InlineData("BuildingHouse1", 1, -2.3f)]
    [InlineData("Castle", 0.1f, -5.8f)]
    public void A_click_on_visible_ground_sends_the_hero_there(string thing, float aside, float beyond)
    {
        var position = _loop.Stage.FindObject(thing)!.Transform.Position + new Vector3(aside, 0, beyond);
        // The height of the ground is filled in before the click. With a height of 0 on raised
        // ground, the view ray would meet the surface at another place than the one checked below.
        position.Y = _loop.Module<WalkableGround>().HeightAt(position);
        _player.ClickAt(position);
        _player.Play(8);
        var offset = (position - _player.Hero.Transform.Position) with { Y = 0 };
        Assert.True(offset.Length() < 1, $"The place lies {offset:0.0} from him");
    }

    [Fact]
    public void The_hero_goes_to_what_was_clicked_although_the_camera_moves_on()
    {
        var start = _player.Hero.Transform.Position;
        // The first click only sets the hero, and with him the camera, in motion. The second one
        // is made 0.7 s later, while he is still on his way.
        _player.ClickAt(start + new Vector3(6, 0, 0));
        _player.Play(0.7);
        var position = start + new Vector3(-2, 0, 0);
        _player.Input.MoveTo(_player.ToScreen(position)).Press();
        _player.Play(0.5);
        // The button is held for 0.5 s while the camera may move on. He has to go to the place
        // that was under the pointer at the press, not to the one under it at the release.
        _player.Input.Release();
        _player.Play(5);
        var offset = (position - _player.Hero.Transform.Position) with { Y = 0 };
        Assert.True(offset.Length() < 0.7f, $"The place lies {offset:0.0} from him");
    }

    /// <summary>Between aiming and pressing there is a short delay, in which the camera moves on with the hero.</summary>
    [Fact]
    public void The_hero_goes_to_what_was_aimed_at_although_it_moved_before_the_click()
    {
        var money = _player.GetService<ICurrencyController>().GetCurrencyDataById("RegularCoins")!;
        var start = _player.Hero.Transform.Position;
        var coins = _player["RegularCoins"];
        LootAnimation coin = null!;
        _player.RunInFrame(() => coin = _player.GetService<CurrencyFlights>().DropOnTheGround(new CurrencyAmount(money, 7),
            start + new Vector3(-3, 1, -2), false));
        _player.Play(2);
        _player.ClickAt(start + new Vector3(6, 0, 0));
        _player.Play(0.7);
        var aimedAt = _player.ToScreen(coin.Transform.Position);
        _player.Play(0.2);
        // Makes sure that the coin has moved more than 20 pixels on the screen since it was aimed
        // at. Otherwise the click would hit it without any allowance for the delay.
        Assert.True(Vector2.Distance(aimedAt, _player.ToScreen(coin.Transform.Position)) > 20, "The picture stands still");
        _player.Input.Click(aimedAt);
        _player.WaitUntil(() => _player["RegularCoins"] == coins + 7, atMost: 4);
    }

    /// <param name="isThere">Whether the camera has arrived, rather than being on its way.</param>
    [Theory]
    [InlineData("BuildingHouse4", false)]
    [InlineData("BuildingHouse1", true)]
    public void The_hero_can_be_sent_to_what_the_camera_shows_once_it_rests(string building, bool isThere)
    {
        var start = _player.Hero.Transform.Position;
        var zone = _player.Building(building).Object.Find("Upgrade zone")!.Transform;
        var hasArrived = false;
        _player.RunInFrame(() =>
            _player.GetService<ICameraHighlightController>().MoveCameraToTarget(zone, null, () => hasArrived = true));
        // In one row the camera has to arrive within 3 s, in the other it must still be on its way
        // after 0.3 s. If the flight gets much faster, the second row fails here.
        Assert.Equal(isThere, _player.Until(() => hasArrived, atMost: isThere ? 3 : 0.3));
        _player.Input.Click(isThere ? _player.ToScreen(zone.Position) : _player.View.ScreenSize * new Vector2(0.4f, 0.3f));
        _player.Play(8);
        var position = _player.Hero.Transform.Position;
        // While the camera is on its way the click must have no effect, so he has to be within 1
        // of his start. Once the camera has arrived, he has to be at the zone.
        Assert.True(Vector3.Distance(isThere ? zone.Position : start, position) < 1, $"He is at {position:0.0}");
    }

    [Fact]
    public void At_the_edge_of_the_screen_a_click_on_the_visible_part_of_a_price_is_enough()
    {
        var mark = _loop.Stage.FindObject("BuildingHouse1")!.Find("Upgrade zone")!.Transform.Position;
        var view = _player.View;
        // Moves the hero away from the mark in steps of 0.25 until its centre lies more than a
        // pixel below the lower edge. The small steps keep part of the price in the picture. The
        // view is read again after each walk, so the condition judges the new picture.
        for (var away = 2.5f; view.WorldToScreen(mark).Y > -1; away += 0.25f)
        {
            Assert.True(away < 8, "All of it stays in the picture");
            _player.WalkTo(mark + new Vector3(3.5f, 0, away));
            _player.Play(1.5);
            view = _player.View;
        }

        // The click is 4 pixels above the lower edge, straight over the hidden centre, so it can
        // only hit the part of the price that is still visible.
        _player.Input.Click(new Vector2(view.WorldToScreen(mark).X, 4));
        _player.Play(3);
        Assert.True(Vector3.Distance(mark, _player.Hero.Transform.Position) < 1, _player.Situation);
    }

    [Fact]
    public void The_hero_goes_as_far_as_he_can_towards_a_click_beyond_the_shore()
    {
        _player.Put(new Vector2(0, 24), seconds: 3);
        var islet = _loop.Stage.FindObject("Hamlet")!.Transform.Position;
        _player.ClickAt(islet + 4 * Vector3.UnitY);
        _player.Play(8);
        var hero = _player.Hero.Transform;
        // From his start at 24, a Z above 35 means at least 11 units towards the islet. A dot
        // product above 0.9 means that he looks within about 26 degrees of it.
        Assert.True(hero.Position.Z > 35 && Vector3.Dot(hero.Forward, Vector3.Normalize(islet - hero.Position)) > 0.9f, _player.Situation);
    }

    /// <summary>The game would hang if it searched the ground along a level view ray.</summary>
    [Fact]
    public void The_game_goes_on_after_a_click_exactly_on_the_horizon()
    {
        var view = _player.View;
        var position = _player.Hero.Transform.Position + new Vector3(-2, 0, 0);
        var ground = 0f;
        var sky = view.ScreenSize.Y;
        // Halves the range between a height on the screen where the ray goes down and one where it
        // does not. After 40 rounds the range is narrower than a float can resolve, so ground is
        // the last value just below the horizon, where the ray is almost level.
        for (var i = 0; i < 40; i++)
        {
            var middle = (ground + sky) / 2;
            (ground, sky) = view.DirectionThrough(new Vector2(9, middle)).Y < 0 ? (middle, sky) : (ground, middle);
        }

        _player.Input.Click(new Vector2(9, ground));
        _player.Play(0.1);
        // The second click shows that the loop not only survived the first one but still takes
        // orders.
        _player.ClickAt(position);
        _player.Play(3);
        Assert.InRange(Vector3.Distance(_player.Hero.Transform.Position, position), 0, 0.7f);
    }

    [Fact]
    public void A_click_on_the_flags_above_the_street_leads_along_the_street()
    {
        var flags = _player.All<MeshRenderer>().Find(static look => look.Mesh == Homestead.Bunting)!;
        var position = flags.Transform.Position;
        _player.WalkTo(position - new Vector3(0, 0, 4));
        _player.Play(1.5);
        var eye = _player.View.Position;
        // Flags have gaps, so a click at the centre of the mesh could pass between them. This
        // tries a grid of 20 by 20 points, 0.1 apart, and takes the first whose ray meets the
        // mesh: i = 25 gives 0.5 to the left at a height of 2.1.
        var flag = Enumerable.Range(0, 400).Select(i => position + new Vector3(i % 20 * 0.1f - 1, 2 + i / 20 * 0.1f, 0))
            .First(point => flags.DistanceFrom(eye, Vector3.Normalize(point - eye), 99) < 99);
        _player.ClickAt(flag);
        _player.Play(5);
        // He starts 4 in front of the flags and has to end more than 2 behind them, so he must
        // have passed below.
        Assert.True(_player.Hero.Transform.Position.Z > position.Z + 2, _player.Situation);
    }

    /// <summary>Only two steps of the ground in front of him are visible.</summary>
    /// <param name="there">What is at the clicked place, but means nothing to the player.</param>
    [Theory]
    [InlineData("nothing")]
    [InlineData("plank")]
    [InlineData("hidden villager")]
    public void A_click_at_the_lower_edge_sends_the_hero_farther_than_the_screen_shows(string there)
    {
        _player.Put(new Vector2(-10, -10), seconds: 2);
        var click = _player.View.ScreenSize * new Vector2(0.5f, 0.03f);
        var height = _player.Hero.Transform.Position.Y;
        var villager = _player.All<CharacterView>().First(static person => person is { IsBot: true, Object.IsActiveInHierarchy: true });
        if (there == "plank")
            _loop.Stage.Add(new SceneObject { Transform = { LocalPosition = PlaceAt(click, height + 0.1f) }, Components = { new MeshRenderer(Goods.Plank) } });
        // The negated Y puts the villager as far below the lower edge as the click is above it. On
        // a screen 1000 pixels high the click is at 30 and he is at -30, close by but not visible.
        if (there == "hidden villager")
            _player.RunInFrame(() => villager.Transform.Position = PlaceAt(click with { Y = -click.Y }, height));
        _player.Play(0.1);
        _player.Input.Click(click);
        _player.Play(4);
        // He starts at -10, so he has to walk more than 6 units, well past the ground that the
        // screen shows.
        Assert.True(_player.Hero.Transform.Position.Z < -16, _player.Situation);
    }

    [Fact]
    public void A_player_who_never_stops_clicking_gets_past_the_rock_that_he_has_hit_first()
    {
        var rock = _player.All<InteractiveObject>().MinBy(static rock => Vector3.Distance(rock.Transform.Position, new(18, 0, 11.5f)))!
            .Transform.Position;
        // The screen point is computed once. As the camera follows the hero, the same pixel comes
        // to mean places beyond the rock.
        var position = _player.ToScreen(rock + Vector3.UnitY);
        var passed = false;
        for (var i = 0; i < 30; i++)
        {
            _player.Input.Click(position);
            _player.Play(0.3);
            // Remembers whether he was ever within 4 of the rock. The last check needs both that
            // and a final distance above 4, so neither staying at the rock nor never reaching it
            // passes.
            passed |= Vector3.Distance(_player.Hero.Transform.Position, rock) < 4;
        }

        Assert.True(passed && Vector3.Distance(_player.Hero.Transform.Position, rock) > 4, _player.Situation);
    }

    [Fact]
    public void A_click_at_the_lower_edge_opens_no_window_of_a_trigger_zone_beyond_it()
    {
        var pier = _player.All<StartBattleTriggerZone>()[0].Transform.Position;
        // He is put 10.5 beyond the zone, so a click at the lower edge sends him towards it
        // although it is not what was clicked.
        _player.Put(new Vector2(pier.X, pier.Z + 10.5f), seconds: 2);
        _player.Input.Click(_player.View.ScreenSize * new Vector2(0.5f, 0.03f));
        _player.Play(4);
        Assert.Null(_player.Screen<UiBattleActivateView>());
    }

    /// <param name="behind">Distance from the clicked point, away from the camera, in world units.</param>
    private LootAnimation LayCoin(Vector2 screen, float behind = 0)
    {
        // View and ray are taken before the coin drops and are used again afterwards, so it ends
        // up at the requested point of this picture even if the camera moves meanwhile.
        var view = _player.View;
        var sight = view.DirectionThrough(screen);
        var money = _player.GetService<ICurrencyController>().GetCurrencyDataById("RegularCoins")!;
        LootAnimation coin = null!;
        _player.RunInFrame(() => coin = _player.GetService<CurrencyFlights>().DropOnTheGround(new CurrencyAmount(money, 7),
            PlaceAt(screen), false));
        _player.Play(0.6);
        // The coin may have rolled aside during the 0.6 s, so it is put back on the ray at the
        // height it has reached. With the camera at height 10, a ray falling 0.8 per unit and the
        // coin at 0.2, that is (0.2 - 10) / -0.8 = 12.25 along the ray.
        _player.RunInFrame(() => coin.Transform.Position = view.Position
            + sight * ((coin.Transform.Position.Y - view.Position.Y) / sight.Y) + new Vector3(0, 0, behind));
        return coin;
    }

    /// <summary>
    /// Follows the view ray to the level plane at the given height: with the camera at 12, a height
    /// of 2 and a slope of -0.5, that is 20 units along it. The ray has to point down. A level one
    /// would divide by zero, and a rising one would give a place behind the camera.
    /// </summary>
    private Vector3 PlaceAt(Vector2 screen, float height = 0)
    {
        var view = _player.View;
        var sight = view.DirectionThrough(screen);
        return view.Position + sight * ((height - view.Position.Y) / sight.Y);
    }
}
