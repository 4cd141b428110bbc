/*
 * Plays scenes with a simulated player and checks what the camera can see of them: the hero as a
 * ghost through some obstacles, and trees, houses, towers and gates that give way when he stands
 * behind them. A test creates its own HomePlayer, places the hero with Put, PutBehind or WalkTo,
 * lets time pass and then reads Presence, Enabled or Ghost from the mesh renderers. ShowsThrough
 * judges the hero, while HasWalls and the local functions judge an obstacle by its tall parts.
 * Smaller Z is nearer to the camera, so a positive offset in Z puts him behind a thing.
 */
using System.Numerics;
using Content.Clips;
using Content.Moments;
using Content.Units;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Modelling;
using Engine.Navigation;
using Engine.Scenes;
using Game.Buildings;
using Game.Guide;
using Game.Harvest;
using Game.Units;

namespace Content.Tests.Play;

public sealed class SightTests
{
    [Fact]
    public void He_shows_through_what_stands_before_him_not_beside_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        // The first box stands five units to his side and remains in the scene. The second one at
        // 0 is therefore the only change that can make the ghost appear.
        StandBefore(player, -5);
        player.Play(3);
        Assert.False(ShowsThrough(player));
        StandBefore(player, 0);
        player.Play(3);
        Assert.True(ShowsThrough(player));
    }

    [Theory]
    [InlineData("island_04", "Twin bridge")]
    [InlineData("island_19", "Giant's arm")]
    public void Nobody_fights_in_the_air(string island, string ground)
    {
        using var player = new HomePlayer(first: island);
        player.Play(1);
        var way = player.Hero.Object.Stage.FindObject(ground)!.Get<MeshRenderer>()!;
        // The bounds belong to the mesh's own space, so their centre must go through the world
        // matrix before anyone can be placed there.
        var middle = Vector3.Transform(way.Mesh.Bounds.Center, way.Transform.WorldMatrix);
        var foe = player.All<CharacterView>().Find(static unit => unit is { IsEnemy: true, HasInit: true, IsStationary: false })!;
        for (var aside = -2; aside <= 2; aside++)
        {
            // The foe is put back in each round because he may have moved during the last 0.4
            // seconds. With aside = -2 the hero stands at X - 2 and the foe at X - 1, so the pair
            // crosses the middle in five steps.
            player.Happen(() => foe.Transform.Position = new Vector3(middle.X + aside + 1, middle.Y, middle.Z));
            player.Put(new Vector2(middle.X + aside, middle.Z), seconds: 0.4f);
            // What they stand on must keep its full presence. If it gave way like an obstacle,
            // both would seem to fight in the air.
            Assert.Equal(1, way.Presence);
        }
    }

    [Fact]
    public void The_castle_stays_and_he_shows_through_it()
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.PutBehind(player.Building("Castle").Object, 3.4f);
        player.Play(3);
        // Both results are needed together: the ghost has to appear while the walls are still
        // there, not in place of a castle that has gone.
        Assert.True(ShowsThrough(player));
        Assert.True(HasWalls(player.Building("Castle")));
    }

    [Fact]
    public void What_has_made_way_comes_back_when_he_has_gone_on()
    {
        using var player = new HomePlayer();
        player.Play(1);
        // The oak consists of several renderers. A part higher than 1 is chosen, as low parts may
        // follow other rules.
        var tree = player.Hero.Object.Stage.FindObject("OldOak")!.GetAllInChildren<MeshRenderer>()
            .Find(static part => part.Mesh.Bounds.Size.Y > 1)!;
        player.PutBehind(tree.Object, 1.2f);
        Assert.Equal(0, tree.Presence);
        player.Put(new Vector2(tree.Transform.Position.X - 6, tree.Transform.Position.Z), seconds: 1);
        // The tree doesn't return at once. One second after he has stepped six units aside it is
        // still gone, and after three more seconds it is back in full.
        Assert.Equal(0, tree.Presence);
        player.Play(3);
        Assert.Equal(1, tree.Presence);
    }

    [Theory]
    [InlineData("BuildingHouse1", 2.4f)]
    public void A_house_goes_while_he_is_behind_it_and_its_floor_stays(string id, float behind)
    {
        using var player = new HomePlayer();
        player.Play(1);
        var house = player.Building(id);
        var place = new Vector2(house.Transform.Position.X, house.Transform.Position.Z);
        // Six units before the house he is in plain view, which gives the state to compare with:
        // walls seen, no floor in their place.
        player.Put(place - new Vector2(0, 6));
        Assert.Equal((true, false), Seen());
        player.Put(place + new Vector2(0, behind));
        // It is made meanwhile, in real time.
        player.WaitUntil(() => Seen() == (false, true), atMost: 300);

        (bool Walls, bool Floor) Seen()
        {
            // The renderers are collected anew at each call, because the floor may be added while
            // the test waits. It counts only when enabled and with triangles, so an empty mesh
            // isn't taken for a floor.
            var parts = house.Object.GetAllInChildren<MeshRenderer>();
            return (parts.Exists(static part => part.Mesh.Bounds.Size.Y > 3 && part.Presence > 0),
                parts.Exists(static part => part is { Object.Name: "Instead of a house", Enabled: true, Mesh.TriangleCount: > 0 }));
        }
    }

    [Fact]
    public void A_tower_goes_with_its_archer()
    {
        using var player = new HomePlayer(first: "island_15");
        player.Play(1);
        var tower = player.All<OcBuildingTarget>().Find(static one => one.Object.Name.Contains("tower", StringComparison.Ordinal))!;
        player.Put(new Vector2(tower.Transform.Position.X, tower.Transform.Position.Z + 2.4f));
        // Archers and tower go into one sequence, so a single part left on either of them fails
        // the test. The floor that replaces a building is exempt, since it is meant to be seen.
        Assert.All(tower.CharactersTower.Select(static archer => archer.Object).Append(tower.Object)
            .SelectMany(static thing => thing.GetAllInChildren<MeshRenderer>())
            .Where(static part => part.Object.Name != "Instead of a house"), static part => Assert.Equal(0, part.Presence));
    }

    [Theory]
    [InlineData("island_01")]
    [InlineData("island_07")]
    public void Who_has_passed_a_gate_sees_what_lies_behind_it(string island)
    {
        using var player = new HomePlayer(first: island);
        player.Play(1);
        var landing = player.Hero.Transform.Position;
        // The gate is the parent of the guard nearest to the landing place. The landing place is
        // read before the hero moves, otherwise another guard could be nearest.
        var gate = player.All<WallGuard>().MinBy(guard => Vector3.Distance(guard.Transform.Position, landing))!.Object.Parent!;
        // Full presence before he passes proves that the later 0 comes from his new position.
        Assert.Equal(1, gate.Get<MeshRenderer>()!.Presence);
        player.Put(new Vector2(gate.Transform.Position.X, gate.Transform.Position.Z + 2.5f));
        Assert.Equal(0, gate.Get<MeshRenderer>()!.Presence);
    }

    [Fact]
    public void In_a_fight_below_a_terrace_the_camera_stays_over_the_ground()
    {
        using var player = new HomePlayer(first: "island_10");
        player.Play(1);
        var foe = player.All<CharacterView>().Find(static unit => unit is { IsEnemy: true, HasInit: true, IsStationary: false })!;
        // Ten rounds of 0.3 seconds make three seconds of fighting. Foe and hero are put back each
        // time, 1.5 units apart, so the fight can't drift away from the terrace.
        for (var i = 0; i < 10; i++)
        {
            player.Happen(() => foe.Transform.Position = new Vector3(-8, 0, 23.5f));
            player.Put(new Vector2(-8, 22), seconds: 0.3f);
        }

        var (loop, eye) = (player.Hero.Loop, player.Hero.Loop.Module<MainCamera>().View.Position);
        // The height is measured above the ground below the camera itself, not below the hero.
        // Less than 0.5 would mean that the eye is in or under the terrace, more than 10 that it
        // has been pushed far up.
        Assert.InRange(eye.Y - loop.Module<WalkableGround>().HeightAt(eye), 0.5f, 10);
    }

    [Fact]
    public void Who_pays_for_a_house_stands_beside_it()
    {
        using var player = new HomePlayer();
        player.Play(1);
        foreach (var id in (ReadOnlySpan<string>)["BuildingLumberHut", "BuildingBarracks1", "BuildingHouse4", "BuildingKiln"])
        {
            var (house, zone) = (player.Building(id), HomePlayer.Zone(player.Building(id), "Build zone"));
            player.Put(new Vector2(zone.X, zone.Z), seconds: 3);
            // The way from hero to house is turned into the camera's view, where X is the sideways
            // part. More than 1.3 to either side counts as beside him; a smaller value means that
            // one covers the other.
            var way = player.Hero.Loop.Module<MainCamera>().View.Seen(house.Transform.Position - player.Hero.Transform.Position);
            Assert.True(MathF.Abs(way.X) > 1.3f, $"{id}: {way.X}");
        }
    }

    [Theory]
    [InlineData("BuildingWeaponsmith", "Hero upgrades")]
    [InlineData("BuildingStall1", "Upgrade zone")]
    public void What_stands_before_a_mark_goes_while_the_camera_shows_it(string id, string zone)
    {
        using var player = new HomePlayer();
        player.Play(1);
        player.Building(id).LevelUp(setLevel: 1);
        player.AnswerFor(20);
        var mark = player.Building(id).Object.Find(zone)!.Transform;
        var isSeen = false;
        // The question is asked in the callback of the camera's move, one unscaled second later,
        // so that what stands in the way has had time to go. Hide answers whether something still
        // covers the mark. As isSeen begins as false, the test also fails if the callback doesn't
        // come within the five seconds below.
        player.Happen(() => player.Ask<ICameraHighlightController>().MoveCameraToTarget(2, mark, null, () =>
            player.Hero.Loop.Timers.AfterUnscaled(1, () => isSeen = !player.Hero.Loop.Module<ThingsInTheWay>().Hide(mark.Position))));
        player.Play(5);
        Assert.True(isSeen);
    }

    [Fact]
    public void A_neighbour_makes_way_for_a_new_house_that_is_presented()
    {
        using var player = new HomePlayer();
        var (hall, kitchen) = (player.Building("BuildingMarketHall"), player.Building("BuildingKitchen"));
        player.Happen(() => hall.LevelUp(setLevel: 1));
        player.AnswerFor(8);
        // The hall must be visible before the kitchen is built, or its later absence would prove
        // nothing.
        Assert.True(IsSeen(hall), "nobody looks past the hall yet");
        player.Happen(() => kitchen.LevelUp(setLevel: 1));
        player.Happen(() => kitchen.Get<OcBuildingInfo>()!.ShowInfo(null));
        // Until returns as soon as no tall part of the hall is present, and gives up after three
        // seconds.
        Assert.True(player.Until(() => !IsSeen(hall), 3), "the hall hides the kitchen");
        Assert.True(IsSeen(kitchen));

        // LevelView is read at each call, so the check follows a house whose view changes with its
        // level.
        static bool IsSeen(BuildingView house) => house.LevelView.Object.GetAllInChildren<MeshRenderer>()
            .Exists(static part => part.Mesh.Bounds.Size.Y > 3 && part.Presence > 0);
    }

    [Fact]
    public void A_tree_that_the_camera_shows_stays()
    {
        using var player = new HomePlayer();
        var tree = player.Hero.Object.Stage.FindObject("OldOak")!;
        // The hero stands three units to the side and two behind the tree, close to it but not at
        // its middle.
        player.WalkTo(tree.Transform.Position + new Vector3(-3, 0, 2));
        var isSeen = false;
        // The tree is looked at while the camera is still showing it. A check after the five
        // seconds could meet a camera that has returned to the hero.
        player.Happen(() => player.Ask<ICameraHighlightController>().MoveCameraToTarget(tree.Transform, null, () =>
            player.Hero.Loop.Timers.AfterUnscaled(1, () => isSeen = tree.GetInChildren<MeshRenderer>()!.IsThere)));
        player.Play(5);
        Assert.True(isSeen);
    }

    [Fact]
    public void Of_a_tree_before_him_only_the_foot_stays()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var tree = player.Hero.Object.Stage.FindObject("OldOak")!;
        // A negative distance puts him before the tree. The next four seconds leave time for the
        // crown to be complete.
        player.PutBehind(tree, -2);
        player.Play(4);
        Assert.Equal((true, false), Seen());
        player.PutBehind(tree, 1.2f);
        Assert.Equal((false, true), Seen());

        (bool Crown, bool Foot) Seen()
        {
            // Crown and foot exclude each other here: the trunk is disabled while the crown is
            // seen, and enabled once the crown has gone. The crown is tested by Presence, the
            // trunk by Enabled.
            var parts = tree.GetAllInChildren<MeshRenderer>();
            return (parts.Exists(static part => part.Object.Name != "Trunk" && part.Mesh.Bounds.Size.Y > 1 && part.Presence > 0),
                parts.Exists(static part => part.Object.Name == "Trunk" && part.Enabled));
        }
    }

    [Fact]
    public void What_he_beats_down_stands_beside_him_even_when_nobody_defends_it()
    {
        using var player = new HomePlayer(first: "island_02");
        player.StartBattle();
        // Without defenders there is no fight that could make the hut his target, so it has to
        // come from his standing near it.
        player.Happen(player.Ask<ICharactersController>().KillAllEnemies);
        var hut = player.All<OcBuildingTarget>().Find(static one => one.Object.Name.Contains("tent", StringComparison.Ordinal))!;
        player.Put(new Vector2(hut.Transform.Position.X - 1.6f, hut.Transform.Position.Z));
        // The null-conditional access lets a missing target fail as an unequal value instead of an
        // exception.
        Assert.Equal(hut.Object, player.Hero.Stormed?.Object);
        Assert.Contains(hut.Object.GetAllInChildren<MeshRenderer>(),
            static part => part is { Presence: > 0, Mesh.Bounds.Size.Y: > 1.5f });
    }

    [Fact]
    public void A_tree_that_grows_again_before_him_never_hides_him()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var tree = player.All<InteractiveObject>().Find(static one => one.Object.Name == "Oak")!;
        // Damage equal to the remaining health fells the tree in one blow, so it can't be
        // collected until it has grown again.
        player.Happen(() => tree.ApplyDamage(tree.CurrentHealth, null, isBaseTarget: true));
        Assert.False(tree.CanCollect);
        player.PutBehind(tree.Object, 1.2f);
        player.WaitUntil(() => tree.CanCollect, atMost: 60);
        // The tree can be collected from the moment when it starts to grow. Playing the whole clip
        // checks it at full size, when a crown would hide him most.
        player.Play(HarvestClips.Respawn.Seconds);
        Assert.DoesNotContain(tree.Object.GetAllInChildren<MeshRenderer>(),
            static part => part is { Presence: > 0, Object.Name: not "Trunk" });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void What_a_woodcutter_fells_beside_him_falls_past_him(int side)
    {
        using var player = new HomePlayer();
        player.Play(1);
        var view = player.Hero.Loop.Module<MainCamera>().View;
        // The sideways unit vector is turned by the camera's heading, so aside means left or right
        // on the screen, whatever way the camera looks.
        var aside = Vector3.Transform(new Vector3(side, 0, 0), view.Heading);
        var tree = new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position + 2 * aside },
            Components = { new ClipPlayer() },
            Children = { new SceneObject() },
        };
        player.Hero.Object.Stage.Add(tree);
        // The point given to Fall lies beyond the tree: the hero is at 0, the tree at 2 and the
        // point at 3 along aside. Falling straight away from that point would bring the tree down
        // on the hero.
        TreeFelled.Fall(tree, tree.Transform.Position + aside);
        // Both vectors have length 1, so more than 0.5 means less than 60 degrees between the
        // direction of the fall and the side away from him.
        Assert.True(Vector3.Dot(tree.Transform.Forward, aside) > 0.5f);
    }

    [Fact]
    public void A_building_site_stays_while_a_tree_beside_it_makes_way()
    {
        using var player = new HomePlayer();
        player.Play(1);
        var site = player.Building("BuildingLumberHut").Object;
        // The tree is found through its trunk among the children of the site. This makes it a part
        // of the site that must give way without taking the rest along.
        var tree = site.GetAllInChildren<MeshRenderer>().First(static part => part.Object.Name == "Trunk").Object.Parent!;
        player.PutBehind(tree, 1.2f);
        Assert.Contains(tree.GetAllInChildren<MeshRenderer>(), static part => part.Presence == 0);
        Assert.Contains(site.GetAllInChildren<MeshRenderer>(), static part => part is { Object.Name: "Marked out", Presence: 1 });
    }

    [Theory]
    [InlineData("BuildingHouse1")]
    [InlineData("BuildingStall1")]
    public void Even_where_the_arrow_points_a_house_makes_way_for_him(string id)
    {
        using var player = new HomePlayer();
        var house = player.Building(id);
        player.Happen(() => house.SetLevel(1));
        // An urgent indicator marks the house as the player's goal, which must not exempt it from
        // giving way.
        player.Happen(() =>
            player.Ask<ITargetIndicatorsController>().CreateIndicatorCommon(house.Transform)!.IsUrgent = true);
        player.PutBehind(house.Object, 2.5f);
        Assert.False(HasWalls(house));
    }

    /// <summary>
    /// The height of 2.5 leaves out low parts, so a floor that stays behind isn't counted as a
    /// wall.
    /// </summary>
    private static bool HasWalls(BuildingView house) => house.Object.GetAllInChildren<MeshRenderer>()
        .Exists(static part => part.Mesh.Bounds.Size.Y > 2.5f && part.Presence > 0);

    /// <summary>
    /// The strength must be exactly 1, so a ghost that is still fading doesn't count, nor does a
    /// renderer without one.
    /// </summary>
    private static bool ShowsThrough(HomePlayer player) => player.Hero.Object.GetAllInChildren<MeshRenderer>()
        .Exists(static part => part.Ghost is { Strength: 1 });

    /// <param name="aside">From him to its middle.</param>
    private static void StandBefore(HomePlayer player, float aside) =>
        player.Happen(() => player.Hero.Object.Stage.Add(new SceneObject
        {
            Transform = { LocalPosition = player.Hero.Transform.Position + new Vector3(aside, 0, -1) },
        }).Add(new MeshRenderer(Shapes.Box(4, 4, 2, 0).ToMesh("Landmark"))));
}
